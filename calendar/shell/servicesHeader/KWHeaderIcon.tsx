import { useEffect, useState } from "react";
import { cn } from "../../../mail/kit/core/cn.ts";
import { now } from "../../core/dates/dates.ts";
import { useKWHeader } from "./context.ts";
import { CALENDAR } from "./services.ts";

const cnIcon = cn("KWHeaderIcon");

/** A service's picture, which the style sheet knows by its name. */
export function KWHeaderIcon({ name }: { name: string }) {
  const { theme } = useKWHeader();
  return (
    <span className={cnIcon({ name })}>
      <span className={cnIcon("Image", { name, theme })}>
        {name === CALENDAR && <KWHeaderCalendarDay />}
      </span>
    </span>
  );
}

/** Their digits would stand too far to the right. */
const isNarrow = (day: number) => day === 10 || (day >= 12 && day <= 19);

/** Today's number, as the calendar knows it, or by the clock of the user's zone. */
function KWHeaderCalendarDay() {
  const { calendarDay, timeZone } = useKWHeader();
  const today = useToday(timeZone);
  const day = calendarDay ?? today;
  return (
    <>
      <span className={cnIcon("CalendarDay", { shiftLeft: isNarrow(day) })}>{day}</span>
      <span className={cnIcon("CalendarGradient")} />
    </>
  );
}

/** Wherever it is, midnight begins a quarter of an hour. */
const QUARTER = 15 * 60 * 1000;

function useToday(timeZone: string | undefined): number {
  const [today, setToday] = useState(() => getDayNumber(timeZone));
  useEffect(() => {
    const update = () => setToday(getDayNumber(timeZone));
    const wait = () =>
      window.setTimeout(
        () => {
          update();
          timer = wait();
        },
        QUARTER - (now() % QUARTER),
      );
    let timer = wait();
    window.addEventListener("focus", update);
    return () => {
      window.clearTimeout(timer);
      window.removeEventListener("focus", update);
    };
  }, [timeZone]);
  return today;
}

function getDayNumber(timeZone: string | undefined): number {
  const date = new Date(now());
  try {
    return Number(new Intl.DateTimeFormat("en", { day: "numeric", timeZone }).format(date));
  } catch {
    // The browser doesn't know the zone.
    return date.getDate();
  }
}
