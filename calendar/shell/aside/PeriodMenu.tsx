/*
 * Shows the month or year of a day as a button that opens a menu of others. The menu lists steps
 * counted from that day, and a pick gives the parent a whole day, not a month or year number.
 * Closing goes through the focus: picking and Escape move it back to the button, and the menu's
 * blur then closes it.
 */
import { type KeyboardEvent, useLayoutEffect, useRef, useState } from "react";
import { classNames } from "../../../mail/shared/classNames.ts";
import { add, format, getFields } from "../../core/dates/dates.ts";

/**
 * Counted from 0, as getFields(day).month has to be for the steps to fit.
 */
const MONTHS = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11];
/** Seen from the shown one. */
const YEARS = [5, 4, 3, 2, 1, 0, -1, -2, -3, -4, -5];

interface Props {
  unit: "month" | "year";
  /** It stays the same day in other months and years, where they have it. */
  day: number;
  onPick(day: number): void;
}

const formatUnit = (day: number, unit: Props["unit"]) =>
  format(day, unit === "month" ? "MMMM" : "YYYY");

/** The shown month or year; a click opens the others over it, until the focus leaves them. */
export function PeriodMenu({ unit, day, onPick }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const button = useRef<HTMLButtonElement>(null);
  // Doesn't set isOpen itself: the focus leaves the menu, and onBlur does the rest.
  const leave = () => button.current?.focus();
  return (
    <div className={`react-datepicker__${unit}-dropdown-container`}>
      <button
        ref={button}
        type="button"
        aria-haspopup="menu"
        aria-expanded={isOpen}
        className={`react-datepicker__${unit}-read-view`}
        onClick={() => setIsOpen(true)}
      >
        <span className={`react-datepicker__${unit}-read-view--selected-${unit}`}>
          {formatUnit(day, unit)}
        </span>
      </button>
      {isOpen && (
        <Periods
          unit={unit}
          day={day}
          onPick={(picked) => {
            onPick(picked);
            leave();
          }}
          onEscape={leave}
          onBlur={() => setIsOpen(false)}
        />
      )}
    </div>
  );
}

interface PeriodsProps extends Props {
  onEscape(): void;
  onBlur(): void;
}

function Periods({ unit, day, onPick, onEscape, onBlur }: PeriodsProps) {
  // How many years the list has been moved. It begins at 0 at each opening, because the closed
  // menu is unmounted. Past five either way, the shown year is no longer in the list and no option
  // is checked.
  const [shift, setShift] = useState(0);
  // Distances from the day, not months or years themselves. For a day in March, month 2, they run
  // from -2 to 9; for years with a shift of 1, from 6 down to -4.
  const steps =
    unit === "month"
      ? MONTHS.map((month) => month - getFields(day).month)
      : YEARS.map((year) => year + shift);

  const menu = useRef<HTMLDivElement>(null);
  // Runs once, on opening. The focus has to come into the menu, or neither its keys nor the blur
  // that closes it would work.
  useLayoutEffect(() => {
    const shown = menu.current?.querySelector<HTMLElement>("[aria-checked='true']");
    if (menu.current && shown) {
      // Puts the top of the shown option at half the menu's height: an offset of 200 in a menu 100
      // high scrolls to 150.
      menu.current.scrollTop = shown.offsetTop - menu.current.clientHeight / 2;
      shown.focus();
    }
  }, []);
  const onKeyDown = (event: KeyboardEvent<HTMLElement>) => {
    // Searched by role, so the arrows that move the years are passed over.
    const items = [...event.currentTarget.querySelectorAll<HTMLElement>("[role='menuitemradio']")];
    const focused = items.findIndex((item) => item.matches(":focus"));
    // Both ends wrap. Up from the first gives -1, which at() reads as the last; down from the last
    // of 12 gives 12 % 12, the first. Keys not listed here give undefined.
    const next = { ArrowUp: focused - 1, ArrowDown: (focused + 1) % items.length }[event.key];
    if (next !== undefined) {
      event.preventDefault();
      items.at(next)?.focus();
    } else if (event.key === "Escape") {
      onEscape();
    }
  };
  // For the pointer only: hidden from assistive technology and out of the Tab order. A click moves
  // the list by one year and leaves the menu open, with nothing picked.
  const drawMore = (name: string, step: number) => (
    <button
      type="button"
      tabIndex={-1}
      aria-hidden="true"
      className={`react-datepicker__navigation react-datepicker__navigation--years react-datepicker__navigation--years-${name}`}
      onClick={() => setShift(shift + step)}
    />
  );

  return (
    <div
      ref={menu}
      role="menu"
      tabIndex={-1}
      className={`react-datepicker__${unit}-dropdown`}
      onKeyDown={onKeyDown}
      onBlur={({ currentTarget, relatedTarget }) => {
        // Focus that passes from one option to another also fires this, and must not close the
        // menu. When it goes to no element, relatedTarget is null, contains(null) is false and the
        // menu closes.
        if (!currentTarget.contains(relatedTarget)) {
          onBlur();
        }
      }}
    >
      {unit === "year" && drawMore("upcoming", 1)}
      {steps.map((step) => {
        // Counted from the day itself, so the parent gets a day in the chosen month or year and
        // not its start.
        const period = add(day, step, unit);
        return (
          <button
            key={step}
            type="button"
            role="menuitemradio"
            aria-checked={step === 0}
            tabIndex={-1}
            className={classNames(
              `react-datepicker__${unit}-option`,
              step === 0 && `react-datepicker__${unit}-option--selected_${unit}`,
            )}
            onClick={() => onPick(period)}
          >
            {formatUnit(period, unit)}
          </button>
        );
      })}
      {unit === "year" && drawMore("previous", -1)}
    </div>
  );
}
