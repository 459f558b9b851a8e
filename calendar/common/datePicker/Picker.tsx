import { ru } from "date-fns/locale/ru";
import {
  type KeyboardEvent,
  type MouseEvent,
  type ReactNode,
  type SyntheticEvent,
  useContext,
  useMemo,
  useRef,
} from "react";
import ReactDatePicker from "react-datepicker";
import { getWeekStart, now, parse, startOf } from "../../core/dates/dates.ts";
import type { HolidaysState } from "../../core/holidays/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { useLayer } from "../../kit/blocks/Popup2/useLayer.tsx";
import { FieldName } from "../../kit/blocks/Textfield/FieldName.ts";
import { fromBrowserDay, toBrowserDay } from "./browserDays.ts";
import styles from "./DatePicker.module.css";
import { getInputClass } from "./getInputClass.ts";
import type { PickerProps } from "./types.ts";
import "./calendar.css";

const ENGLISH = { locale: undefined, dateFormat: "MM/dd/yyyy" };
const languages: Partial<Record<string, { locale: typeof ru | undefined; dateFormat: string }>> = {
  ru: { locale: ru, dateFormat: "dd.MM.yyyy" },
};

export function Picker(props: PickerProps) {
  const { selected, minDate, onChange, onMonthChange, onYearChange, onKeyDown, ...rest } = props;
  const { inline, holidays, highlightDates, takesFocus, size, width, inputClassName, ...passed } =
    rest;
  const isOpen = useRef(false);
  const rowName = useContext(FieldName);
  const today = startOf(now(), "day");
  const marks = useMemo(
    () => [...(highlightDates ?? []).map(toBrowserDay), ...markDays(today, holidays)],
    [highlightDates, today, holidays],
  );
  const language = languages[Localizer.getLocale()] ?? ENGLISH;
  /** The library leads them from the field to a day, also where days hear no keys. */
  const dropArrows = (event: KeyboardEvent<HTMLElement>) => {
    const isArrow = event.key === "ArrowDown" || event.key === "ArrowUp";
    if (props.disabledKeyboardNavigation && isOpen.current && isArrow) {
      event.preventDefault();
      event.stopPropagation();
    }
  };

  const picker = (
    <ReactDatePicker
      ref={takesFocus ? takeFocus : keepFocus}
      fixedHeight
      showMonthDropdown
      showYearDropdown
      showPopperArrow={false}
      popperPlacement="bottom-start"
      customInput={<input type="text" aria-label={rowName} />}
      {...passed}
      inline={inline}
      locale={language.locale}
      calendarStartDay={toDay(getWeekStart())}
      dateFormat={language.dateFormat}
      className={getInputClass(props)}
      popperContainer={Layer}
      previousMonthAriaLabel={Localizer.get("grid", "nav_prev")}
      nextMonthAriaLabel={Localizer.get("grid", "nav_next")}
      chooseDayAriaLabelPrefix=""
      monthAriaLabelPrefix=""
      highlightDates={marks}
      selected={toDate(selected)}
      minDate={toDate(minDate) ?? undefined}
      onChange={(date: Date | null, event?: SyntheticEvent) => {
        if (!isHalfTyped(event)) {
          onChange(date && fromBrowserDay(date));
        }
      }}
      onMonthChange={(date) => onMonthChange?.(fromBrowserDay(date))}
      onYearChange={(date) => onYearChange?.(fromBrowserDay(date))}
      onCalendarOpen={() => {
        isOpen.current = true;
      }}
      onCalendarClose={() => {
        isOpen.current = false;
      }}
      onKeyDown={(event: KeyboardEvent<HTMLElement>) => {
        if (event.key === "Escape" && isOpen.current) {
          // It closes the calendar, and nothing around it.
          event.stopPropagation();
        }
        onKeyDown?.(event);
      }}
    />
  );
  return inline ? (
    picker
  ) : (
    // biome-ignore lint/a11y/noStaticElementInteractions: hears of clicks into the field
    // biome-ignore lint/a11y/useKeyWithClickEvents: the Tab key selects the text by itself
    <span
      className={width ? styles.wideWrap : styles.wrap}
      onClick={selectText}
      onKeyDownCapture={dropArrows}
    >
      {picker}
    </span>
  );
}

/**
 * When the calendar closes, the library takes the focus from the field in the next frame, and gives it
 * back by a timer: whichever came last would win.
 */
function keepFocus(picker: ReactDatePicker | null): void {
  if (picker) {
    picker.deferBlur = () => {};
  }
}

function takeFocus(picker: ReactDatePicker | null): void {
  keepFocus(picker);
  picker?.setFocus();
}

/** On its way to 2026 a year would be 1902, 1920 and 202. */
const isHalfTyped = (event: SyntheticEvent | undefined) =>
  event?.target instanceof HTMLInputElement && /(^|\D)\d{1,3}$/.test(event.target.value);

/** What is typed takes the place of the date. */
function selectText({ target }: MouseEvent): void {
  if (target instanceof HTMLInputElement) {
    target.select();
  }
}

const toDate = (time: number | null | undefined) => (time ? toBrowserDay(time) : null);

const WEEKDAYS = [0, 1, 2, 3, 4, 5, 6] as const;
const toDay = (weekday: number) => WEEKDAYS.find((day) => day === weekday);

/** Each with the class of its days. The library would take the browser's today. */
function markDays(today: number, holidays: HolidaysState): Record<string, Date[]>[] {
  const toDays = (days: HolidaysState) =>
    [...days.values()].map(({ date }) => toBrowserDay(parse(date)));
  return [
    { "react-datepicker__day--now": [toBrowserDay(today)] },
    { "react-datepicker__day--holiday": toDays(holidays.filter((day) => day.isHoliday())) },
    { "react-datepicker__day--weekday": toDays(holidays.filter((day) => day.isWeekday())) },
  ];
}

/** The library would write into the event that the key was another one, which browsers refuse. */
function pickBySpace(event: KeyboardEvent<HTMLElement>): void {
  const { key, target } = event;
  if (key === " " && target instanceof HTMLElement && target.matches(".react-datepicker__day")) {
    event.preventDefault();
    event.stopPropagation();
    target.click();
  }
}

/** The open calendar lies above the page and belongs to the popup or dialog that it stands in. */
function Layer({ children }: { children?: ReactNode }) {
  const { element, zIndex, draw } = useLayer({ visible: true });
  return draw(
    <div ref={element} className={styles.layer} style={{ zIndex }} onKeyDownCapture={pickBySpace}>
      {children}
    </div>,
  );
}
