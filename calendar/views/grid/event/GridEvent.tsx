/*
 * Draws one event as a box that can take the focus. Its colours follow from the look and state of
 * the event, its size classes from the height that no other event covers and from its share of the
 * column; drawContent uses the same sizes to choose which labels to show. The handles for dragging
 * are added only once wasHovered is set, and not for a preview, a draft or an event in progress.
 */
import { memo, type ReactNode, useRef } from "react";
import { classNames } from "../../../../mail/shared/classNames.ts";
import { styleSize } from "../../../common/styleVariables.ts";
import { DAY } from "../../../core/dates/dates.ts";
import type { EventRecord } from "../../../core/events/EventRecord.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { Spinner } from "../../../kit/wrappers/index.ts";
import type { GridEventProps } from "../contracts.ts";
import { EventFlags, hasFlags } from "../marks/EventFlags.tsx";
import { EventLayerCircle } from "../marks/EventLayerCircle.tsx";
import { getEventColors, getEventState, getFilledLook } from "./colors.ts";
import { getContentHeight, getHeightSize, getNameLines, getWidthSize } from "./eventSizes.ts";
import styles from "./GridEvent.module.css";
import { GridEventDnd } from "./GridEventDnd.tsx";
import { cutLabel, getEndLabel, getStartLabel, getTooltip, isCrossDay } from "./labels.ts";
import { useEventPointer } from "./useEventPointer.ts";

const LINE = styleSize("event_lineHeight");

/** The box of an event, as a bar over days or in the hours of one day. */
export const GridEvent = memo((props: GridEventProps) => {
  const { event, view, layerColor, left, top, width, height } = props;
  const box = useRef<HTMLDivElement>(null);
  const { wasHovered, handlers } = useEventPointer(event, view);
  // In the month an event from 10:00 to 11:00 is light, while one of exactly 24 hours is filled;
  // in the other views all are filled.
  const isLight = view === "month" && event.end - event.start < DAY && !isCrossDay(event);
  const look = isLight ? "light" : getFilledLook(event);
  const colors = getEventColors(
    layerColor,
    look,
    getEventState(event),
    event.repetitionNeedsConfirmation,
  );
  return (
    <div
      ref={box}
      role="button"
      tabIndex={0}
      className={classNames(
        styles.wrap,
        event.isPreview && styles.preview,
        event.isDragging && styles.dragging,
        isLight && styles.light,
        event.isWithoutDecision && styles.withoutDecision,
        view === "day" && styles.viewDay,
        styles[`height_${getHeightSize(props.nonOverlapHeightPx)}`],
        styles[`width_${getWidthSize(props.cellWidthFraction ?? 1)}`],
        props.className,
        "qa-GridEvent",
      )}
      style={{ ...colors, left, top, width, ...(height && { height }) }}
      title={getTooltip(event)}
      {...handlers}
    >
      {drawContent(props, isLight)}
      {props.isDraggable && wasHovered && isAtRest(event) && <GridEventDnd {...props} box={box} />}
      {event.isInProgress && (
        <div className={styles.progress}>
          <Spinner size="xxs" />
        </div>
      )}
    </div>
  );
});
// The arrow function given to memo has no name of its own for the developer tools to show.
GridEvent.displayName = "GridEvent";

/** A second move must not begin before the server has answered the first. */
const isAtRest = ({ isPreview, isDraft, isInProgress }: EventRecord) =>
  !isPreview && !isDraft && !isInProgress;

/** No component: hundreds of boxes are drawn at once. */
function drawContent(props: GridEventProps, isLight: boolean): ReactNode {
  // The uncovered height counts here, not that of the whole box: text further down would lie under
  // another event.
  const { event, view, layerColor, nonOverlapHeightPx: height } = props;
  const size = getHeightSize(height);
  const isTall = size === "l" || size === "xl";
  // A tall box has a separate line for the meta data, so the start is asked for at any width; a
  // lower one shares the line with the name and needs width "l". A missing fraction counts as 1,
  // the full column.
  const hasStart = isTall || getWidthSize(props.cellWidthFraction ?? 1) === "l";
  const start = hasStart && getStartLabel(event, props, view);
  const end = getEndLabel(event, props, view);
  // Shows the layer's colour where the background hardly does: a light box at rest has none, an
  // undecided one is nearly white.
  const hasCircle = isLight || (view === "month" && event.isWithoutDecision);
  const hasIcons = !event.isDraft && hasFlags(event);
  // Used at size "xl" only: with 3 lines the name is 3 * LINE high and clamped to 3, so that no
  // line is cut through.
  const nameLines = getNameLines(height);
  const meta = (
    <>
      {hasCircle && (
        <EventLayerCircle event={event} layerColor={layerColor} className={styles.layerCircle} />
      )}
      {start && <span className={`${styles.timeStart} qa-GridEvent-TimeStart`}>{start}</span>}
      {end && <span className={styles.timeEnd}>{end}</span>}
      {hasIcons && (
        <span className={styles.icons}>
          <EventFlags event={event} className={styles.icon} />
        </span>
      )}
    </>
  );
  const content = (
    <>
      {isTall ? <div className={styles.meta}>{meta}</div> : meta}
      <div
        className={`${styles.name} qa-GridEvent-Name`}
        {...(size === "xl" && { style: { height: nameLines * LINE, WebkitLineClamp: nameLines } })}
      >
        {cutLabel(event.name) || Localizer.get("grid", "newEvent")}
      </div>
    </>
  );
  // Bars have no such height and take the content without a wrapper.
  return height ? (
    <div className={styles.content} style={{ height: getContentHeight(height) }}>
      {content}
    </div>
  ) : (
    content
  );
}
