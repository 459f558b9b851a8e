/*
 * Draws the agenda's header with its title, date button and menu. A picked date is only handed up
 * through `onDateChange`; the screen above decides what becomes of it.
 */
import { useSelector } from "react-redux";
import { TouchHeader } from "../../common/touchControls/TouchHeader.tsx";
import { getScheduleShowDate, getScheduleUserInfo } from "../../core/schedule/selectors.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { DateButton } from "../DateControl.tsx";
import { sendMetric, useMainHeader } from "../useMainHeader.tsx";
import styles from "./TouchScheduleHeader.module.css";

/**
 * Counts taps on the date button, whether or not a date is picked afterwards.
 */
const countPicker = () => sendMetric("Шапка", "Дейтпикер в расписании");

/** Says whose agenda is shown. */
export function TouchScheduleHeader(props: { onDateChange(date: string): void }) {
  // `burger` can be missing, and the title then goes in without its span. `aside` is drawn next to
  // the header, not inside it.
  const { leftControl, burger, aside } = useMainHeader();
  const person = useSelector(getScheduleUserInfo);
  // With `||` an empty name falls through to the address as well, and an empty address to the
  // general title.
  const title = person?.name || person?.email || Localizer.get("common", "schedule");
  return (
    <>
      <TouchHeader
        leftControl={leftControl}
        title={burger ? <span className={styles.title}>{title}</span> : title}
        rightControl={
          <>
            <DateButton
              date={useSelector(getScheduleShowDate)}
              onDateChange={props.onDateChange}
              onClick={countPicker}
            />
            {burger}
          </>
        }
      />
      {aside}
    </>
  );
}
