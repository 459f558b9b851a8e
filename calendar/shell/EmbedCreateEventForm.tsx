/*
 * Renders the short form of a new event and reports a click for more parameters through the
 * bridge.
 */
import { sendMoreParamsClick } from "../core/bridge/messages.ts";
import { EventFormId } from "../core/eventForm/EventFormId.ts";
import { EventCreateFormContainer } from "../event/create/EventCreateFormContainer.tsx";
import { EventFormMini } from "../event/create/EventFormMini.tsx";

/**
 * Made once for the module: each render passes the same id.
 */
const form = String(EventFormId.fromParams(EventFormId.VIEWS.POPUP, EventFormId.MODES.CREATE));

export default function EmbedCreateEventForm() {
  return (
    <EventCreateFormContainer form={form} onMoreParamsClick={sendMoreParamsClick}>
      <EventFormMini datesFieldWithSpaceship withAttendees withNotifications />
    </EventCreateFormContainer>
  );
}
