/*
 * Ties the controls of the settings form to its fields by name. A component calls useField, shows
 * input.value and hands what was picked to input.onChange, with no copy of its own in between. The
 * types derive from SettingsFormValues which names a control accepts, so a switch can't be bound
 * to a field of text. InlineTime and InlineDate may read a second field as a bound, but they write
 * only their own.
 */
import type { ReactNode } from "react";
import { CheckboxField } from "../../common/controls/CheckboxField.tsx";
import { LinkSelect } from "../../common/controls/LinkSelect.tsx";
import { DatePicker } from "../../common/datePicker/DatePicker.tsx";
import { SidebarsFormCheckbox, SidebarsFormField } from "../../common/panel/layout.tsx";
import { format, parse, toDateText } from "../../core/dates/dates.ts";
import { useField } from "../../core/forms/Field.tsx";
import { Localizer } from "../../core/texts/Localizer.ts";
import { HALF_HOURS } from "../../event/controls/timeText.ts";
import { Link, VornSelect } from "../../kit/wrappers/index.ts";
import type { SettingsField, SettingsFormValues } from "./settingsValues.ts";

/** Names of the fields that hold such values. */
type FieldOf<Value> = {
  /**
   * A name that fits maps to itself and the others to never, which vanishes from the union once
   * the type is indexed. The check goes one way: a plain boolean fits boolean | null, but string |
   * null wouldn't fit string.
   */
  [Name in SettingsField]: SettingsFormValues[Name] extends Value ? Name : never;
}[SettingsField];

type Flag = FieldOf<boolean | null>;

/** The text that a switch is labelled with bears its name. */
export type LabelledFlag = Extract<
  Flag,
  | "showWeekNumber"
  | "showWeekends"
  | "showTodosInGrid"
  | "showAvailabilityToAnyone"
  | "letParticipantsEdit"
  | "isSpaceshipActivated"
  | "showShortForm"
  | "parlocam_addLinkEnabled"
  | "parlocam_allowExternal"
  | "autoAcceptEventInvitations"
  | "remindUndecided"
>;

interface SwitchProps {
  name: LabelledFlag;
  qa: string;
  disabled?: boolean;
}

/**
 * The name is also the key of the label in "settings", so a name added to LabelledFlag needs a
 * text under that key.
 */
export function Switch({ name, qa, disabled }: SwitchProps) {
  const { input } = useField<boolean | null>(name);
  return (
    <SidebarsFormCheckbox className={qa}>
      <CheckboxField input={input} disabled={disabled} text={Localizer.get("settings", name)} />
    </SidebarsFormCheckbox>
  );
}

/** A switch within a sentence, which labels it. */
export function InlineSwitch({ name, children }: { name: Flag; children?: ReactNode }) {
  const { input } = useField<boolean | null>(name);
  return <CheckboxField input={input}>{children}</CheckboxField>;
}

interface Option {
  value: string | number;
  text: string;
}

interface ChoiceProps {
  name: FieldOf<string | number | null>;
  title: string;
  qa: string;
  options: readonly Option[];
  onChange?: () => void;
}

export function Choice({ name, title, qa, options, onChange }: ChoiceProps) {
  const { input } = useField<string | number | null>(name);
  return (
    <SidebarsFormField className={qa} title={title}>
      <VornSelect
        width="max"
        val={input.value ?? undefined}
        onChange={(value) => {
          // Runs before the field is written and gets no value, so the callback can't tell from
          // its arguments what was picked.
          onChange?.();
          // Numbers stay numbers, so 0 arrives as 0 and still equals the initial value under !==.
          // Null and undefined become an empty text.
          input.onChange(typeof value === "number" ? value : String(value ?? ""));
        }}
      >
        {options.map(({ value, text }) => (
          <VornSelect.Item key={value} val={value} cls={`${qa}-Item`}>
            {text}
          </VornSelect.Item>
        ))}
      </VornSelect>
    </SidebarsFormField>
  );
}

type TimeField = FieldOf<string | null>;

/** Two times that bound each other can't be the same. */
export function InlineTime({ name, other }: { name: TimeField; other?: TimeField }) {
  const { input } = useField<string | null>(name);
  // A hook can't be skipped, so without "other" the field is read as its own bound; Boolean(other)
  // then keeps the chosen time from being disabled.
  const { input: bound } = useField<string | null>(other ?? name);
  return (
    <LinkSelect val={input.value ?? ""} onChange={(time) => input.onChange(String(time))}>
      {HALF_HOURS.map((time) => (
        <LinkSelect.Item key={time} val={time} disabled={Boolean(other) && time === bound.value}>
          {time}
        </LinkSelect.Item>
      ))}
    </LinkSelect>
  );
}

export function InlineDate({ name, earliest }: { name: TimeField; earliest?: TimeField }) {
  const { input } = useField<string | null>(name);
  // The own field stands in here too when there is no bound, and minDate is null then.
  const { input: bound } = useField<string | null>(earliest ?? name);
  const date = parse(input.value);
  return (
    <DatePicker
      selected={date}
      minDate={earliest ? parse(bound.value) : null}
      onChange={(day) => day !== null && input.onChange(toDateText(day))}
      customInput={<Link>{format(date, Localizer.get("dateFormats", "D_MMMM"))}</Link>}
    />
  );
}
