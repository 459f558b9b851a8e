/*
 * Draws samples of checkboxes, radio boxes and segmented radio buttons that can be tried out. The
 * controls take their value from outside, so `Check`, `Radios` and `Segments` each hold it in
 * their own state and feed changes back. `Choices` lays them out by view, size and tone.
 */
import { useState } from "react";
import { Row, Section } from "../../../mail/kit/showcase/Section.tsx";
import { Checkbox, type CheckboxProps } from "../blocks/Checkbox/Checkbox.tsx";
import { RadioBox } from "../blocks/RadioGroup/RadioBox.tsx";
import { RadioButton } from "../blocks/RadioGroup/RadioButton.tsx";
import type { RadioBoxProps, RadioButtonProps } from "../blocks/RadioGroup/types.ts";

const VIEWS = ["classic", "default"] as const;
/**
 * For checkboxes and radio boxes. A checkbox row has these three and five more samples, eight in
 * all.
 */
const SIZES = ["s", "m", "n"] as const;
/**
 * The segmented control has its own, longer list: six sizes and a disabled sample give seven in
 * each view's row.
 */
const SEGMENT_SIZES = ["xs", "s", "m", "n", "l", "head"] as const;
const TONES = ["default", "grey", "dark", "red"] as const;
/**
 * Both the values and the labels of the options. The starting values "day" and "week" below must
 * be among them, or nothing would be chosen at first.
 */
const PERIODS = ["day", "week", "month"];

/**
 * `checked` is only the starting value, true if left out; a later change of the prop has no
 * effect. Props are spread after the theme and size, which they may replace, but before `checked`
 * and `onChange`, which stay with the state.
 */
function Check({ checked: first = true, ...props }: CheckboxProps) {
  const [checked, setChecked] = useState(first);
  return (
    <Checkbox
      theme="normal"
      size="s"
      {...props}
      checked={checked}
      onChange={(event) => setChecked(event.target.checked)}
    />
  );
}

/**
 * Each sample has its own state, so a choice in one row leaves the others alone. `value` and
 * `onChange` from the props are overridden.
 */
function Radios(props: RadioBoxProps) {
  const [value, setValue] = useState("day");
  return (
    <RadioBox
      theme="normal"
      size="s"
      {...props}
      value={value}
      onChange={(event) => setValue(event.target.value)}
    >
      {PERIODS.map((period) => (
        <RadioBox.Radio key={period} value={period}>
          {period}
        </RadioBox.Radio>
      ))}
    </RadioBox>
  );
}

/**
 * Starts in the middle, with "week", so the chosen segment has a neighbour on both sides.
 */
function Segments(props: RadioButtonProps) {
  const [value, setValue] = useState("week");
  return (
    <RadioButton
      theme="normal"
      size="m"
      {...props}
      value={value}
      onChange={(event) => setValue(event.target.value)}
    >
      {PERIODS.map((period) => (
        <RadioButton.Radio key={period} value={period}>
          {period}
        </RadioButton.Radio>
      ))}
    </RadioButton>
  );
}

/**
 * In the row of lines the key goes through `String`, as one of the values is the boolean false.
 * The last row leaves out `freeWidth` and sets a width of 300 pixels, to show how the segments
 * share it.
 */
export function Choices() {
  return (
    <>
      <Section title="checkbox">
        {VIEWS.map((view) => (
          <Row key={view} title={`view ${view}`}>
            {SIZES.map((size) => (
              <Check key={size} view={view} size={size} text={`Size ${size}`} />
            ))}
            <Check view={view} checked={false} text="Not checked" />
            <Check view={view} hovered checked={false} text="Hovered" />
            <Check view={view} pressed checked={false} text="Pressed" />
            <Check view={view} disabled text="Disabled" />
            <Check view={view} theme="pseudo" text="Pseudo" />
          </Row>
        ))}
        <Row title="tone">
          {TONES.map((tone) => (
            <Check key={tone} view="default" tone={tone} text={tone} />
          ))}
        </Row>
        <Row title="lines">
          {(["multi", "one", false] as const).map((lines) => (
            <div key={String(lines)} className="Showcase-Column">
              <Check lines={lines} text="Repeat the event on every working day" />
            </div>
          ))}
        </Row>
      </Section>
      <Section title="radiobox">
        {SIZES.map((size) => (
          <Row key={size} title={`size ${size}`}>
            <Radios size={size} />
          </Row>
        ))}
        <Row title="disabled">
          <Radios disabled />
        </Row>
      </Section>
      <Section title="radio-button">
        {VIEWS.map((view) => (
          <Row key={view} title={`view ${view}`}>
            {SEGMENT_SIZES.map((size) => (
              <Segments key={size} view={view} size={size} freeWidth />
            ))}
            <Segments view={view} disabled freeWidth />
          </Row>
        ))}
        <Row title="equal widths">
          <Segments view="default" attrs={{ style: { width: 300 } }} />
        </Row>
      </Section>
    </>
  );
}
