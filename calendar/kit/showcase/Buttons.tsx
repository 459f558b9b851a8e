/*
 * Draws samples of buttons, links, icons and spinners in rows, so that their looks can be compared
 * side by side. The lists at the top hold the values of the modifiers, and `Buttons` maps over
 * them; a value is also the key of its sample and often its label. Only `Weeks` keeps state, the
 * other samples are fixed by their props.
 */
import { type ReactNode, useState } from "react";
import { Row, Section } from "../../../mail/kit/showcase/Section.tsx";
import { Button2, type Button2Props } from "../blocks/Button2/Button2.tsx";
import { Icon } from "../blocks/Icon/Icon.tsx";
import { Link, type LinkProps } from "../blocks/Link/Link.tsx";
import { Spin2 } from "../blocks/Spin2/Spin2.tsx";
import { drawings } from "../icons/drawings.tsx";

/**
 * Runs through three views and five states, which makes eight rows of seven buttons. A new theme
 * adds a button to each of these rows.
 */
const THEMES = ["normal", "action", "raised", "clear", "link", "pseudo", "websearch"] as const;
/**
 * Used three times: with a text, with the icon as a child and with the icon as a prop, since the
 * last two are different ways to pass it.
 */
const SIZES = ["ns", "xs", "s", "m", "n", "l", "head"] as const;
/**
 * Serves the buttons, where it goes together with the view "default", and the spinners.
 */
const TONES = ["default", "grey", "dark", "red"] as const;
/**
 * Drawn in three rows: with an address, hovered and disabled. The titles of these rows come from a
 * second array by index, so both arrays must keep the same order. The theme "pseudo" also switches
 * on the `pseudo` prop.
 */
const LINK_THEMES = ["normal", "black", "ghost", "outer", "strong", "pseudo"] as const;
/**
 * Shown without a glyph, so that the picture of the type itself is seen.
 */
const TYPES = ["arrow", "close", "cross", "cross-websearch", "filter"] as const;
const ACTIONS = ["filter", "settings", "tableau"] as const;
/**
 * Applied to icons of the type "arrow" only.
 */
const DIRECTIONS = ["bottom", "left", "top", "right"] as const;
const SPIN_SIZES = ["xxs", "xs", "s", "m", "l"] as const;
/**
 * Each entry switches on one state, and its name is both key and title of the row. The entry is
 * spread before the theme, size and text, so it cannot override them.
 */
const STATES: Record<string, Button2Props> = {
  hovered: { hovered: true },
  pressed: { pressed: true },
  checked: { checked: true },
  progress: { progress: true },
  disabled: { disabled: true },
};
/**
 * "classic" is empty because that look is what a button has when no view is passed.
 */
const VIEWS: Record<string, Button2Props> = {
  classic: {},
  "default, tone default": { view: "default", tone: "default" },
  "default, tone grey": { view: "default", tone: "grey" },
};

/**
 * One element serves many buttons: React elements are not changed by drawing, so they can be
 * shared.
 */
const tick = <Icon glyph="type-check" />;

/**
 * Three buttons that look and act like one switch. It returns an array, so each button needs a
 * key, and `Buttons` wraps them in a span to make them one item of the row.
 */
function Weeks() {
  // An index into the names below; 0 starts with "Day" checked.
  const [chosen, setChosen] = useState(0);
  // Matched to the names by index: "Week", at 1, gets "brick-clear". A fourth name would get no
  // pin until one is added here.
  const pins = ["round-clear", "brick-clear", "brick-round"];
  return ["Day", "Week", "Month"].map((name, index) => (
    <Button2
      key={name}
      theme="normal"
      size="m"
      pin={pins[index]}
      checked={index === chosen}
      onClick={() => setChosen(index)}
    >
      {name}
    </Button2>
  ));
}

/**
 * Gives the samples of `width` a box to relate to: a short label with "max", and with "auto" a
 * label that is longer than the column.
 */
const Column = ({ children }: { children: ReactNode }) => (
  <div className="Showcase-Column">{children}</div>
);

