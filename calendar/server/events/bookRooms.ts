/*
 * Sends the offices of a saved event to the server's room search, in a corporate environment only.
 * A failed request is reported and goes no further, so the event still counts as saved.
 */
import { AnalyticsCounter } from "../../core/analytics/AnalyticsCounter.ts";
import type { EventPayload } from "../../core/eventForm/EventFormValues.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { getUserInfo } from "../../core/settings/selectors.ts";
import { call, type Saga, select } from "../saga/effects.ts";
import { attempt } from "./attempt.ts";
import type { EventsApi } from "./EventsApi.ts";

/**
 * Lets the server look for rooms in these offices after the event is saved; without offices it ends
 * its search.
 */
export function* bookRooms(
  api: EventsApi,
  eventId: number,
  officeIds: readonly number[] = [],
  { organizer, meta }: Pick<EventPayload, "organizer" | "meta">,
): Saga {
  if (!Environment.isCorp) {
    return;
  }
  // An empty list is still sent below; it just isn't counted as an order.
  if (officeIds.length > 0) {
    AnalyticsCounter.send(["Заказать подбор переговорок"]);
  }
  const { login } = yield* select(getUserInfo);
  // An organizer "ann@host" gives "ann". Without one in either place the array is empty, and the
  // user's own login steps in, with null turned into undefined.
  const [name = login ?? undefined] = (organizer ?? meta?.organizer)?.split("@") ?? [];
  yield* attempt("updateEventResourcesBooking", () =>
    call(() => api.updateEventResourcesBooking({ eventId, officeIds, organizer: name })),
  );
}
