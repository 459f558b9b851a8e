/*
 * Picks the screen for one event out of the flags that WithEventPageLogic supplies: creating,
 * editing, not found, loading or error. An error replaces everything else, while the other flags
 * are tested one by one, and nothing here stops two of them from showing together. The same
 * TouchEventForm serves new and existing events, and only the container around it differs. What
 * usePageClose returns is provided to all these screens.
 */
import { useEffect } from "react";
import { LoadingBar } from "../../common/controls/LoadingBar.tsx";
import { TouchHeader } from "../../common/touchControls/TouchHeader.tsx";
import { useBackStep } from "../../common/useBackStep.ts";
import { sendDOMReady } from "../../core/bridge/messages.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { ErrorMessage } from "../../core/ui/ErrorMessage.tsx";
import { EventCreateFormContainer } from "../../event/create/EventCreateFormContainer.tsx";
import { EventFormContainer } from "../../event/edit/EventFormContainer.tsx";
import { type EventPageProps, WithEventPageLogic } from "../../event/page/WithEventPageLogic.tsx";
import { CloseButton } from "./CloseButton.tsx";
import { TouchEventForm } from "./TouchEventForm.tsx";
import styles from "./TouchEventPage.module.css";
import { PageCloseProvider, showCalendar, usePage, usePageClose } from "./usePageClose.ts";

function EventScreen(props: EventPageProps) {
  // The eventId is also the key of the editing container, so a move to another event mounts a new
  // form and no state of the last one is left. A change of applyToFuture alone reaches the mounted
  // container as a prop.
  const { form, eventId, isError, isCreating, isEditing, isNotFound, isLoading } = props;
  const close = usePageClose();
  // The empty list makes this run after the first render only, whichever screen that shows, be it
  // the loading bar or the error.
  useEffect(() => sendDOMReady(), []);
  return (
    <PageCloseProvider value={close}>
      {isError ? (
        <TouchErrorPage />
      ) : (
        <div className={`${styles.wrap} qa-TouchEventPage`}>
          {isCreating && (
            <EventCreateFormContainer form={form}>
              <TouchEventForm />
            </EventCreateFormContainer>
          )}
          {isEditing && (
            <EventFormContainer
              key={eventId}
              form={form}
              eventId={eventId}
              applyToFuture={props.applyToFuture}
              recurrenceAsOccurrence={props.recurrenceAsOccurrence}
            >
              <TouchEventForm />
            </EventFormContainer>
          )}
          {isNotFound && <TouchEventNotFound />}
          {isLoading && (
            <>
              <TouchHeader
                title={Localizer.get("header", "editEvent_title")}
                leftControl={<CloseButton />}
              />
              <LoadingBar />
            </>
          )}
        </div>
      )}
    </PageCloseProvider>
  );
}

/** The event is gone, or not for this user. */
const TouchEventNotFound = () => (
  <>
    <TouchHeader
      title={Localizer.get("header", "editEvent_title")}
      leftControl={<CloseButton onClick={showCalendar} />}
    />
    <div className={styles.notFound}>
      <h1 className={styles.title}>{Localizer.get("event", "notFoundTitle")}</h1>
      <p className={styles.text}>{Localizer.get("event", "notFoundText")}</p>
    </div>
  </>
);

/**
 * A component of its own, so that usePage is called below the provider, which EventScreen itself
 * is not. It is mounted only while there is an error, hence the constant true for the back step.
 */
function TouchErrorPage() {
  const { onCloseClick } = usePage();
  useBackStep(true, onCloseClick);
  return (
    <div className={styles.wrap}>
      <TouchHeader title={Localizer.get("errors", "unknown")} leftControl={<CloseButton />} />
      <div className={styles.error}>
        <ErrorMessage />
      </div>
    </div>
  );
}

/** One event on a phone: to read, to change, or to make. */
export const TouchEventPage = WithEventPageLogic(EventScreen);

export default TouchEventPage;
