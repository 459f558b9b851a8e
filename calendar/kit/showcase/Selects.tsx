/*
 * Shows the calendar's select in its views, sizes and widths, with one or several values chosen.
 * Single and Multiple wrap it with state, because the select takes its value from outside and
 * reports changes. Both fall back on the same coloured items built at the top from COLORS.
 */
import { useState } from "react";
import { Row, Section } from "../../../mail/kit/showcase/Section.tsx";
import { VornIcon, VornSelect, type VornSelectProps } from "../wrappers/index.ts";

/**
 * The keys become the values of the items and, capitalised, their labels; their order here is the
 * order in the list.
 */
const COLORS = { work: "#4887e1", family: "#1a7a36", sport: "#c9302c" };
/**
 * The label is put together from two parts, "W" and "ork" for "work". The optional call is there
 * for the type, as an index into a string may yield undefined.
 */
const ITEMS = Object.entries(COLORS).map(([val, color]) => (
  <VornSelect.Item
    key={val}
    val={val}
    icon={
      <VornIcon style={{ width: 16 }}>
        <svg width="16" height="16" aria-hidden="true">
          <circle cx="8" cy="8" r="6" style={{ fill: color }} />
        </svg>
      </VornIcon>
    }
  >
    {val[0]?.toUpperCase()}
    {val.slice(1)}
  </VornSelect.Item>
));

/**
 * The given val is only the initial choice, and one that matches no item, such as "gone", shows a
 * select with nothing chosen. Type, val and onChange follow the spread, so a caller can't replace
 * them.
 */
function Single({ val: first = "work", ...props }: VornSelectProps) {
  const [val, setVal] = useState(first);
  return (
    <VornSelect {...props} type="radio" val={val} onChange={(next: string) => setVal(next)}>
      {props.children ?? ITEMS}
    </VornSelect>
  );
}

/**
 * Holds an array, as type "check" reports all chosen values together.
 */
function Multiple(props: Omit<VornSelectProps, "type" | "onChange">) {
  const [val, setVal] = useState(["work", "sport"]);
  return (
    <VornSelect {...props} type="check" val={val} onChange={(next: string[]) => setVal(next)}>
      {ITEMS}
    </VornSelect>
  );
}

/**
 * The values are numbers and the texts are unpadded: 9 gives "9:00". Zero is a real choice here,
 * and the default in Single leaves it alone, since it replaces only undefined.
 */
const HOURS = Array.from({ length: 24 }, (_, hour) => ({ val: hour, text: `${hour}:00` }));

/** With the keyboard: arrows open and move, Enter and Space choose, letters find. */
export function Selects() {
  return (
    <Section title="select2">
      {(["classic", "default"] as const).map((view) => (
        <Row key={view} title={`view ${view}: sizes, disabled`}>
          {(["xs", "s", "m", "n"] as const).map((size) => (
            <Single key={size} view={view} size={size} />
          ))}
          <Single view={view} disabled />
        </Row>
      ))}
      <Row title="several; nothing chosen; a long list; like a link">
        <Multiple />
        <Single val="gone" />
        <Single val={0} items={HOURS} />
        <Single theme="link" button={{ type: "link", iconRight: undefined }} />
      </Row>
      <Row title="width max, fixed">
        <div className="Showcase-Column">
          <Single width="max" />
        </div>
        <Single width="fixed" text="vary" />
      </Row>
    </Section>
  );
}
