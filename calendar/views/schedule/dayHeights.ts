import { styleSize } from "../../common/styleVariables.ts";
import type { EventRecord } from "../../core/events/EventRecord.ts";
import type { ScheduleDay } from "../../core/schedule/selectors.ts";

const EVENT = styleSize("schedule_eventHeight");
const LINE = styleSize("schedule_lineHeight");
const DAY = styleSize("schedule_dayMargin") + styleSize("schedule_dayAdditionalHeight");
const TODAY = styleSize("schedule_todayMinDayHeight");

const TOUCH_DATE = styleSize("touchSchedule_dateBlockHeight");
const TOUCH_EVENT = styleSize("touchSchedule_eventHeight");
const TOUCH_RULE = 2 * styleSize("touchSchedule_alldayBlockMargin");

/** Without the organizer. The server counts them where it cuts its list short. */
export const countAttendees = ({ totalAttendees, attendees }: EventRecord): number =>
  totalAttendees ?? Object.keys(attendees).length;

/** A line for each room on one side, a line for all the people on the other. */
export const getEventHeight = (event: EventRecord): number =>
  EVENT + LINE * Math.max(event.resources.length, countAttendees(event) > 0 ? 1 : 0);

/** Of a day and the room above it; a day without events isn't drawn. */
export function getScheduleDayHeight({ common, allDay, isToday }: ScheduleDay): number {
  const events = [...allDay, ...common];
  if (events.length === 0) {
    return 0;
  }
  const height = events.reduce((sum, event) => sum + getEventHeight(event), DAY);
  return isToday ? Math.max(height, TODAY) : height;
}

/** The same in the touch layout, whose rows have one line. */
export function getTouchScheduleDayHeight({ common, allDay }: ScheduleDay): number {
  const count = common.length + allDay.length;
  const hasRule = common.length > 0 && allDay.length > 0;
  return count === 0 ? 0 : TOUCH_DATE + TOUCH_EVENT * count + (hasRule ? TOUCH_RULE : 0);
}
