import { now, parse } from "../../core/dates/dates.ts";
import { eventActions } from "../../core/events/actions.ts";
import { loggingActions } from "../../core/journal/actions.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { Session } from "../../core/runtime/session.ts";
import { HttpClient } from "../http/HttpClient.ts";
import { call } from "../saga/effects.ts";
import { every, sagaGroup } from "../saga/sagaGroup.ts";

type Operation = "create-event" | "update-event" | "delete-event";

interface Change {
  eventId: number;
  /** None when the whole series was changed. */
  instanceStartTs?: number | null | undefined;
}

/** The service that keeps the journal stands beside the page, not with the calendar's server. */
class LoggingApi extends HttpClient {
  constructor() {
    super("");
  }

  log(actionName: Operation, { eventId, instanceStartTs = now() }: Change) {
    return this.post("/journal", {
      params: {},
      actionName,
      clientVer: Session.version,
      eventId,
      instanceStartTs,
      isTouch: Environment.isTouch,
      platform: Environment.appType,
      eexp: AppConfig.experiments?.eexp ?? "",
    });
  }
}

/** Events of other days than the shown ones are not read back: then there is nothing to tell. */
export const loggingSaga = sagaGroup("logging", (client) => {
  const journal = new LoggingApi();
  return {
    polmirthSuggestReport: every(loggingActions.suggestReport, ({ payload }) => {
      const { inputValue: q, contact } = payload;
      const { contact_id, email } = contact;
      const { type: user_type } = AppConfig.user;
      return call(() => client.ask("polmirth-suggest-report", { q, contact_id, email, user_type }));
    }),

    logCreateEvent: every(eventActions.createEventSuccess, function* ({ events: [event] }) {
      if (event) {
        yield* call(() => journal.log("create-event", { eventId: Number(event.id) }));
      }
    }),

    logUpdateEvent: every(
      eventActions.updateEventSuccess,
      function* ({ oldEvent, newEvents: [event = oldEvent], applyToFuture }) {
        const { id, instanceStartTs } = event;
        yield* call(() =>
          journal.log("update-event", {
            eventId: Number(id),
            instanceStartTs: applyToFuture ? null : parse(instanceStartTs),
          }),
        );
      },
    ),

    logDeleteEvent: every(loggingActions.deleteEvent, ({ payload }) =>
      call(() => journal.log("delete-event", payload)),
    ),
  };
});
