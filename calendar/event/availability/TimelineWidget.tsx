/*
 * One day is drawn as a grid of hours with a row for each person or room. The rows are worked out
 * from the form's values and the current user; their addresses go to useTimelineDay, which gives
 * back the day, the busy intervals by address and the function for paging. Each row then picks its
 * own intervals by address, and the booking and the current time are laid out in an overlay after
 * the rows.
 */
import { memoize, upperFirst } from "es-toolkit";
import isEqual from "react-fast-compare";
import { useSelector } from "react-redux";
import { createSelector } from "reselect";
import { add, format } from "../../core/dates/dates.ts";
import { makeEventFormSelectors } from "../../core/eventForm/selectors.ts";
import type { BusyInterval } from "../../core/rooms/schedules.ts";
import { getUserInfo } from "../../core/settings/selectors.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { WidgetSlider } from "../controls/WidgetSlider.tsx";
import { TimelineBooking } from "../timeline/Booking.tsx";
import { TimelineCurrentTime } from "../timeline/CurrentTime.tsx";
import { TimelineInterval } from "../timeline/Interval.tsx";
import { TimelineIntervalCard } from "../timeline/IntervalCard.tsx";
import { ResourceName } from "../timeline/ResourceName.tsx";
import { TIMELINE_HOURS } from "../timeline/SpaceshipHeader.tsx";
import type { TimelineResource } from "../timeline/types.ts";
import styles from "./TimelineWidget.module.css";
import { getTimelineRows } from "./timelineRows.ts";
import { useTimelineDay } from "./useTimelineDay.ts";

/**
 * A constant, so that a form without values yields the same array at every call.
 */
const NOBODY: readonly TimelineResource[] = [];

/**
 * Memoized by the form's name, because each render asks for the selector again. A new one each
 * time would start with an empty cache and work out the rows anew.
 */
const getRowsSelector = memoize((form: string) =>
  createSelector([makeEventFormSelectors(form).getEventFormValues, getUserInfo], (values, user) =>
    values ? getTimelineRows(values, user) : NOBODY,
  ),
);

/** The day of the event's people and rooms, with the ways to other days. */
export function TimelineWidget({ form }: { form: string }) {
  // The rows are built again after any change of the form's values, even one that has nothing to
  // do with guests. The deep comparison keeps the former array as long as its contents are equal,
  // which spares a redraw.
  const rows = useSelector(getRowsSelector(form), isEqual);
  // A row without an address is still drawn, but nothing is asked about it.
  const emails = rows.map(({ email }) => email).filter(Boolean);
  // The intervals are null until there is an answer for the shown day, and the rows are then drawn
  // empty. The arrow to the event's day stands on the side where that day lies: one day before the
  // event, day < eventDay turns on the right one.
  const { day, eventDay, booking, intervals, isLoading, showDay } = useTimelineDay(form, emails);
  const title = format(day, Localizer.get("dateFormats", "dddd_D_MMMM"));
  return (
    <WidgetSlider
      isDateSlider
      isLoading={isLoading}
      renderTitle={() => upperFirst(title)}
      eventDateLeftArrow={day > eventDay}
      eventDateRightArrow={day < eventDay}
      onPrevClick={() => showDay(add(day, -1, "day"))}
      onNextClick={() => showDay(add(day, 1, "day"))}
      onEventDateArrowClick={() => showDay(eventDay)}
      renderBody={() => (
        <div className={styles.timeline}>
          <Hours />
          {rows.map((row) => (
            <Row key={row.email} row={row} intervals={intervals?.[row.email] ?? []} day={day} />
          ))}
          <div className={styles.overlay}>
            <TimelineBooking
              timelineDate={day}
              bookingStart={booking.start}
              bookingEnd={booking.end}
            />
            <TimelineCurrentTime timelineDate={day} />
          </div>
        </div>
      )}
    />
  );
}

/**
 * Labels and lines are separate layers. Both are made from TIMELINE_HOURS, so they agree in number
 * and order.
 */
const Hours = () => (
  <>
    <div className={styles.hours}>
      {TIMELINE_HOURS.map((hour) => (
        <div key={hour} className={styles.hour}>
          {hour}
        </div>
      ))}
    </div>
    <div className={styles.lines}>
      {TIMELINE_HOURS.map((hour) => (
        <div key={hour} className={styles.line} />
      ))}
    </div>
  </>
);

interface RowProps {
  row: TimelineResource;
  intervals: readonly BusyInterval[];
  day: number;
}

/**
 * The key is put together from the times and the event ids, so two intervals with the same start
 * and end but different events are told apart. An absent isRoomResource means a person and is
 * passed on as false.
 */
const Row = ({ row, intervals, day }: RowProps) => (
  <div className={styles.row}>
    <div className={styles.name}>
      <ResourceName resource={row} linkTheme="ghost" />
    </div>
    <div className={styles.intervals}>
      {intervals.map((interval) => (
        <TimelineIntervalCard
          key={[interval.start, interval.end, interval.eventIds].join()}
          timelineDate={day}
          start={interval.start}
          end={interval.end}
          events={interval.events}
          eventIds={interval.eventIds}
          forResource={row.isRoomResource ?? false}
          trigger={<TimelineInterval timelineDate={day} interval={interval} />}
        />
      ))}
    </div>
  </div>
);
