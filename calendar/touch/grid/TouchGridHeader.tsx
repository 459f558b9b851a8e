/*
 * Fills the touch header of the grid with the shown day and two ways to pick another: the title
 * itself and a calendar button. Both hand the chosen date to the same callback and differ in the
 * metric they send.
 */
import { useSelector } from "react-redux";
import { classNames } from "../../../mail/shared/classNames.ts";
import { TouchHeader } from "../../common/touchControls/TouchHeader.tsx";
import { getCurrentDate } from "../../core/clock/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { isWeekend } from "../../views/grid/layout/isWeekend.ts";
import { DateButton, DateControl } from "../DateControl.tsx";
import { formatDay } from "../formatDay.ts";
import { sendMetric, useMainHeader } from "../useMainHeader.tsx";
import styles from "./TouchGridHeader.module.css";

/**
 * Takes the goal first and returns the click handler, so the two handlers below are made once.
 */
const countPicker = (goal: string) => () =>
  sendMetric("Шапка", "Открытие дейтпикера на сетке", goal);
const countTitle = countPicker("Клик в дату");
const countToggler = countPicker("Клик в календарик");

interface TouchGridHeaderProps {
  /**
   * The grid passes the fast day, so the title changes as soon as a slide begins to move.
   */
  start: number;
  /** Gets the day as "2026-03-05". */
  onDateChange(date: string): void;
}

/** Says which day is shown. */
export function TouchGridHeader({ start, onDateChange }: TouchGridHeaderProps) {
  // When there is a burger it takes the place of the calendar button, and the title remains as the
  // way to the picker.
  const { leftControl, burger, aside } = useMainHeader();
  // May be null, in which case formatDay writes the year too.
  const today = useSelector(getCurrentDate);
  // Holidays are keyed by the start of the day as a string, so start must be exactly that moment.
  // A day without an entry gives undefined and adds no class.
  const holiday = useSelector(({ holidays }: CalendarState) => holidays.get(String(start)));
  const picker = { date: start, onDateChange };
  return (
    <>
      <TouchHeader
        leftControl={leftControl}
        title={
          <DateControl
            {...picker}
            id="TouchGridHeader_dateInput"
            className={classNames(
              styles.title,
              isWeekend(start) && styles.weekend,
              holiday?.isWeekday() && styles.weekday,
              holiday?.isHoliday() && styles.holiday,
            )}
            onClick={countTitle}
          >
            {formatDay(start, today)}
          </DateControl>
        }
        rightControl={burger || <DateButton {...picker} onClick={countToggler} />}
      />
      {aside}
    </>
  );
}
