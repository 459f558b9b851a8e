/*
 * Shows the text field by size, view, theme, pin and baseline. Most fields are controlled: Sample
 * or HintSample holds the text, passes it down as value and stores what onChange reports. The pin
 * and baseline rows use the composed Textinput directly with defaultValue, so no state here
 * follows what is typed there.
 */
import { useState } from "react";
import { compose, composeU } from "../core/modifiers.tsx";
import { Icon } from "../Icon/Icon.tsx";
import * as kit from "../Textinput/index.ts";
import { Row, Section } from "./Section.tsx";

const Textinput = compose(
  kit.withHasClear,
  kit.withBaseline,
  composeU(kit.withSizeM, kit.withSizeS),
  composeU(kit.withThemeNormal, kit.withThemeWebsearch),
  kit.withViewDefault,
  kit.withViewMaterial,
  composeU(
    kit.withPinBrickBrick,
    kit.withPinBrickClear,
    kit.withPinBrickRound,
    kit.withPinClearBrick,
    kit.withPinClearClear,
    kit.withPinClearRound,
    kit.withPinRoundBrick,
    kit.withPinRoundClear,
    kit.withPinRoundRound,
  ),
)(kit.Textinput);

const SIZES = ["s", "m"] as const;
/**
 * Each inner list is drawn in one container, in the order given. The first pin of a list is also
 * the container's React key, so no two lists may begin with the same one. Together the lists name
 * each of the nine pins composed above once: 3 + 4 + 1 + 1.
 */
const PINS = [
  ["round-clear", "brick-clear", "brick-round"],
  ["round-brick", "clear-clear", "brick-brick", "clear-round"],
  ["round-round"],
  ["clear-brick"],
];
/**
 * One element serves all samples that show an icon, on the left or the right. As in any data URL,
 * the "#" of the stroke colour has to be encoded, or the drawing would end there.
 */
const LENS = (
  <Icon
    url={`data:image/svg+xml,${encodeURIComponent(
      '<svg xmlns="http://www.w3.org/2000/svg" width="20" height="20" fill="none" stroke="#808794" stroke-width="1.8" stroke-linecap="round"><circle cx="9" cy="9" r="5.500"/><path d="M13.500 13.500L17 17"/></svg>',
    )}`}
  />
);

/**
 * The default makes the value a string from the first render, so samples with only a placeholder
 * or a label start controlled and empty as well.
 */
function Sample({ value: first = "", ...props }: kit.TextinputProps) {
  // Only the starting text comes from the props; a later change of the value prop would not reach
  // the field. The props are spread first, so the value and onChange set here win over any that
  // are passed in.
  const [value, setValue] = useState(first);
  return (
    <div className="Showcase-Column">
      <Textinput {...props} value={value} onChange={({ target }) => setValue(target.value)} />
    </div>
  );
}

function HintSample(props: kit.TextinputProps) {
  const [value, setValue] = useState("two words");
  // Worked out anew on each render, so hint and error cannot disagree. "two words" contains a
  // space and gives the hint with state "error"; "twowords" gives an empty hint and no state. A
  // space at the end counts too.
  const hint = /\s/.test(value) ? "One word, please" : "";
  return (
    <div className="Showcase-Column">
      <Textinput
        {...props}
        value={value}
        hint={hint}
        state={hint ? "error" : undefined}
        onChange={({ target }) => setValue(target.value)}
      />
    </div>
  );
}

export function Textinputs() {
  return (
    <Section title="Textinput">
      {SIZES.map((size) => (
        <Row key={size} title={`size ${size}: hasClear, iconLeft, iconRight, error, disabled`}>
          <Sample view="default" size={size} placeholder="Name" />
          <Sample view="default" size={size} value="Text" hasClear />
          <Sample view="default" size={size} value="Text" hasClear iconLeft={LENS} />
          <Sample view="default" size={size} value="Text" hasClear iconRight={LENS} />
          <Sample view="default" size={size} value="Text" state="error" />
          <Sample view="default" size={size} value="Text" hasClear disabled />
        </Row>
      ))}
      <Row title="hint">
        <HintSample view="default" size="m" hasClear />
        <HintSample view="material" size="m" label="Label" />
      </Row>
      {SIZES.map((size) => (
        <Row key={size} title={`view material, size ${size}: variant outlined, error, disabled`}>
          <Sample view="material" size={size} label="Subject" />
          <Sample view="material" size={size} label="Subject" value="Text" hasClear />
          <Sample view="material" size={size} label="Subject" variant="outlined" />
          <Sample
            view="material"
            size={size}
            label="Subject"
            value="Text"
            variant="outlined"
            hasClear
          />
          <Sample view="material" size={size} label="Subject" value="Text" state="error" />
          <Sample view="material" size={size} label="Subject" value="Text" disabled />
        </Row>
      ))}
      <Row title="pin">
        {PINS.map((pins) => (
          <div key={pins[0]} className="Showcase-Pins">
            {pins.map((pin) => (
              <Textinput key={pin} view="default" size="m" pin={pin} defaultValue={pin} />
            ))}
          </div>
        ))}
      </Row>
      <Row title="baseline">
        <div>
          {"The report covers "}
          <span className="Showcase-Blank">
            <Textinput view="default" size="s" baseline defaultValue="12" hint="Up to 30" />
          </span>
          {" days."}
        </div>
      </Row>
      <Row title="theme normal, websearch">
        <div className="Showcase-Light Showcase-Samples">
          <Sample theme="normal" size="s" value="Text" hasClear />
          <Sample theme="normal" size="m" value="Text" hasClear />
          <Sample theme="normal" size="m" placeholder="Name" state="error" />
          <Sample theme="normal" size="m" value="Text" hasClear disabled />
          <Sample theme="websearch" size="m" value="Text" hasClear />
        </div>
      </Row>
    </Section>
  );
}
