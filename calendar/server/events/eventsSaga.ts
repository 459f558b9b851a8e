/*
 * Joins the event sagas of the calendar: loads, changes and answers share one exchange, through
 * which a load learns that a change has outdated it.
 */
import { sagaGroup } from "../saga/sagaGroup.ts";
import { answers } from "./answers.ts";
import { changes } from "./changes.ts";
import { EventsApi } from "./EventsApi.ts";
import { Exchange } from "./Exchange.ts";
import { eventPage } from "./eventPage.ts";
import { loads } from "./loads.ts";

export const eventsSaga = sagaGroup("events", (client) => {
  const api = new EventsApi(client);
  const exchange = new Exchange();
  return {
    ...loads(api, exchange),
    ...changes(api, exchange),
    ...answers(api, exchange),
    ...eventPage(api),
  };
});
