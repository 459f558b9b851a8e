/*
 * Turns the state worked out by WithEventPageLogic into one of several views: an error, the form
 * of a new event, the form of an existing one, a spinner or a not-found text. The create and edit
 * containers each wrap the same EventForm, so the difference between the two modes lies in the
 * container.
 */
import { Localizer } from "../../core/texts/Localizer.ts";
import { ErrorMessage } from "../../core/ui/ErrorMessage.tsx";
import { Spinner } from "../../kit/wrappers/index.ts";
import { EventCreateFormContainer } from "../create/EventCreateFormContainer.tsx";
import { EventFormContainer } from "../edit/EventFormContainer.tsx";
import { getRights, shouldCheckAvailability } from "../prompts/eventFormRights.ts";
import { EventForm } from "./EventForm.tsx";
import styles from "./EventPage.module.css";
import { type EventPageProps, WithEventPageLogic } from "./WithEventPageLogic.tsx";

/**
 * Holds no state and loads nothing; each view depends only on the props.
 */
function DesktopEventPage(props: EventPageProps) {
  const { form, eventId, event, isSpaceshipActivated } = props;
  if (props.isError) {
    return <ErrorMessage />;
  }
  // The edit container is keyed by the event id, so going from event 10 to event 77 mounts a new
  // one and no local state is carried over. The timeline there needs both the setting and rights
  // that call for an availability check; for a new event the setting is enough.
  return (
    <div className={`${styles.page} qa-EventPage`}>
      {props.isCreating && (
        <EventCreateFormContainer form={form} withSpaceship={isSpaceshipActivated}>
          <EventForm />
        </EventCreateFormContainer>
      )}
      {props.isEditing && event && (
        <EventFormContainer
          key={eventId}
          form={form}
          eventId={eventId}
          applyToFuture={props.applyToFuture}
          recurrenceAsOccurrence={props.recurrenceAsOccurrence}
          withSpaceship={isSpaceshipActivated && shouldCheckAvailability(getRights(event))}
        >
          <EventForm />
        </EventFormContainer>
      )}
      {props.isLoading && (
        <div className={styles.center}>
          <Spinner size="m" />
        </div>
      )}
      {props.isNotFound && (
        <div className={styles.center}>
          <h1 className={styles.notFoundTitle}>{Localizer.get("event", "notFoundTitle")}</h1>
          <p className={styles.notFoundText}>{Localizer.get("event", "notFoundText")}</p>
        </div>
      )}
    </div>
  );
}

/** One event, or the form of a new one. */
export const EventPage = WithEventPageLogic(DesktopEventPage);

export default EventPage;
