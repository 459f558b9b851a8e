/*
 * Draws the inputs that belong to the chosen kind of repetition. The values come from the
 * repetition prop, and each edit is dispatched to the form's field of the same path, so no state
 * is kept here. What follows from the event's start, such as the day of the month, is only shown
 * in the words; the user changes intervals, alternatives and weekdays.
 */
import { upperFirst } from "es-toolkit";
import type { ReactNode } from "react";
import { useDispatch } from "react-redux";
import { CheckboxField } from "../../common/controls/CheckboxField.tsx";
import { add, format, startOf } from "../../core/dates/dates.ts";
import { getWeekdayName } from "../../core/eventForm/repetitionFormValues.ts";
import { change } from "../../core/forms/actions.ts";
import {
  EVERY_N_DAY,
  EVERY_NTH_DAY,
  EVERY_NTH_WEEK_DAY,
  EVERY_WORK_DAY,
  type RepetitionFormValues,
} from "../../core/repetition/repetitionTypes.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { RadioBox } from "../../kit/blocks/RadioGroup/RadioBox.tsx";
import { CountInput } from "../controls/CountInput.tsx";
import { CheckboxGroup } from "./CheckboxGroup.tsx";
import { getMonthlyChoices } from "./monthlyChoices.ts";
import styles from "./RepetitionInputs.module.css";

/**
 * The start is that of the event: the monthly and yearly words and the row of weekdays are worked
 * out from it.
 */
export interface RepetitionInputsProps {
  form: string;
  start: number;
  repetition: RepetitionFormValues;
}

/** What the kind of the rule leaves open. */
export function RepetitionInputs({ form, start, repetition }: RepetitionInputsProps) {
  const dispatch = useDispatch();
  const { type, daily, weekly, monthly, yearly } = repetition;
  // Takes the field first and the value later, so its result fits any onChange. With
  // set("daily.each") and then 3, the form's repetition.daily.each becomes 3.
  const set = (field: string) => (value: unknown) =>
    dispatch(change(form, `repetition.${field}`, value));

  switch (type) {
    // Choosing a line writes only daily.every. The number in daily.each stays, and is there again
    // when the user comes back to that line.
    case "daily":
      return (
        <Lines value={daily.every} onChange={set("daily.every")}>
          {{
            [EVERY_N_DAY]: (
              <>
                {Localizer.get("event", "dailyRepetitionEveryDay_part1")}
                <CountInput value={daily.each} onChange={set("daily.each")} />
                {Localizer.get("event", "dailyRepetitionEveryDay_part2")}
              </>
            ),
            [EVERY_WORK_DAY]: Localizer.get("event", "dailyRepetitionEveryWorkingDay"),
          }}
        </Lines>
      );
    // No alternatives here: the interval and the weekdays hold together, so both are open at once.
    case "weekly":
      return (
        <>
          <div className={styles.line}>
            {Localizer.get("event", "weeklyRepetitionEveryWeek_part1")}
            <CountInput value={weekly.each} onChange={set("weekly.each")} />
            {Localizer.get("event", "weeklyRepetitionEveryWeek_part2")}
          </div>
          <WeekDays start={start} value={weekly.weeklyDays} onChange={set("weekly.weeklyDays")} />
        </>
      );
    // Each of the two lines has an interval of its own, eachDay and eachWeekDay, so a number typed
    // in one doesn't show up in the other.
    case "monthly": {
      // Worked out anew from the start at each render. When the start moves, the words follow
      // without a dispatch from here.
      const { day, week, weekday, isFifth, mayBeLast } = getMonthlyChoices(start);
      return (
        <>
          <Lines value={monthly.every} onChange={set("monthly.every")}>
            {{
              [EVERY_NTH_DAY]: (
                <>
                  {Localizer.get("event", "monthlyRepetitionEveryNthDay_part1", { day })}
                  <CountInput value={monthly.eachDay} onChange={set("monthly.eachDay")} />
                  {Localizer.get("event", "monthlyRepetitionEveryNthDay_part2")}
                </>
              ),
              [EVERY_NTH_WEEK_DAY]: (
                <>
                  {Localizer.get("event", `monthlyRepetitionEveryNthWeekDay_part1_${weekday}`, {
                    day: week,
                    overflowStandardMonth: isFifth,
                  })}
                  <CountInput value={monthly.eachWeekDay} onChange={set("monthly.eachWeekDay")} />
                  {Localizer.get("event", "monthlyRepetitionEveryNthWeekDay_part2")}
                </>
              ),
            }}
          </Lines>
          {mayBeLast && (
            <div className={styles.last}>
              <CheckboxField
                input={{ value: monthly.monthlyLastweek, onChange: set("monthly.monthlyLastweek") }}
                text={Localizer.get("event", "lastWeekOfMonth")}
              />
            </div>
          )}
        </>
      );
    }
    // Only the interval can be edited. The date is the event's own, written as day and month.
    case "yearly": {
      const date = format(start, Localizer.get("dateFormats", "D_MMMM"));
      return (
        <div className={styles.line}>
          {Localizer.get("event", "yearlyRepetitionEveryYear_part1", { date })}
          <CountInput value={yearly.each} onChange={set("yearly.each")} />
          {Localizer.get("event", "yearlyRepetitionEveryYear_part2")}
        </div>
      );
    }
  }
}

/**
 * The keys of children are the possible values, so value has to be one of them for a line to be
 * marked.
 */
interface LinesProps {
  value: string;
  /**
   * Called only when another line than the current one is pressed, so clicks within the chosen
   * line dispatch nothing.
   */
  onChange: (value: string) => void;
  /** By their values. */
  children: Record<string, ReactNode>;
}

/** One of several lines; who fills in a number of a line means that one. */
const Lines = ({ value, onChange, children }: LinesProps) => (
  <RadioBox theme="normal" size="s" value={value} cls={styles.lines}>
    {Object.entries(children).map(([each, line]) => (
      <RadioBox.Radio key={each} value={each} onClick={() => each !== value && onChange(each)}>
        <span className={styles.line}>{line}</span>
      </RadioBox.Radio>
    ))}
  </RadioBox>
);

interface WeekDaysProps {
  /**
   * Serves only to find a week whose days can be named; which week it is makes no difference to
   * the choices.
   */
  start: number;
  /** English names, joined by commas. */
  value: string;
  /**
   * Gets an empty string once the last day is unticked. Editor's close looks for that and turns
   * repetition off.
   */
  onChange: (value: string) => void;
}

function WeekDays({ start, value, onChange }: WeekDaysProps) {
  // The row begins where startOf puts the beginning of the week, not at the event's own weekday.
  const monday = startOf(start, "week");
  // Indexes 0 to 6 give seven days in a row, so each weekday occurs once and its name can serve as
  // the value.
  const days = Array.from({ length: 7 }, (_, index) => add(monday, index, "day"));
  // Splitting an empty string gives one empty name, which the filter drops, so no day is ticked.
  // Names are joined in the order CheckboxGroup gives: with the first and third day ticked,
  // ticking the second puts it last. Whoever reads the string can't count on the order of the
  // week.
  return (
    <div className={styles.days}>
      <CheckboxGroup
        value={value.split(",").filter(Boolean)}
        onChange={(names) => onChange(names.join(","))}
        itemClassName={styles.day}
        items={days.map((day) => ({
          val: getWeekdayName(day),
          text: upperFirst(format(day, "ddd").slice(0, 2)),
        }))}
      />
    </div>
  );
}
