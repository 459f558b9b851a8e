/*
 * Shows the calendar's text inputs and text areas in their views, sizes, tones and states. The
 * rows pass only what differs to Field and Area, which add the common look and keep the typed text
 * in their own state, so that a controlled input can be edited. The inputs in the pin row are used
 * directly with a fixed text, to show how three of them join.
 */
import { useState } from "react";
import { Row, Section } from "../../../mail/kit/showcase/Section.tsx";
import { Button2 } from "../blocks/Button2/Button2.tsx";
import { Icon } from "../blocks/Icon/Icon.tsx";
import { Textarea } from "../blocks/Textfield/Textarea.tsx";
import { Textinput } from "../blocks/Textfield/Textinput.tsx";
import type { DataProvider, TextareaProps, TextinputProps } from "../blocks/Textfield/types.ts";

/**
 * A key is both the React key and, for states without a placeholder, the text in the field. With a
 * placeholder the field starts empty, as the placeholder would otherwise be hidden by the text.
 */
const STATES: Record<string, TextinputProps> = {
  plain: {},
  "with a placeholder": { placeholder: "Title" },
  hovered: { hovered: true },
  focused: { focused: true },
  disabled: { disabled: true },
  "read-only": { hasClear: true, controlAttrs: { readOnly: true } },
  "with a cross": { hasClear: true },
};
const SIZES = ["xs", "s", "m", "n"] as const;
const AREA_SIZES = ["xs", "s", "m"] as const;
const TONES = ["default", "grey", "dark", "red"] as const;
/**
 * One element used in several fields; React elements are immutable descriptions, so sharing it is
 * fine.
 */
const ICON = <Icon type="filter" />;
const LINK = (
  <Button2 theme="clear" size="m" type="link" url="#textinput">
    <Icon glyph="type-check" />
  </Button2>
);

const ROOMS = ["Amsterdam", "Antwerp", "Athens", "Oslo", "Paris"];

/**
 * Matches the start of a name, regardless of case, and replies at once: "a" gives Amsterdam,
 * Antwerp and Athens, "PA" gives Paris, and an empty text gives all five.
 */
const suggestRooms: DataProvider = (_, text, reply) =>
  reply(ROOMS.filter((room) => room.toLowerCase().startsWith(text.toLowerCase())));

/**
 * The given text is only the initial one; later changes of that prop are ignored. The default
 * steps in for undefined but not for "", so an empty field can be asked for. Theme and size stand
 * before the spread and can be replaced by a caller, while text and onChange stand after it and
 * cannot.
 */
function Field({ text: first = "Team lunch", ...props }: TextinputProps) {
  const [text, setText] = useState(first);
  return (
    <div className="Showcase-Column">
      <Textinput theme="normal" size="m" {...props} text={text} onChange={setText} />
    </div>
  );
}

/**
 * Works as Field does, with the same order of props, and adds two rows as a default height.
 */
function Area({ text: first = "Bring the plans, and a pen.", ...props }: TextareaProps) {
  const [text, setText] = useState(first);
  return (
    <div className="Showcase-Column">
      <Textarea theme="normal" size="m" rows={2} {...props} text={text} onChange={setText} />
    </div>
  );
}

export function Fields() {
  return (
    <>
      <Section title="textinput">
        {(["classic", "default"] as const).map((view) => (
          <Row key={view} title={`view ${view}`}>
            {Object.entries(STATES).map(([state, props]) => (
              <Field key={state} text={props.placeholder ? "" : state} view={view} {...props} />
            ))}
          </Row>
        ))}
        <Row title="size">
          {SIZES.map((size) => (
            <Field key={size} size={size} hasClear />
          ))}
          {SIZES.map((size) => (
            <Field key={size} size={size} view="default" hasClear />
          ))}
        </Row>
        <Row title="tone">
          {TONES.map((tone) => (
            <Field key={tone} view="default" tone={tone} />
          ))}
        </Row>
        <Row title="icons, buttons, theme websearch">
          <Field icon={ICON} />
          <Field iconRight={ICON} hasClear />
          <Field iconLeft={ICON} iconRight={LINK} />
          <Field theme="websearch" />
        </Row>
        <Row title="suggest">
          <Field text="" placeholder="Room" suggest dataprovider={suggestRooms} />
        </Row>
        <Row title="pin">
          <div className="Showcase-Pins">
            <Textinput theme="normal" size="m" pin="round-clear" text="1 January" />
            <Textinput theme="normal" size="m" pin="brick-brick" text="10:00" />
            <Textinput theme="normal" size="m" pin="clear-round" text="11:00" />
          </div>
        </Row>
      </Section>
      <Section title="textarea">
        <Row title="size, states">
          {AREA_SIZES.map((size) => (
            <Area key={size} size={size} hasClear />
          ))}
          <Area focused />
          <Area disabled />
          <Area text="" placeholder="Description" />
        </Row>
      </Section>
    </>
  );
}
