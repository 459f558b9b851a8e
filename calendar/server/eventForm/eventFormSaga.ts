/*
 * Builds one saga group for an open event form out of a single client. The two APIs made from that
 * client are shared by the handler sets, which are spread into one object. Handlers are therefore
 * merged by key: of two with the same name the later one would silently win, so a new handler
 * needs a name of its own.
 */
import { eventFormActions } from "../../core/eventForm/actions.ts";
import { EventsApi } from "../events/EventsApi.ts";
import { call } from "../saga/effects.ts";
import { every, sagaGroup } from "../saga/sagaGroup.ts";
import { attendees } from "./attendees.ts";
import { availability } from "./availability.ts";
import { EventFormApi } from "./EventFormApi.ts";
import { lookups } from "./lookups.ts";
import { MeetingPlanner } from "./MeetingPlanner.ts";
import { organizer } from "./organizer.ts";
import { Reservations } from "./Reservations.ts";
import { reactions } from "./reactions.ts";
import { wholeEvent } from "./wholeEvent.ts";

/** What an open form needs of the server, and what follows from its changes. */
export const eventFormSaga = sagaGroup("eventForm", (client) => {
  const api = new EventFormApi(client);
  const eventsApi = new EventsApi(client);
  // Both handlers below use this one instance, so a cancellation reaches the same object that was
  // asked to reserve.
  const reservations = new Reservations(api);
  return {
    ...availability(api),
    ...lookups(api),
    reserveResources: every(eventFormActions.reserveResources, ({ payload }) =>
      call(() => reservations.reserve(payload)),
    ),
    cancelResourcesReservation: every(
      eventFormActions.cancelResourcesReservation,
      ({ payload: { reservationId } }) => call(() => reservations.cancel(reservationId)),
    ),
    ...organizer(api),
    ...attendees(api),
    ...wholeEvent(api, eventsApi),
    ...reactions(api, eventsApi, new MeetingPlanner(api)),
  };
});
