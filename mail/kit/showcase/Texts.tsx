/*
 * Shows the text component by typography, weight, colour, overflow and alignment. The lists below
 * drive the rows: each entry becomes one sample, which in the first three kinds prints its own
 * name. The overflow and align rows set the same long sentence in columns instead, so that only
 * the tested property differs within a row.
 */
import type { ReactNode } from "react";
import { compose, composeU } from "../core/modifiers.tsx";
import * as kit from "../Text/index.ts";
import type { TextColor, TextProps, Typography, Weight } from "../Text/Text.tsx";
import { Row, Section } from "./Section.tsx";

/**
 * Everything the module exports at run time, apart from the two names taken out here, goes into
 * composeU on the next line. An added wrapper is therefore picked up by itself, but an added
 * export of another kind must be taken out here as well.
 */
const { cnText: _, Text: KitText, ...wrappers } = kit;
const Text = compose(composeU(...Object.values(wrappers)))(KitText);

/**
 * A row is titled by its first entry without the last part: "display-xl" gives "display", and
 * "body-long-xl" gives "body-long", as the pattern is tied to the end. So each list must keep to
 * one family.
 */
const SCALES: Typography[][] = [
  ["display-xl", "display-l", "display-m", "display-s"],
  ["headline-xl", "headline-l", "headline-m", "headline-s", "headline-xs"],
  ["subheader-xl", "subheader-l", "subheader-m", "subheader-s"],
  ["body-long-xl", "body-long-l", "body-long-m", "body-long-s"],
  ["body-short-xl", "body-short-l", "body-short-m", "body-short-s"],
  ["control-xxl", "control-xl", "control-l", "control-m", "control-s", "control-xs", "control-xxs"],
  ["caption-xl", "caption-l", "caption-m"],
  ["overline-l", "overline-m", "overline-s"],
];
const WEIGHTS: Weight[] = ["light", "regular", "medium", "bold"];
const COLORS: TextColor[] = [
  "brand",
  "promo",
  "secondary",
  "ghost",
  "success",
  "warning",
  "alert",
  "disable",
  "control-primary",
  "control-secondary",
  "control-passive",
  "control-ghost",
  "control-disable",
  "control-link",
  "control-error",
  "link",
  "link-external",
  "link-minor",
  "link-hover",
];
/**
 * Kept apart from the other colours because these are drawn together inside the Showcase-Inverse
 * element. Each name is followed by a space there, so that neighbours do not run together.
 */
const INVERSE: TextColor[] = ["inverse", "control-faint"];
/**
 * The JSON text of an entry is its React key, so no two may be equal; maxLines tells the two
 * "ellipsis" entries apart.
 */
const CUTS: TextProps[] = [
  { overflow: "ellipsis" },
  { overflow: "ellipsis", maxLines: 2 },
  { overflow: "fade" },
  { overflow: "fade", maxLines: 3 },
  { overflow: "fade-horizontal", maxLines: 3 },
];
const LONG =
  "The harbour wakes before the town does. Boats come in with the first light, and by the time the bakery opens the nets are already hung out to dry along the wall.";

const Sample = ({ children }: { children: ReactNode }) => (
  <div className="Showcase-Column">{children}</div>
);

export function Texts() {
  return (
    <Section title="Text">
      {SCALES.map((scale) => (
        <Row key={scale[0]} title={`typography ${scale[0]?.replace(/-[a-z]+$/, "")}`}>
          {scale.map((typography) => (
            <Text key={typography} typography={typography}>
              {typography}
            </Text>
          ))}
        </Row>
      ))}
      <Row title="weight">
        {WEIGHTS.map((weight) => (
          <Text key={weight} typography="body-long-l" weight={weight}>
            {weight}
          </Text>
        ))}
      </Row>
      <Row title="color">
        {COLORS.map((color) => (
          <Text key={color} typography="body-short-m" color={color}>
            {color}
          </Text>
        ))}
        <span className="Showcase-Inverse">
          {INVERSE.map((color) => (
            <Text key={color} typography="body-short-m" color={color}>
              {`${color} `}
            </Text>
          ))}
        </span>
      </Row>
      <Row title="overflow">
        {CUTS.map((cut) => (
          <Sample key={JSON.stringify(cut)}>
            <Text as="div" typography="body-long-m" {...cut}>
              {LONG}
            </Text>
          </Sample>
        ))}
      </Row>
      <Row title="align">
        {(["start", "center", "end", "justify"] as const).map((align) => (
          <Sample key={align}>
            <Text as="div" typography="body-long-s" align={align}>
              {LONG}
            </Text>
          </Sample>
        ))}
      </Row>
    </Section>
  );
}
