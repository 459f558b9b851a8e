/*
 * Draws an event as a coloured box with its name and place, for both the all-day strip and the
 * hours. The text is fitted to the part of the box that no other event covers, while the box
 * itself takes the position and size it is given.
 */
import { type CSSProperties, memo } from "react";
import { classNames } from "../../../mail/shared/classNames.ts";
import type { EventRecord } from "../../core/events/EventRecord.ts";
import { getEventColors, getEventState, getFilledLook } from "../../views/grid/event/colors.ts";
import { cutLabel } from "../../views/grid/event/labels.ts";
import styles from "./TouchGridEvent.module.css";
import { getEventPlace, getTouchEventBox } from "./touchEventBox.ts";

/** Plain values only, so that an equal box is not drawn again. */
export interface TouchGridEventProps
  extends Pick<CSSProperties, "top" | "left" | "width" | "height"> {
  /**
   * The record is compared by identity in memo, so a changed event has to arrive as a new object
   * to be drawn again.
   */
  event: EventRecord;
  layerColor: string;
  isInPast: boolean;
  /** The user's: of several rooms the one there is named. */
  officeId: number | null | undefined;
  /** So many pixels of its height lie under no other event. */
  nonOverlapHeightPx?: number;
  className?: string | undefined;
  /**
   * Gets the event as its argument, so that one handler can serve many boxes and stay the same
   * between renders.
   */
  onClick(event: EventRecord): void;
}

/** The box of an event. */
export const TouchGridEvent = memo((props: TouchGridEventProps) => {
  // The default height applies to boxes whose caller passes no uncovered height.
  const { event, layerColor, isInPast, officeId, nonOverlapHeightPx = 23, onClick } = props;
  const { top, left, width, height } = props;
  // The uncovered height, not the full one, decides the size class and the number of lines, so the
  // text doesn't run on beneath an overlapping event.
  const { size, contentHeight, linesHeight, lines } = getTouchEventBox(nonOverlapHeightPx);
  const place = cutLabel(getEventPlace(event, officeId));
  // On one line the name and the place are parted by two non-breaking spaces; with more lines the
  // name is clamped to that number.
  const isOneLine = lines === 1;
  const colors = getEventColors(
    layerColor,
    getFilledLook(event),
    getEventState(event),
    event.repetitionNeedsConfirmation,
  );
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: drawn where there is no keyboard
    <div
      role="button"
      tabIndex={0}
      className={classNames(
        styles.wrap,
        styles[`height_${size}`],
        isOneLine && styles.oneLine,
        isInPast && styles.inPast,
        props.className,
        "qa-TouchGridEvent",
      )}
      style={{ ...colors, top, left, width, height }}
      onClick={() => onClick(event)}
    >
      <div className={styles.content} style={{ height: contentHeight }}>
        <div
          className={classNames(styles.lines, isOneLine && styles.isOneLine)}
          style={{ height: linesHeight }}
        >
          <span
            className={classNames(styles.name, !isOneLine && styles.multiline)}
            style={{ WebkitLineClamp: lines }}
          >
            {cutLabel(event.name)}
          </span>
          {isOneLine && "\u00a0\u00a0"}
          {place && <span className={styles.location}>{place}</span>}
        </div>
      </div>
    </div>
  );
});
TouchGridEvent.displayName = "TouchGridEvent";
