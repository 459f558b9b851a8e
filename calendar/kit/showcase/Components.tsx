/*
 * Shows the calendar's composed blocks, from icons to message boxes, as titled sections with rows
 * of samples. The constants at the top hold the names that the rows map over, and the icon and
 * message box variants are composed once beside them. Components itself keeps no state: the
 * samples that follow a user's choice are Dialog and VideoChoice, and each instance holds its own
 * value, so one sample changes without touching its neighbours.
 */
import { useState } from "react";
import { compose } from "../../../mail/kit/core/modifiers.tsx";
import { Icon as PlainIcon } from "../../../mail/kit/Icon/Icon.tsx";
import { Row, Section } from "../../../mail/kit/showcase/Section.tsx";
import { Badge } from "../components/Badge.tsx";
import { Button } from "../components/Button.ts";
import { Icon } from "../components/Icon/Icon.ts";
import * as moreGlyphs from "../components/Icon/moreGlyphs.tsx";
import { Link } from "../components/Link/index.ts";
import * as messageBox from "../components/MessageBox/index.ts";
import { Modal } from "../components/Modal/index.ts";
import { RadioButton } from "../components/RadioButton/index.ts";

/**
 * Each name serves as glyph, title and React key in its row, so a name must not occur twice in the
 * list.
 */
const GLYPHS = [
  "carets-v",
  "type-arrow",
  "type-check",
  "type-close",
  "type-cross",
  "type-cross-websearch",
  "type-filter",
  "type-indeterminate",
  "type-tick",
  "x-sign",
];
/**
 * MoreIcon draws these, since their glyphs come from the modifiers composed into it below. Here
 * too a name is the key of its picture and has to be unique.
 */
const MORE_GLYPHS = [
  "clock",
  "copy",
  "copyWithArrow",
  "cross",
  "eye",
  "eyeCrossed",
  "gear",
  "moon",
  "pause",
  "play",
  "plus",
  "repeat",
  "stop",
  "sun",
  "arrow-short-back",
  "arrow-short-forward",
  "question",
];
const TYPES = ["arrow", "close", "cross", "cross-websearch", "filter"];
/**
 * The const assertion keeps the literal names in the type, so that each theme can be checked
 * against those Link accepts; a plain array would widen them to string. Only "pseudo" also turns
 * on the link's pseudo flag.
 */
const THEMES = ["normal", "black", "ghost", "outer", "pseudo", "strong"] as const;
const BOX = { width: 24, height: 24 };

/**
 * The secondary view is taken out here, and all other exports of the module go to compose in the
 * next statement. Whatever the module exports besides is therefore applied to the icon as well, so
 * it has to be a modifier.
 */
const { withViewSecondary, ...glyphs } = moreGlyphs;
const MoreIcon = compose(...Object.values(glyphs))(PlainIcon);
/**
 * Wraps MoreIcon and not the plain icon, so it knows the same glyphs; the row of more glyphs shows
 * "question" both ways.
 */
const SecondaryIcon = withViewSecondary(MoreIcon);
/**
 * Composed at module level because a component type created during a render would be new each
 * time, and React would then mount the box afresh. The bare messageBox.MessageBox is still used
 * for the plain samples.
 */
const MessageBox = compose(messageBox.withSizeL, messageBox.withViewPromo)(messageBox.MessageBox);

/**
 * Visibility lives here, and the modal only asks for a change through onClose. That callback and
 * the Close button share one function, while Stay has no handler and so leaves the dialog open.
 */
function Dialog() {
  const [visible, setVisible] = useState(false);
  const close = () => setVisible(false);
  return (
    <>
      <Button view="default" size="m" onClick={() => setVisible(true)}>
        Open
      </Button>
      <Modal theme="normal" visible={visible} onClose={close}>
        <div className="Showcase-Dialog">
          <p>The page behind neither scrolls nor takes the focus.</p>
          <div className="Showcase-Samples">
            <Button view="action" size="m" onClick={close}>
              Close
            </Button>
            <Button view="default" size="m">
              Stay
            </Button>
          </div>
        </div>
      </Modal>
    </>
  );
}

/**
 * Keeps the choice by the value of the option, starting with "zoom", which must match one of the
 * options to be shown as chosen. The three sizes are three instances, so choosing in one leaves
 * the others alone.
 */
function VideoChoice({ size }: { size: "s" | "m" | "l" }) {
  const [value, setValue] = useState("zoom");
  return (
    <RadioButton
      view="default"
      size={size}
      value={value}
      onChange={(event) => setValue(event.target.value)}
      options={[
        { value: "none", children: "No" },
        { value: "parlocam", children: "Parlocam" },
        { value: "zoom", children: "Zoom" },
      ]}
    />
  );
}

/** The blocks over those of the mail kit. */
export function Components() {
  // The samples include sparse cases as well as usual ones: a Badge appears around a text, with
  // content and a colour, with content alone, and with neither content nor children.
  return (
    <>
      <Section title="Icon: all pictures">
        <Row title="glyph">
          {GLYPHS.map((glyph) => (
            <Icon key={glyph} glyph={glyph} size="s" title={glyph} style={BOX} />
          ))}
        </Row>
        <Row title="more glyphs">
          {MORE_GLYPHS.map((glyph) => (
            <MoreIcon key={glyph} glyph={glyph} title={glyph} style={BOX} />
          ))}
          <SecondaryIcon glyph="question" view="secondary" style={BOX} />
        </Row>
        <Row title="type">
          {TYPES.map((type) => (
            <Icon key={type} type={type} title={type} style={BOX} />
          ))}
        </Row>
        <Row title="direction">
          {["bottom", "left", "top", "right"].map((direction) => (
            <Icon key={direction} glyph="type-arrow" direction={direction} style={BOX} />
          ))}
        </Row>
      </Section>
      <Section title="Link">
        <Row title="theme">
          {THEMES.map((theme) => (
            <Link key={theme} theme={theme} pseudo={theme === "pseudo"} href="#Link">
              {theme}
            </Link>
          ))}
          <Link theme="normal" disabled href="#Link">
            disabled
          </Link>
        </Row>
      </Section>
      <Section title="RadioButton">
        <Row title="size">
          {(["s", "m", "l"] as const).map((size) => (
            <VideoChoice key={size} size={size} />
          ))}
        </Row>
      </Section>
      <Section title="Badge">
        <Row title="content">
          <Badge>Around a text</Badge>
          <Badge content="3" color="#2b9a48">
            With a number
          </Badge>
          <Badge content="12" />
          <Badge />
        </Row>
      </Section>
      <Section title="Modal">
        <Row title="theme normal">
          <Dialog />
        </Row>
      </Section>
      <Section title="MessageBox">
        <Row title="promo">
          <MessageBox
            view="promo"
            size="l"
            layout="functional"
            onClose={() => {}}
            corner={
              <messageBox.Corner side="top-left" width={55}>
                <Badge content="New" />
              </messageBox.Corner>
            }
            actions={
              <>
                <Button view="default" size="m">
                  Later
                </Button>
                <Button view="action" size="m">
                  Try it
                </Button>
              </>
            }
          >
            Plan a meeting without looking for a room: the calendar finds one that is free for
            everybody.
          </MessageBox>
        </Row>
        <Row title="plain, with a tail">
          <messageBox.MessageBox hasTail>Saved</messageBox.MessageBox>
          <messageBox.MessageBox hasTail tailType="wide" layout="tooltip">
            Tooltip
          </messageBox.MessageBox>
        </Row>
      </Section>
    </>
  );
}
