/*
 * Renders the settings that belong to the draft's kind of repetition, one component for each of
 * the four kinds. They hold no state: what is checked is worked out from the draft and the event's
 * start on each render, and a tap reports a changed copy of that kind's part. The interval select
 * is common to all four and reads and writes the number through interval.ts. Days and dates in the
 * texts come from the event's start, not from the draft.
 */
import { range, upperFirst, xor } from "es-toolkit";
import { TouchMenu } from "../../../common/touchControls/TouchMenu.tsx";
import { add, format, startOf } from "../../../core/dates/dates.ts";
import { getWeekdayName } from "../../../core/eventForm/repetitionFormValues.ts";
import {
  EVERY_N_DAY,
  EVERY_NTH_DAY,
  EVERY_NTH_WEEK_DAY,
  EVERY_WORK_DAY,
  type RepetitionFormValues,
} from "../../../core/repetition/repetitionTypes.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { getMonthlyChoices } from "../../../event/repetition/monthlyChoices.ts";
import { TouchEventFormField } from "../../../event/rows/TouchEventFormField.tsx";
import type { LayerInputs } from "../modalStack.ts";
import { TouchSelect } from "../NativeSelect.tsx";
import { getInterval, setInterval } from "./interval.ts";
import styles from "./repetition.module.css";

export interface KindSettingsProps {
  /**
   * The event's start. It decides the weekday, the day of the month and the date that the monthly
   * and yearly texts name.
   */
  start: number;
  draft: RepetitionFormValues;
  inputs: LayerInputs;
  /**
   * Takes the changed parts of the draft. A nested part such as weekly has to be passed whole, as
   * the parent merges only the top level.
   */
  onChange: (changes: Partial<RepetitionFormValues>) => void;
}

/** What the kind of a rule leaves open. */
export function KindSettings(props: KindSettingsProps) {
  switch (props.draft.type) {
    case "daily":
      return <DailySettings {...props} />;
    case "weekly":
      return <WeeklySettings {...props} />;
    case "monthly":
      return <MonthlySettings {...props} />;
    case "yearly":
      return <YearlySettings {...props} />;
  }
}

/**
 * From 1 to 99, since range leaves out its end.
 */
const INTERVALS = range(1, 100);

/**
 * A select gives its value as text, hence Number. setInterval is given the whole draft and returns
 * the changes to report.
 */
const Interval = ({ draft, inputs, onChange }: KindSettingsProps) => (
  <TouchSelect
    {...inputs}
    className={styles.interval}
    value={getInterval(draft)}
    onChange={(each) => onChange(setInterval(draft, Number(each)))}
  >
    {INTERVALS.map((each) => (
      <option key={each} value={each}>
        {each}
      </option>
    ))}
  </TouchSelect>
);

function DailySettings(props: KindSettingsProps) {
  const { draft, onChange } = props;
  // The interval stands inside the first choice, as part of its sentence. If the menu reports no
  // value, the rule falls back to every so many days, so one of the two stays chosen.
  return (
    <TouchMenu
      className={styles.menu}
      value={draft.daily.every}
      onChange={(every = EVERY_N_DAY) => onChange({ daily: { ...draft.daily, every } })}
    >
      <TouchMenu.Item value={EVERY_N_DAY}>
        <span className={styles.text}>
          {Localizer.get("event", "dailyRepetitionEveryDay_part1")}
          <Interval {...props} />
          {Localizer.get("event", "dailyRepetitionEveryDay_part2")}
        </span>
      </TouchMenu.Item>
      <TouchMenu.Item value={EVERY_WORK_DAY} withBorder={false}>
        {Localizer.get("event", "dailyRepetitionEveryWorkingDay")}
      </TouchMenu.Item>
    </TouchMenu>
  );
}

