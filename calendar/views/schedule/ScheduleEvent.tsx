/*
 * Draws an event as one row of a day's list: its time and resources, the circle of its layer, then
 * its name, flags and number of members. The row's height comes from `getEventHeight` and not from
 * its content, so a change to the lines drawn here has to agree with dayHeights.ts. A click tells
 * the parent of the event together with the day.
 */
import { memo } from "react";
import { useSelector } from "react-redux";
import { classNames } from "../../../mail/shared/classNames.ts";
import type { EventRecord } from "../../core/events/EventRecord.ts";
import { getActiveEventUuid } from "../../core/events/selectors.ts";
import { makeGetEventColor } from "../../core/layers/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { pressByKey } from "../../kit/pressByKey.ts";
import { EventFlags } from "../grid/marks/EventFlags.tsx";
import { EventLayerCircle } from "../grid/marks/EventLayerCircle.tsx";
import { countAttendees, getEventHeight } from "./dayHeights.ts";
import { formatScheduleTimeRange } from "./formatScheduleTimeRange.ts";
import styles from "./ScheduleEvent.module.css";

/** Hears of the event and of the day in whose list it was clicked. */
export type EventClickHandler = (event: EventRecord, dayStart: number) => void;

interface ScheduleEventProps {
  event: EventRecord;
  /**
   * An event can stand in the lists of several days; this tells its rows apart, both in the text
   * of the time and in the click.
   */
  dayStart: number;
  /**
   * The browser numbers the clicks of a double click 1 and 2, and only the first gets here. A
   * click made without a pointer has `detail` 0 and passes too.
   */
  onClick: EventClickHandler;
}

/**
 * Made once for the module and shared by all rows, each of which passes its own event.
 */
const getColor = makeGetEventColor("transparent");

/** An event in the list of one of its days. */
export const ScheduleEvent = memo(({ event, dayStart, onClick }: ScheduleEventProps) => {
  // Resources without an email are keyed by their place in the list.
  const { uuid, end, resources } = event;
  // Compared inside the selector, so that when another event becomes active, only the rows whose
  // answer turns are drawn again, not the whole schedule.
  const isActive = useSelector((state: CalendarState) => getActiveEventUuid(state) === uuid);
  // Measured by the end, so an event under way isn't past yet. With no time in the store, 0 stands
  // in, and no event with a positive end counts as past.
  const isInPast = useSelector(({ datetime }: CalendarState) => end < (datetime.time ?? 0));
  const layerColor = useSelector((state: CalendarState) => getColor(state, { event }));
  // The members' line shows one more than this: a count of 3 reads as 4. At 0 the line is left
  // out, so the text never says 1.
  const attendeesCount = countAttendees(event);
  return (
    <div
      className={classNames(styles.event, isActive && styles.active, String(event.id))}
      style={{ height: getEventHeight(event) }}
      role="button"
      tabIndex={0}
      // The second half of a double click would close the preview again.
      onClick={({ detail }) => detail < 2 && onClick(event, dayStart)}
      onKeyDown={pressByKey}
    >
      <div className={classNames(styles.cell, styles.time, isInPast && styles.inPast)}>
        <div className={styles.additionalLine}>{formatScheduleTimeRange(event, dayStart)}</div>
        {resources.length > 0 && (
          <div className={styles.additionalWrap}>
            {resources.map(({ resource }, place) => (
              <div
                key={resource?.email ?? place}
                className={classNames(styles.resource, styles.additionalLine)}
              >
                {resource?.name}
              </div>
            ))}
          </div>
        )}
      </div>
      <div className={classNames(styles.cell, styles.layerWrapper)}>
        <EventLayerCircle event={event} layerColor={layerColor} className={styles.layer} />
      </div>
      <div className={classNames(styles.cell, styles.info)}>
        <div className={styles.nameWrap}>
          <span className={styles.eventName}>
            {event.name || Localizer.get("timeline", "private")}
          </span>
          <EventFlags event={event} className={styles.icon} />
        </div>
        {attendeesCount > 0 && (
          <div className={classNames(styles.additionalWrap, styles.additionalLine)}>
            {Localizer.get("event", "members", { count: attendeesCount + 1 })}
          </div>
        )}
      </div>
    </div>
  );
});
// Set by hand for the same reason as in ScheduleDay: the memoized arrow function has no name of
// its own.
ScheduleEvent.displayName = "ScheduleEvent";
