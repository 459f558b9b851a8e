import { useSelector } from "react-redux";
import { DAY } from "../../../core/dates/dates.ts";
import { getFormInitialValuesSelector } from "../../../core/eventForm/selectors.ts";
import type { CalendarState } from "../../../core/store/state.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { useTouchForm } from "../touchForm.ts";
import styles from "./views.module.css";

/** Says that the event is over. */
export function TouchEventPast() {
  const initial = useSelector(getFormInitialValuesSelector(useTouchForm().form));
  const isPast = useSelector(({ datetime: { time } }: CalendarState) =>
    // A whole day is held by a time on its last day.
    Boolean(initial && time !== null && time >= initial.end + (initial.isAllDay ? DAY : 0)),
  );
  return isPast && <p className={styles.past}>{Localizer.get("event", "pastEvent")}</p>;
}
