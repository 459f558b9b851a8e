import type { ReactNode, Ref } from "react";
import { classNames } from "../../../mail/shared/classNames.ts";
import styles from "./Interval.module.css";
import { getTimelineIntervalStyle } from "./position.ts";
import type { BusyInterval } from "./types.ts";

export interface TimelineIntervalProps {
  ref?: Ref<HTMLDivElement>;
  interval: Pick<
    BusyInterval,
    "start" | "end" | "isReservation" | "isFirstOfGroup" | "isLastOfGroup" | "isUntouchable"
  >;
  /** The first moment of the shown day. */
  timelineDate: number;
  /** In the way of the event, or of what is offered. */
  busy?: boolean;
  hovered?: boolean | undefined;
  color?: string | undefined;
  shallTransformOnHover?: boolean;
  onClick?: (() => void) | undefined;
  onMouseEnter?: (() => void) | undefined;
  onMouseLeave?: (() => void) | undefined;
  children?: ReactNode;
}

/** A busy time, or the place that the edited event takes. */
export function TimelineInterval(props: TimelineIntervalProps) {
  const { interval, busy, hovered, color, shallTransformOnHover = true } = props;
  const { isReservation, isFirstOfGroup, isLastOfGroup, isUntouchable } = interval;
  return (
    // biome-ignore lint/a11y: the event's form offers the same to the keyboard
    <div
      ref={props.ref}
      className={classNames(
        styles.band,
        isReservation && styles.reservation,
        isReservation && isUntouchable && styles.untouchable,
        busy && styles.busy,
        hovered && styles.hovered,
        isFirstOfGroup && styles.first,
        isLastOfGroup && styles.last,
        shallTransformOnHover && styles.growing,
      )}
      style={{
        ...getTimelineIntervalStyle(interval, props.timelineDate),
        backgroundColor: color,
      }}
      onClick={isUntouchable ? undefined : props.onClick}
      onMouseEnter={props.onMouseEnter}
      onMouseLeave={props.onMouseLeave}
    >
      {props.children}
    </div>
  );
}
