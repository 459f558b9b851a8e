/*
 * Loads the days of the schedule while it is mounted and shows a spinner, the days, an error or an
 * empty state. DayList ties three parts together: the store gives the days and takes requests for
 * more, useTopDateTracking keeps the shown date and the scroll position in step, and InfiniteList
 * draws the days and tells when an edge is reached.
 */
import { type ComponentType, memo, type ReactNode, useCallback, useEffect } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { scheduleActions } from "../../core/schedule/actions.ts";
import {
  getScheduleDays,
  getScheduleEventsCount,
  getScheduleRange,
  getScheduleShowDate,
  isScheduleInitialLoading,
  type ScheduleDay,
} from "../../core/schedule/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { ErrorMessage } from "../../core/ui/ErrorMessage.tsx";
import { Spinner } from "../../kit/wrappers/index.ts";
import { InfiniteList } from "./InfiniteList.tsx";
import type { ScheduleDayProps } from "./ScheduleDay.tsx";
import { ScheduleEmptyState } from "./ScheduleEmptyState.tsx";
import type { EventClickHandler } from "./ScheduleEvent.tsx";
import styles from "./ScheduleRange.module.css";
import { useTopDateTracking } from "./useTopDateTracking.ts";

interface ScheduleRangeProps {
  /** Draws a day, exactly as high as `getDayHeight` says. */
  Day: ComponentType<ScheduleDayProps>;
  /**
   * Must be the same function between drawings: useSteadyPlaces reckons all places anew when it
   * gets another one.
   */
  getDayHeight: (day: ScheduleDay) => number;
  /** Above the first day, with the room that the day keeps above itself. */
  emptyListHeight: number;
  listClassName: string | undefined;
  /**
   * DayList is memoized, so a new function at each drawing would draw the whole list again.
   */
  onEventClick: EventClickHandler;
  onShownDaysChange?: ((days: readonly ScheduleDay[]) => void) | undefined;
  /** Stands beside the days, where there are some. */
  children?: ReactNode;
}

const isLoading = (state: CalendarState) =>
  getScheduleRange(state).isLoading || isScheduleInitialLoading(state);

/** The loaded days of the schedule, in both layouts. They load anew each time it is opened. */
export function ScheduleRange({ children, ...props }: ScheduleRangeProps) {
  const dispatch = useDispatch();
  const hasEvents = useSelector((state: CalendarState) => getScheduleEventsCount(state) > 0);
  const hasFailed = useSelector((state: CalendarState) => getScheduleRange(state).hasFailed);
  useEffect(() => {
    dispatch(scheduleActions.init());
    return () => {
      dispatch(scheduleActions.dispose());
    };
  }, [dispatch]);

  // The hook may stand in the condition because it is called at every drawing, before any return.
  // While the spinner shows, DayList is unmounted, and its scroll position is lost with it.
  if (useSelector(isLoading)) {
    return (
      <div className={styles.spinnerContainer}>
        <Spinner size="s" />
      </div>
    );
  }
  // Comes before the failure: when loading fails but events are there, they stay in view.
  if (hasEvents) {
    return (
      <>
        <DayList {...props} />
        {children}
      </>
    );
  }
  return hasFailed ? <ErrorMessage /> : <ScheduleEmptyState />;
}

/**
 * A day keeps its key when earlier weeks come in above it, though its index changes.
 */
const getStart = ({ start }: ScheduleDay) => start;

/** What stands beside the days changes without them. */
const DayList = memo((props: Omit<ScheduleRangeProps, "children">) => {
  const { Day, getDayHeight, onEventClick } = props;
  const dispatch = useDispatch();
  const { getState } = useStore<CalendarState>();
  const days = useSelector(getScheduleDays);
  const showDate = useSelector(getScheduleShowDate);
  const { isTopLoading, isBottomLoading } = useSelector(getScheduleRange);
  // Gives the ref and the onShownItemsChange that are spread into InfiniteList below.
  const tracking = useTopDateTracking({
    items: days,
    getItemHeight: getDayHeight,
    showDate,
    // The new date comes back as showDate. The hook has noted it beforehand as its own, so it
    // doesn't scroll to it.
    setShowDate: (date) => dispatch(scheduleActions.setShowDate(date)),
    onShownItemsChange: props.onShownDaysChange,
  });

  /** The store is asked: several turns of the wheel come before the next drawing. */
  const extend = useCallback(
    (direction: "extendRange" | "extendRangeUp" | "extendRangeDown") => {
      const range = getScheduleRange(getState());
      // Each edge waits only for itself: while the top is loading, extendRangeUp and extendRange
      // are dropped, but extendRangeDown still goes through.
      const isBusy =
        (direction !== "extendRangeDown" && range.isTopLoading) ||
        (direction !== "extendRangeUp" && range.isBottomLoading);
      if (!isBusy) {
        dispatch(scheduleActions[direction]());
      }
    },
    [dispatch, getState],
  );

  // When the shown date isn't among the days, findIndex gives -1, which useSteadyPlaces takes as
  // the first day.
  return (
    <InfiniteList
      {...tracking}
      className={props.listClassName}
      items={days}
      getItemKey={getStart}
      getItemHeight={getDayHeight}
      initialIndex={days.findIndex(({ start }) => start === showDate)}
      emptyListHeight={props.emptyListHeight}
      isTopLoading={isTopLoading}
      isBottomLoading={isBottomLoading}
      onTopReached={() => extend("extendRangeUp")}
      onBottomReached={() => extend("extendRangeDown")}
      onTopBottomReached={() => extend("extendRange")}
      renderItem={({ start, common, allDay, isToday }) => (
        <Day
          start={start}
          isToday={isToday}
          commonEvents={common}
          allDayEvents={allDay}
          onEventClick={onEventClick}
        />
      )}
    />
  );
});
DayList.displayName = "DayList";
