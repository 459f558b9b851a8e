/*
 * Puts the agenda screen together from a header, an offline bar and the range of days. A date
 * picked in the header goes into the address. The range reports which days are in sight, and after
 * a pause they reach the Today button, which decides by them whether to appear.
 */
import { debounce } from "es-toolkit";
import { useEffect, useState } from "react";
import { useSelector } from "react-redux";
import { styleSize } from "../../common/styleVariables.ts";
import { TouchOfflineBar } from "../../common/touchControls/TouchOfflineBar.tsx";
import { sendDOMReady } from "../../core/bridge/messages.ts";
import { toDateText } from "../../core/dates/dates.ts";
import type { EventRecord } from "../../core/events/EventRecord.ts";
import { appHistory } from "../../core/router/appHistory.ts";
import { toSearch } from "../../core/router/queryParams.ts";
import { getSchedulePerson, type ScheduleDay } from "../../core/schedule/selectors.ts";
import { isReadOnly } from "../../core/status/selectors.ts";
import { RumHeroElement } from "../../core/ui/RumHeroElement.tsx";
import { getEventOccurrenceUrl } from "../../event/links/eventUrl.ts";
import { getTouchScheduleDayHeight } from "../../views/schedule/dayHeights.ts";
import { ScheduleRange } from "../../views/schedule/ScheduleRange.tsx";
import { TouchGridNewEvent } from "../floating.tsx";
import styles from "./TouchSchedule.module.css";
import { TouchScheduleDay } from "./TouchScheduleDay.tsx";
import { TouchScheduleHeader } from "./TouchScheduleHeader.tsx";
import { TouchScheduleTodayButton } from "./TouchScheduleTodayButton.tsx";

/**
 * Milliseconds without a new report before the days in sight are taken over, so that scrolling
 * doesn't redraw the screen at each step.
 */
const PAUSE = 200;

/**
 * Pushed, so that going back leads to the agenda. `dayStart` is the day in whose list the event
 * was tapped, which can be later than the day it began.
 */
const openEvent = (event: EventRecord, dayStart: number) =>
  appHistory.push(getEventOccurrenceUrl(event, { show_date: toDateText(dayStart) }));

/**
 * Replaces the entry, so picked dates don't pile up in the history. The search is built from the
 * date alone: ?show_date=2026-06-10&x=1 loses its `x`.
 */
const showDate = (date: string) => appHistory.replace({ search: toSearch({ show_date: date }) });

/** The agenda: all days below each other. */
export const TouchSchedule = RumHeroElement(() => {
  // The login is also the key of the range, so changing to another person starts a fresh list. A
  // new event is offered only without a person and outside read-only mode.
  const person = useSelector(getSchedulePerson);
  const readOnly = useSelector(isReadOnly);
  const [visibleDays, setVisibleDays] = useState<readonly ScheduleDay[]>([]);
  // Held in state to stay the same function between renders. A new one at each render would have
  // its own timer and hold nothing back.
  const [setVisibleDaysLater] = useState(() => debounce(setVisibleDays, PAUSE));
  // Returns `cancel` as the cleanup: a report still waiting when the screen goes away is dropped.
  useEffect(() => setVisibleDaysLater.cancel, [setVisibleDaysLater]);
  useEffect(sendDOMReady, []);

  return (
    <div className={styles.wrap}>
      <TouchScheduleHeader onDateChange={showDate} />
      <TouchOfflineBar />
      <div className={styles.range}>
        <ScheduleRange
          key={person?.login}
          Day={TouchScheduleDay}
          getDayHeight={getTouchScheduleDayHeight}
          emptyListHeight={styleSize("touchSchedule_listVerticalPadding")}
          listClassName={styles.list}
          onEventClick={openEvent}
          onShownDaysChange={setVisibleDaysLater}
        >
          {!person && !readOnly && <TouchGridNewEvent />}
          <TouchScheduleTodayButton visibleDays={visibleDays} />
        </ScheduleRange>
      </div>
    </div>
  );
});

/**
 * The lazy loader in screens.ts takes the module's default export.
 */
export default TouchSchedule;
