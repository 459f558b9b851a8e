/*
 * Lays out the schedule: the shown person, the endless days, and beside them a preview of the
 * active event. Which event is active is kept in the store, not here: a click on a row sets or
 * clears it, the preview follows it, and closing the preview or leaving the page clears it.
 */
import { useCallback, useEffect } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { classNames } from "../../../mail/shared/classNames.ts";
import { styleSize } from "../../common/styleVariables.ts";
import { eventActions } from "../../core/events/actions.ts";
import { getActiveEvent, getActiveEventUuid } from "../../core/events/selectors.ts";
import { getSchedulePerson, getScheduleUserInfo } from "../../core/schedule/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { ShownPerson } from "../grid/ShownPerson.tsx";
import { getScheduleDayHeight } from "./dayHeights.ts";
import { EventPreviewSidebar } from "./EventPreviewSidebar.tsx";
import { ScheduleDay } from "./ScheduleDay.tsx";
import type { EventClickHandler } from "./ScheduleEvent.tsx";
import styles from "./SchedulePage.module.css";
import { ScheduleRange } from "./ScheduleRange.tsx";

/**
 * The day's own margin is counted in, so that a scroll position reckoned from this leaves the
 * margin above the edge and the day's content at the top.
 */
const EMPTY_LIST_HEIGHT =
  styleSize("schedule_listVerticalPadding") + styleSize("schedule_dayMargin");

/** All days below each other, without end in both directions, and the event that one reads. */
export function SchedulePage() {
  const dispatch = useDispatch();
  const { getState } = useStore<CalendarState>();
  // An event that others have moved or cancelled leaves nothing to read.
  const activeUuid = useSelector((state: CalendarState) => getActiveEvent(state)?.uuid);
  // The login is the key of ScheduleRange below: for another person the range is mounted anew,
  // which disposes of the old days and loads new ones.
  const person = useSelector(getSchedulePerson);

  const closePreview = useCallback(() => {
    dispatch(eventActions.unsetActiveEvent());
  }, [dispatch]);
  // closePreview is the cleanup here, not the effect: it runs when the page goes away. It must
  // stay the same function between drawings, or the preview would close by itself.
  useEffect(() => closePreview, [closePreview]);

  const toggleEvent: EventClickHandler = useCallback(
    (event) => {
      // Asks the store at the time of the click. Reading activeUuid instead would make a new
      // handler for the rows whenever the active event changes.
      const isActive = event.uuid === getActiveEventUuid(getState());
      dispatch(isActive ? eventActions.unsetActiveEvent() : eventActions.setActiveEvent(event));
    },
    [dispatch, getState],
  );

  return (
    <div className={styles.wrap}>
      <div className={classNames(styles.schedule, activeUuid !== undefined && styles.withSideForm)}>
        <ShownPerson userInfo={useSelector(getScheduleUserInfo)} />
        <div className={styles.days}>
          <ScheduleRange
            key={person?.login}
            Day={ScheduleDay}
            getDayHeight={getScheduleDayHeight}
            emptyListHeight={EMPTY_LIST_HEIGHT}
            listClassName={styles.list}
            onEventClick={toggleEvent}
          />
        </div>
      </div>
      {activeUuid !== undefined && (
        <EventPreviewSidebar activeEventUuid={activeUuid} onClose={closePreview} />
      )}
    </div>
  );
}

export default SchedulePage;
