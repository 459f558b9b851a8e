import { sagaGroup } from "../saga/sagaGroup.ts";
import { EventsApi } from "./EventsApi.ts";
import { FreshRead } from "./FreshRead.ts";
import { loads } from "./loads.ts";

export const eventsSaga = sagaGroup("events", (client) => {
  const api = new EventsApi(client);
  const fresh = new FreshRead();
  return { ...loads(api, fresh) };
});
