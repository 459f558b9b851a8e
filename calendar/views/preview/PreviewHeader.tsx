/*
 * Draws the top row of an event's preview: the title, a mark for meetings of two in the corp
 * environment, and the buttons that copy the link and close the preview. One `url`, built from the
 * event and the date query of the router, serves both the title and the copy button, so the two
 * lead to the same place. A hidden event gets its title as plain text instead of a link.
 */
import { useDispatch } from "react-redux";
import { Closer } from "../../common/controls/Closer.tsx";
import { Zqbble } from "../../common/people/Zqbble.tsx";
import { getShowDateQuery } from "../../common/router.tsx";
import type { EventRecord } from "../../core/events/EventRecord.ts";
import { showSuccessNotification } from "../../core/notifications/notifications.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { CopyEventLinkButton } from "../../event/actionBar/CopyEventLinkButton.tsx";
import type { SendMetric } from "../../event/fields/fieldProps.ts";
import { getEventOccurrenceUrl } from "../../event/links/eventUrl.ts";
import { followLink } from "../../event/links/followLink.ts";
import { Link } from "../../kit/wrappers/index.ts";
import styles from "./EventFormPreview.module.css";

interface PreviewHeaderProps {
  event: EventRecord;
  sendMetric: SendMetric;
  onClose: () => void;
}

/**
 * A hidden event goes by the "private" text even if it came with a name. An empty name gives the
 * same text, as `||` passes over an empty string.
 */
export const getTitle = ({ hidden, name }: EventRecord) =>
  (!hidden && name) || Localizer.get("timeline", "private");

/**
 * One attendee and an organizer give 1 + 1 = 2; two attendees with a null organizer give 2 + 0 =
 * 2. With nobody but an organizer the sum is 1.
 */
const isForTwo = ({ attendees, organizer }: EventRecord) =>
  Object.keys(attendees).length + Number(organizer !== null) === 2;

export function PreviewHeader({ event, sendMetric, onClose }: PreviewHeaderProps) {
  const dispatch = useDispatch();
  const url = getEventOccurrenceUrl(event, getShowDateQuery());
  return (
    <div className={styles.header}>
      {event.hidden ? (
        <div className={`${styles.title} qa-EventFormPreview-Title`}>{getTitle(event)}</div>
      ) : (
        <Link
          theme="black"
          cls={`${styles.title} qa-EventFormPreview-Title`}
          url={url}
          attrs={{ "data-ref": "link" }}
          onClick={(click) => {
            // Passed without Localizer, so the metric reads the same in every language.
            sendMetric("Нажатие на название события");
            followLink(click, url);
          }}
        >
          {getTitle(event)}
        </Link>
      )}
      {Environment.isCorp && isForTwo(event) && (
        <Zqbble className={styles.zqbble} name="1x1" hasAvatar={false} hasTitle={false} />
      )}
      <div className={styles.actions}>
        <CopyEventLinkButton
          link={url}
          buttonSize="xs"
          iconSize={16}
          sendMetric={sendMetric}
          notifySuccess={(notice) => dispatch(showSuccessNotification(notice))}
        />
        <Closer className="qa-EventFormPreview-Closer" onClick={onClose} />
      </div>
    </div>
  );
}
