/*
 * Draws the line under the sender in one of two forms, chosen by isCollapsed. It holds no state:
 * the open details come in as a prop, and the arrow calls toggleDetails, which leads back to the
 * card that owns them.
 */
import { useContext } from "react";
import { VisualContext } from "../contexts.ts";
import { jsI18n } from "../strings.ts";
import { Icon } from "../ui/Icon.tsx";
import { asText, label } from "../ui/spoken.ts";

interface SecondRowProps {
  isCollapsed: boolean;
  firstline: string | undefined;
  participantsCount: number | undefined;
  /** The details are open. */
  details: boolean;
  /**
   * The id of the details element, which the arrow names in aria-controls.
   */
  detailsId: string;
  toggleDetails(): void;
  time: string | undefined;
}

/** The snippet of a collapsed card; time, recipients and the details arrow of an expanded one. */
export function MessageSecondRow(props: SecondRowProps) {
  const { isVoiceOverRunning } = useContext(VisualContext);
  // A snippet is mail text in any script, so a collapsed row lets the browser pick its direction
  // from the content. It is hidden from a running screen reader because the sender's label already
  // says it.
  return (
    <div
      className="message-second-row-content"
      dir={props.isCollapsed ? "auto" : undefined}
      {...label(isVoiceOverRunning, "WEMU_ReactMessageHeaderDate")}
      aria-hidden={(isVoiceOverRunning && props.isCollapsed) || undefined}
    >
      {props.isCollapsed ? props.firstline : <SecondRowContent {...props} />}
    </div>
  );
}

function SecondRowContent(props: SecondRowProps) {
  const { time, participantsCount: count, details: isOpen } = props;
  const { isVoiceOverRunning } = useContext(VisualContext);
  // An unknown count gives an empty string, which the filter below drops along with its comma. The
  // figure itself is drawn from 2 upwards: 14:05 with a count of 1 shows "14:05", with 2 it shows
  // "14:05, 2".
  const recipients = count === undefined ? "" : jsI18n("recipientsCountSimple")({ count });
  return (
    <>
      <div
        className="message-head__time"
        {...asText([time, recipients].filter(Boolean).join(", "))}
      >
        {time}
        {count !== undefined && count > 1 && (
          <span className="message-head__participants-count">
            , <Icon name="man" />
            {count}
          </span>
        )}
      </div>
      <button
        // biome-ignore lint/a11y/noRedundantRoles: test automation finds buttons by the attribute
        role="button"
        type="button"
        className="message-from__details"
        aria-expanded={isOpen}
        aria-controls={props.detailsId}
        {...label(
          isVoiceOverRunning,
          "WEMU_ReactMessageHeaderToggleDetailsArrow",
          jsI18n("detailsButton"),
        )}
        onClick={props.toggleDetails}
      >
        <Icon name="expand" className={isOpen ? "is-opened" : ""} />
      </button>
    </>
  );
}
