/*
 * Shows tooltips in two ways. In the size rows one visible flag, held by Tooltips, drives every
 * sample, so the button opens them all at once. In the last row TooltipStateful gets a trigger and
 * no visible prop, and nothing here tracks whether it is open.
 */
import { useRef, useState } from "react";
import { Button, withSizeM, withSizeS, withViewDefault } from "../Button/index.ts";
import { compose, composeU } from "../core/modifiers.tsx";
import type { TooltipProps } from "../Tooltip/index.ts";
import * as kit from "../Tooltip/index.ts";
import { Row, Section } from "./Section.tsx";

const withLook = compose(
  kit.withViewDefault,
  composeU(kit.withSizeL, kit.withSizeM, kit.withSizeS),
);
const Tooltip = withLook(kit.Tooltip);
const Anchor = compose(withViewDefault, composeU(withSizeS, withSizeM))(Button);

/**
 * The undefined entry is the tooltip without a state; its label and React key fall back to "none".
 */
const STATES = [undefined, "success", "warning", "alert"] as const;
const SIZES = ["s", "m", "l"] as const;
const TRIGGERS = ["hover", "focus", "click"] as const;

/**
 * The anchor is the element around both label and tooltip. What is written after the spread, such
 * as direction and view, overrides the caller's props.
 */
function Sample(props: TooltipProps) {
  const anchor = useRef<HTMLDivElement>(null);
  return (
    <div ref={anchor} className="Showcase-Anchor">
      {props.state ?? "none"}
      <Tooltip {...props} anchor={anchor} view="default" direction="top" hasTail>
        A tooltip
      </Tooltip>
    </div>
  );
}

export function Tooltips() {
  // Shared by 3 sizes × 4 states = 12 tooltips: when any one of them calls onClose, all of them
  // close.
  const [visible, setVisible] = useState(false);
  return (
    <Section title="Tooltip">
      <Row title="visible">
        <Anchor view="default" size="m" checked={visible} onClick={() => setVisible(!visible)}>
          Show all
        </Anchor>
      </Row>
      {SIZES.map((size) => (
        <Row key={size} title={`size ${size}, state`}>
          {STATES.map((state) => (
            <Sample
              key={state ?? "none"}
              size={size}
              state={state}
              visible={visible}
              onClose={() => setVisible(false)}
            />
          ))}
        </Row>
      ))}
      <Row title="TooltipStateful: trigger">
        {TRIGGERS.map((trigger) => (
          <kit.TooltipStateful
            key={trigger}
            trigger={trigger}
            content={`Opened by ${trigger}`}
            className="Tooltip_size_s Tooltip_view_default"
            state="warning"
            hasTail
          >
            <Anchor view="default" size="s">
              {trigger}
            </Anchor>
          </kit.TooltipStateful>
        ))}
      </Row>
    </Section>
  );
}
