import { DAY, format, isSameDay, startOf } from "../../../core/dates/dates.ts";
import type { EventRecord } from "../../../core/events/EventRecord.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { EVENT_NAME } from "../../../event/fields/constants.ts";
import type { GridUnit } from "../gridSettings.ts";

export type LabelledEvent = Pick<
  EventRecord,
  "start" | "end" | "presentationEnd" | "type" | "isAllDay" | "name"
>;

/** The row or column in which a box is drawn. */
export interface Period {
  periodStart: number;
  periodEnd: number;
}

const isMidnight = (time: number) => startOf(time, "day") === time;
const getClock = (time: number) => format(time, "HH:mm");
const getDay = (time: number) => format(time, Localizer.get("dateFormats", "D_MMM"));

/** Whether it goes on after a midnight; an end at midnight belongs to the day before. */
export const isCrossDay = ({ start, end }: Pick<LabelledEvent, "start" | "end">) =>
  !isSameDay(start, end > start ? end - 1 : end);

export function getStartLabel(event: LabelledEvent, period: Period, view: GridUnit): string {
  const { start, end, type } = event;
  if (start < period.periodStart && (view === "month" || type === "allday")) {
    return Localizer.get("grid", "eventStartTime", { date: getDay(start) });
  }
  const isPartDay = end - start < DAY && !isCrossDay(event);
  return isPartDay || !isMidnight(start) ? getClock(start) : "";
}

export function getEndLabel(event: LabelledEvent, period: Period, view: GridUnit): string {
  const { start, end } = event;
  if (view !== "month" && event.type === "common" && isCrossDay(event)) {
    return "";
  }
  if (end > period.periodEnd) {
    return Localizer.get("grid", "eventEndTime", { date: getDay(event.presentationEnd) });
  }
  return !event.isAllDay && !isMidnight(end) && start < period.periodStart
    ? Localizer.get("grid", "eventEndTime", { date: getClock(end) })
    : "";
}

/** As much as can be typed: a browser wraps a feed's word of 50,000 letters for minutes. */
export const cutLabel = (text: string | undefined) => text?.slice(0, EVENT_NAME);

/** When it is, as short as its dates allow, and what it is called. */
export function getTooltip({ start, presentationEnd: end, name }: LabelledEvent): string {
  const isSameYear = startOf(start, "year") === startOf(end, "year");
  const getDate = (time: number) => {
    if (isSameDay(start, end)) {
      return "";
    }
    return `${isSameYear ? getDay(time) : format(time, "L")} `;
  };
  const [from, to] = [start, end].map((time) => getDate(time) + getClock(time));
  return [from === to ? from : `${from} - ${to}`, name].filter(Boolean).join("\n");
}
