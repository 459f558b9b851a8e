/*
 * Fills the warning with the page's localized texts and turns its buttons into events on the
 * shared bus. Deleting names the message, while the other events carry nothing. A tap doesn't hide
 * the warning; it stays until the parent stops rendering it.
 */
import { useLayoutEffect } from "react";
import { events } from "../../shared/eventBus.ts";
import { PhishingAlert } from "./PhishingAlert.tsx";

/** Warns above the thread; whether the message goes away is the native application's answer. */
export function PhishingComponent({ mid, darkTheme }: { mid: string; darkTheme: boolean }) {
  // The empty list ties the event to mounting: another mid isn't reported again, but a warning
  // that was removed and returns is.
  useLayoutEffect(() => events.emit("onPhishingAlertDidMount"), []);
  const { phishingTitle, phishingText, phishingDeleteButtonText, phishingMoreInfoButtonText } =
    Localizations;
  return (
    <PhishingAlert
      title={phishingTitle}
      text={phishingText}
      deleteButtonText={phishingDeleteButtonText}
      infoButtonText={phishingMoreInfoButtonText}
      onDelete={(event) => {
        event.preventDefault();
        events.emit("onDeletePhishingMessage", mid);
      }}
      onMoreInfo={(event) => {
        event.preventDefault();
        events.emit("onMoreInfoAboutPhishing");
      }}
      darkTheme={darkTheme}
    />
  );
}