/**
 * The row of glyphs is built from the keys of `drawings`, so a new drawing shows up by itself. The
 * two of size "xs" are written out by hand, and a further entry in `smallDrawings` needs its own
 * line there.
 */
export function Buttons() {
  return (
    <>
      <Section title="button2">
        {Object.entries(VIEWS).map(([view, props]) => (
          <Row key={view} title={`view ${view}`}>
            {THEMES.map((theme) => (
              <Button2 key={theme} {...props} theme={theme} size="m" text={theme} />
            ))}
          </Row>
        ))}
        <Row title="tone">
          {TONES.map((tone) => (
            <Button2 key={tone} theme="normal" view="default" tone={tone} size="n" text={tone} />
          ))}
        </Row>
        {Object.entries(STATES).map(([state, props]) => (
          <Row key={state} title={state}>
            {THEMES.map((theme) => (
              <Button2 key={theme} {...props} theme={theme} size="m" text={theme} />
            ))}
          </Row>
        ))}
        <Row title="size">
          {SIZES.map((size) => (
            <Button2 key={size} theme="normal" size={size} text={`Size ${size}`} />
          ))}
        </Row>
        <Row title="icons">
          {SIZES.map((size) => (
            <Button2 key={size} theme="normal" size={size}>
              {tick}
            </Button2>
          ))}
          {SIZES.map((size) => (
            <Button2 key={size} theme="normal" size={size} icon={tick} />
          ))}
          <Button2 theme="normal" size="m" text="Left" iconLeft={{ mods: { type: "close" } }} />
          <Button2
            theme="normal"
            size="m"
            text="Right"
            iconRight={{ mods: { type: "arrow", direction: "bottom" } }}
          />
        </Row>
        <Row title="pin, type check, type link, width">
          <span>
            <Weeks />
          </span>
          <Button2 theme="raised" size="m" pin="circle-circle" text="circle-circle" />
          <Button2 theme="normal" view="default" size="m" pin="circle-circle" text="Round" />
          <Button2 theme="normal" size="m" type="check" text="Check" />
          <Button2 theme="link" size="m" type="link" url="#button2" text="Link" />
          <Column>
            <Button2 theme="normal" size="m" width="max" text="Short" />
          </Column>
          <Column>
            <Button2 theme="normal" size="m" width="auto" text="A label longer than its column" />
          </Column>
        </Row>
      </Section>
      <Section title="link">
        {[{ url: "#link" }, { hovered: true }, { disabled: true }].map(
          (props: LinkProps, index) => (
            <Row key={Object.keys(props)[0]} title={["theme", "hovered", "disabled"][index] ?? ""}>
              {LINK_THEMES.map((theme) => (
                <Link key={theme} {...props} theme={theme} pseudo={theme === "pseudo"}>
                  A link, {theme}
                </Link>
              ))}
              <Link {...props} theme="normal" text="With an icon" iconLeft={tick} />
            </Row>
          ),
        )}
      </Section>
      <Section title="icon">
        <Row title="glyph">
          {Object.keys(drawings).map((glyph) => (
            <Icon
              key={glyph}
              glyph={glyph}
              size="s"
              style={{ width: 32 }}
              attrs={{ title: glyph }}
            />
          ))}
          <Icon glyph="type-arrow" size="xs" style={{ width: 32 }} />
          <Icon glyph="type-cross" size="xs" style={{ width: 32 }} />
        </Row>
        <Row title="type, action, direction">
          {TYPES.map((type) => (
            <Icon key={type} type={type} style={{ width: 32 }} />
          ))}
          {ACTIONS.map((action) => (
            <Icon key={action} action={action} style={{ width: 32 }} />
          ))}
          {DIRECTIONS.map((direction) => (
            <Icon key={direction} type="arrow" direction={direction} style={{ width: 22 }} />
          ))}
        </Row>
      </Section>
      <Section title="spin2">
        <Row title="size, tone">
          {SPIN_SIZES.map((size) => (
            <Spin2 key={size} size={size} progress />
          ))}
          {TONES.map((tone) => (
            <Spin2 key={tone} size="m" tone={tone} progress />
          ))}
        </Row>
      </Section>
    </>
  );
}
