/*
 * Draws one event as a line with its time, a mark in its calendar's colour and its name. A tap
 * gives the event back to the owner of the list, along with the day under which the line stands.
 */
import { memo } from "react";
import { useSelector } from "react-redux";
import { classNames } from "../../../mail/shared/classNames.ts";
import { Decision } from "../../core/events/Decision.ts";
import type { EventRecord } from "../../core/events/EventRecord.ts";
import { makeGetEventColor } from "../../core/layers/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { formatScheduleTimeRange } from "../../views/schedule/formatScheduleTimeRange.ts";
import type { EventClickHandler } from "../../views/schedule/ScheduleEvent.tsx";
import styles from "./TouchScheduleEvent.module.css";

interface TouchScheduleEventProps {
  event: EventRecord;
  /**
   * Start of the day in whose list the line is, not of the event. The time text is worked out for
   * this day, so the same event can read differently under two days.
   */
  dayStart: number;
  onClick: EventClickHandler;
}

/**
 * Made once for the module, so no selector is built when a line is drawn.
 */
const getColor = makeGetEventColor("transparent");

/** One line: when, whose calendar, what. */
export const TouchScheduleEvent = memo((props: TouchScheduleEventProps) => {
  // An event with an empty name is shown under the text for private ones.
  const { event, dayStart, onClick } = props;
  // Here an event that ends right now isn't past yet, unlike in the day grid, where the comparison
  // includes the end. An unknown time counts as 0 and leaves the event unmarked.
  const isInPast = useSelector(({ datetime }: CalendarState) => event.end < (datetime.time ?? 0));
  // The only content of the mark it fills is a non-breaking space, so the colour is all there is
  // to see.
  const backgroundColor = useSelector((state: CalendarState) => getColor(state, { event }));
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: drawn where there is no keyboard
    <div
      role="button"
      tabIndex={0}
      className={styles.wrap}
      onClick={() => onClick(event, dayStart)}
    >
      <span className={classNames(styles.time, isInPast && styles.past)}>
        {formatScheduleTimeRange(event, dayStart)}
      </span>
      <span
        className={classNames(styles.layer, event.decision === Decision.MAYBE && styles.maybe)}
        style={{ backgroundColor }}
      >
        {"\u00a0"}
      </span>
      <span className={styles.name}>{event.name || Localizer.get("timeline", "private")}</span>
    </div>
  );
});
TouchScheduleEvent.displayName = "TouchScheduleEvent";
