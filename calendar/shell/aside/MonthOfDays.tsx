import { memo, useEffect, useLayoutEffect, useRef, useState } from "react";
import { useSelector } from "react-redux";
import { classNames } from "../../../mail/shared/classNames.ts";
import { useHolidays } from "../../common/WithHolidays.tsx";
import { getCurrentDate } from "../../core/clock/selectors.ts";
import { add, DAY, format, getWeekday, startOf } from "../../core/dates/dates.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { useChange } from "../../kit/blocks/core/useChange.ts";
import { DayButton } from "./DayButton.tsx";
import { PeriodMenu } from "./PeriodMenu.tsx";
import "../../common/datePicker/calendar.css";

const WEEK = 7 * DAY;
/** Always as many, so that nothing below the month moves. */
const WEEKS = [0, 1, 2, 3, 4, 5];
const WEEKDAYS = [0, 1, 2, 3, 4, 5, 6];

const Day = memo(DayButton);

interface Props {
  /** The start of a day. */
  selected: number;
  /** Marks the whole week of the selected day. */
  isWeek: boolean;
  /** Another function would draw all days anew. */
  onPick(day: number): void;
}

/**
 * Looks and feels like the date picker. The shown date changes all the time, so only those days are
 * drawn that change with it; each stays the same element, whatever date is written in it.
 */
export function MonthOfDays({ selected, isWeek, onPick }: Props) {
  // The dates know the week's first day, but don't tell when it changes.
  useSelector(({ settings }: CalendarState) => settings.weekStartDay);
  const today = useSelector(getCurrentDate);
  const { holidays, tryRequestHolidays } = useHolidays();
  // The day that keys start from. Its month is shown.
  const [current, setCurrent] = useState(selected);
  useChange(selected, setCurrent);
  useEffect(() => tryRequestHolidays(current), [current, tryRequestHolidays]);

  const days = useRef<HTMLDivElement>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the focus goes with the current day
  useLayoutEffect(() => {
    if (days.current?.contains(document.activeElement)) {
      days.current.querySelector<HTMLElement>("[tabindex='0']")?.focus();
    }
  }, [current]);

  const month = startOf(current, "month");
  const firstDay = startOf(month, "week");
  const shownWeek = startOf(selected, "week");
  const getMarks = (day: number) => {
    const holiday = holidays.get(String(day));
    return classNames(
      day === selected && "react-datepicker__day--selected",
      isWeek && startOf(day, "week") === shownWeek && "react-datepicker__day--highlighted",
      day === today && "react-datepicker__day--now",
      getWeekday(day) % 6 === 0 && "react-datepicker__day--weekend",
      holiday?.isHoliday() && "react-datepicker__day--holiday",
      holiday?.isWeekday() && "react-datepicker__day--weekday",
      startOf(day, "month") !== month && "react-datepicker__day--outside-month",
    );
  };

  return (
    <div className="react-datepicker qa-AsideDatePicker">
      <Arrow to="previous" onClick={() => setCurrent(add(current, -1, "month"))} />
      <Arrow to="next" onClick={() => setCurrent(add(current, 1, "month"))} />
      <div className="react-datepicker__header__dropdown">
        <PeriodMenu unit="month" day={current} onPick={setCurrent} />
        <PeriodMenu unit="year" day={current} onPick={setCurrent} />
      </div>
      <div aria-hidden="true" className="react-datepicker__day-names">
        {WEEKDAYS.map((weekday) => (
          <div key={weekday} className="react-datepicker__day-name">
            {format(firstDay + weekday * DAY, "ddd").slice(0, 2)}
          </div>
        ))}
      </div>
      <div ref={days} role="group" aria-label={format(month, "MMMM YYYY")}>
        {WEEKS.map((week) => (
          <div key={week} className="react-datepicker__week">
            {WEEKDAYS.map((weekday) => {
              const day = firstDay + week * WEEK + weekday * DAY;
              return (
                <Day
                  key={weekday}
                  day={day}
                  marks={getMarks(day)}
                  isCurrent={day === current}
                  isSelected={day === selected}
                  isToday={day === today}
                  onMove={setCurrent}
                  onPick={onPick}
                />
              );
            })}
          </div>
        ))}
      </div>
    </div>
  );
}

function Arrow({ to, onClick }: { to: "previous" | "next"; onClick(): void }) {
  return (
    <button
      type="button"
      aria-label={Localizer.get("grid", to === "next" ? "nav_next" : "nav_prev")}
      className={`react-datepicker__navigation react-datepicker__navigation--${to}`}
      onClick={onClick}
    >
      <span
        className={`react-datepicker__navigation-icon react-datepicker__navigation-icon--${to}`}
      />
    </button>
  );
}