function WeeklySettings(props: KindSettingsProps) {
  const { start, draft, onChange } = props;
  const { weekly } = draft;
  // Splitting an empty text gives one empty name, which the filter drops, so that no day is
  // chosen. A tap then adds or removes a name through xor: "a,b" with b tapped becomes "a", and
  // with c tapped "a,b,c". Removing the last name leaves an empty text again.
  const chosen = weekly.weeklyDays.split(",").filter(Boolean);
  // Only the weekdays matter here, so the week of the event serves to list seven days in a row
  // from the first day of the week.
  const firstDay = startOf(start, "week");
  return (
    <>
      <div className={styles.line}>
        {Localizer.get("event", "weeklyRepetitionEveryWeek_part1")}
        <Interval {...props} />
        {Localizer.get("event", "weeklyRepetitionEveryWeek_part2")}
      </div>
      <TouchEventFormField editingTheme title={Localizer.get("event", "repetition_weekDays")}>
        <TouchMenu
          className={styles.menu}
          onChange={(name: string | undefined) =>
            name &&
            // In the order of the taps.
            onChange({ weekly: { ...weekly, weeklyDays: xor(chosen, [name]).join(",") } })
          }
        >
          {range(7).map((index) => {
            const day = add(firstDay, index, "day");
            // The name is what the rule stores and compares; the label below is formatted
            // separately from the same day.
            const name = getWeekdayName(day);
            return (
              <TouchMenu.Item
                key={name}
                value={name}
                checked={chosen.includes(name)}
                withBorder={index < 6}
              >
                {upperFirst(format(day, "dddd"))}
              </TouchMenu.Item>
            );
          })}
        </TouchMenu>
      </TouchEventFormField>
    </>
  );
}

/**
 * A value for the menu only. The rule stores this choice as the monthlyLastweek flag, together
 * with EVERY_NTH_WEEK_DAY.
 */
const LAST_WEEK = "lastWeek";

function MonthlySettings(props: KindSettingsProps) {
  const { start, draft, onChange } = props;
  const { monthly } = draft;
  const { day, week, weekday, isFifth, mayBeLast } = getMonthlyChoices(start);
  // Where it can't be chosen, it tells nothing apart.
  const isLast = mayBeLast && monthly.monthlyLastweek;
  // The last week goes before the other two. With EVERY_NTH_WEEK_DAY and the flag set, only the
  // third row is checked. If the start moves to a day that can't be in the last week, that row
  // disappears and the second one is checked, though the flag is still in the draft.
  const choices = [
    {
      value: EVERY_NTH_DAY,
      checked: !isLast && monthly.every === EVERY_NTH_DAY,
      text: Localizer.get("event", "monthlyRepetitionEveryNthDay_short_part1", { day }),
    },
    {
      value: EVERY_NTH_WEEK_DAY,
      checked: !isLast && monthly.every === EVERY_NTH_WEEK_DAY,
      text: Localizer.get("event", `monthlyRepetitionEveryNthWeekDay_part1_${weekday}`, {
        day: week,
        overflowStandardMonth: isFifth,
      }),
    },
    ...(mayBeLast
      ? [
          {
            value: LAST_WEEK,
            checked: isLast,
            text: Localizer.get("event", `monthlyRepetitionLastWeek_${weekday}`),
          },
        ]
      : []),
  ];
  // Each choice writes both fields, so tapping one of the first two rows also clears the flag of
  // the last week.
  return (
    <>
      <TouchMenu
        className={styles.menu}
        onChange={(value: string | undefined) =>
          onChange({
            monthly: {
              ...monthly,
              every: value === EVERY_NTH_DAY ? EVERY_NTH_DAY : EVERY_NTH_WEEK_DAY,
              monthlyLastweek: value === LAST_WEEK,
            },
          })
        }
      >
        {choices.map(({ text, ...item }) => (
          <TouchMenu.Item key={item.value} {...item}>
            {text}
          </TouchMenu.Item>
        ))}
      </TouchMenu>
      <div className={styles.line}>
        {Localizer.get("event", "monthlyRepetitionEveryNthDay_short_part2")}
        <Interval {...props} />
        {Localizer.get("event", "monthlyRepetitionEveryNthDay_short_part3", {
          count: getInterval(draft),
        })}
      </div>
    </>
  );
}

/**
 * Only the interval can be set; the day and month in the text are those of the event's start.
 */
const YearlySettings = (props: KindSettingsProps) => (
  <div className={styles.line}>
    {Localizer.get("event", "yearlyRepetitionEveryYear_part1", {
      date: format(props.start, Localizer.get("dateFormats", "D_MMMM")),
    })}
    <Interval {...props} />
    {Localizer.get("event", "yearlyRepetitionEveryYear_part2")}
  </div>
);
