/*
 * Shows the button in its variants, one titled row for each aspect: view, state, size, icon, pin,
 * width, link and theme. A single `Button` is composed with the modifiers that the rows need, and
 * the lists below are mapped to samples, with the value mostly serving as key and label too. Only
 * the row of pinned buttons has state; the others are fixed.
 */
import { useState } from "react";
import type { ButtonProps, IconProvider } from "../Button/index.ts";
import * as kit from "../Button/index.ts";
import { compose, composeU } from "../core/modifiers.tsx";
import { Row, Section } from "./Section.tsx";

/**
 * Modifiers for different values of one prop are grouped in a `composeU`, while baseline and the
 * two types stand alone. A value added to a list below needs its modifier here as well.
 */
const Button = compose(
  composeU(
    kit.withViewAction,
    kit.withViewClear,
    kit.withViewDefault,
    kit.withViewLink,
    kit.withViewPseudo,
    kit.withViewRaised,
  ),
  composeU(
    kit.withThemeAction,
    kit.withThemeClear,
    kit.withThemeLink,
    kit.withThemeNormal,
    kit.withThemePseudo,
    kit.withThemeRaised,
    kit.withThemeWebSearch,
  ),
  composeU(kit.withSizeL, kit.withSizeM, kit.withSizeS),
  composeU(
    kit.withPinBrickBrick,
    kit.withPinBrickCircle,
    kit.withPinBrickClear,
    kit.withPinBrickRound,
    kit.withPinCircleBrick,
    kit.withPinCircleCircle,
    kit.withPinCircleClear,
    kit.withPinClearBrick,
    kit.withPinClearCircle,
    kit.withPinClearClear,
    kit.withPinClearRound,
    kit.withPinRoundBrick,
    kit.withPinRoundClear,
  ),
  composeU(kit.withWidthAuto, kit.withWidthMax),
  kit.withBaseline,
  kit.withTypeSubmit,
  kit.withTypeLink,
)(kit.Button);

/**
 * Drawn once in the plain row and once for each entry of `STATES`, so a new view adds four
 * buttons. `as const` keeps the exact strings as types instead of plain `string`.
 */
const VIEWS = ["default", "action", "raised", "pseudo", "clear", "link"] as const;
/**
 * These match the theme modifiers above one to one; the value for `withThemeWebSearch` is written
 * in lower case as one word.
 */
const THEMES = ["normal", "action", "raised", "pseudo", "clear", "link", "websearch"] as const;
/**
 * Several rows map this list more than once. The equal keys do not clash, since React compares
 * keys only within one array.
 */
const SIZES = ["s", "m", "l"] as const;
/**
 * One entry for each pin modifier above, thirteen in all. Not every pair of ends exists: there is
 * no "round-round" or "circle-round", for example.
 */
const PINS = [
  "brick-brick",
  "brick-circle",
  "brick-clear",
  "brick-round",
  "circle-brick",
  "circle-circle",
  "circle-clear",
  "clear-brick",
  "clear-circle",
  "clear-clear",
  "clear-round",
  "round-brick",
  "round-clear",
];
/**
 * The key becomes the title of a row, and the props are spread over one button of each view. A new
 * entry is enough for a new row.
 */
const STATES: Record<string, ButtonProps> = {
  checked: { checked: true },
  progress: { progress: true },
  disabled: { disabled: true },
};

/**
 * The button calls this with the class that the icon must carry. The star is about 20 units wide
 * in a view box of 40 that starts at -8, so it fills half the width with room around it. It takes
 * the text colour through `currentColor` and is hidden from screen readers, which is why the
 * samples with nothing but an icon have an `aria-label`.
 */
const Star: IconProvider = (className) => (
  <svg className={className} viewBox="-8 -8 40 40" aria-hidden="true">
    <path
      d="M12 2l3 7 7 .6-5.300 4.700 1.600 7.200L12 17.700l-6.300 3.800 1.600-7.200L2 9.600 9 9z"
      fill="currentColor"
    />
  </svg>
);

export function Buttons() {
  // The index of the chosen button in the "pinned together" row. It starts with "Day" at 0, and a
  // click on "Week" sets 1, which checks that button and unchecks the other. Pins and labels there
  // are paired by index, so both arrays must keep the same order and length.
  const [checked, setChecked] = useState(0);
  return (
    <Section title="Button">
      <Row title="view">
        {VIEWS.map((view) => (
          <Button key={view} view={view} size="m">
            {view}
          </Button>
        ))}
      </Row>
      {Object.entries(STATES).map(([state, props]) => (
        <Row key={state} title={state}>
          {VIEWS.map((view) => (
            <Button key={view} {...props} view={view} size="m">
              {view}
            </Button>
          ))}
        </Row>
      ))}
      <Row title="size">
        {SIZES.map((size) => (
          <Button key={size} view="default" size={size}>
            Size {size}
          </Button>
        ))}
        {SIZES.map((size) => (
          <Button key={size} view="action" size={size}>
            Size {size}
          </Button>
        ))}
      </Row>
      <Row title="icon, iconLeft, iconRight">
        {SIZES.map((size) => (
          <Button key={size} view="default" size={size} icon={Star} aria-label="Star" />
        ))}
        {SIZES.map((size) => (
          <Button key={size} view="default" size={size} iconLeft={Star}>
            Star
          </Button>
        ))}
        {SIZES.map((size) => (
          <Button key={size} view="default" size={size} iconRight={Star}>
            Star
          </Button>
        ))}
      </Row>
      <Row title="pin">
        {PINS.map((pin) => (
          <Button key={pin} view="pseudo" size="m" pin={pin}>
            {pin}
          </Button>
        ))}
      </Row>
      <Row title="pinned together">
        <span>
          {["round-clear", "brick-clear", "brick-circle"].map((pin, index) => (
            <Button
              key={pin}
              view="pseudo"
              size="m"
              pin={pin}
              checked={index === checked}
              onClick={() => setChecked(index)}
            >
              {["Day", "Week", "Month"][index]}
            </Button>
          ))}
        </span>
      </Row>
      <Row title="width auto, max; baseline">
        {(["auto", "max"] as const).map((width) => (
          <div key={width} className="Showcase-Column">
            <Button view="default" size="m" width={width}>
              A label that is too long for its container
            </Button>
          </div>
        ))}
        <div className="Showcase-Column">
          <Button view="default" size="m" width="max">
            Short
          </Button>
        </div>
        <div>
          {"A text beside "}
          <Button view="default" size="m" width="auto" baseline>
            a button
          </Button>
        </div>
      </Row>
      <Row title="type link">
        <Button view="link" size="m" type="link" url="#Button">
          Link
        </Button>
        <Button view="action" size="m" type="link" url="#Button">
          Link
        </Button>
        <Button view="link" size="m" type="link" url="#Button" disabled>
          Disabled link
        </Button>
      </Row>
      <Row title="theme">
        <div className="Showcase-Light Showcase-Samples">
          {THEMES.map((theme) => (
            <Button key={theme} theme={theme} size="m">
              {theme}
            </Button>
          ))}
        </div>
      </Row>
    </Section>
  );
}
