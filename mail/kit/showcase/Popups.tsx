/*
 * Shows popups that open from a button, one for each direction and one for each look. Every Sample
 * holds its own visible flag, so several can be open independently. The button toggles the flag,
 * and the popup's onClose only ever clears it.
 */
import { useRef, useState } from "react";
import { Button, withSizeS, withViewDefault } from "../Button/index.ts";
import { compose, composeU } from "../core/modifiers.tsx";
import * as kit from "../Popup/index.ts";
import type { PopupProps } from "../types.ts";
import { Row, Section } from "./Section.tsx";

const Popup = compose(
  kit.withViewDefault,
  composeU(kit.withThemeClear, kit.withThemeNormal),
  kit.withNonvisual,
  kit.withTargetAnchor,
)(kit.Popup);
const Opener = compose(withViewDefault, withSizeS)(Button);

const LOOKS: PopupProps[] = [
  { view: "default" },
  { theme: "normal" },
  { theme: "clear" },
  { view: "default", nonvisual: true },
];

/**
 * The title is split off as the button's label; left in the props it would reach Popup too, whose
 * props include the HTML attribute of that name.
 */
function Sample({ title, ...props }: PopupProps & { title: string }) {
  const [visible, setVisible] = useState(false);
  // Shared by both parts: the button fills it through innerRef, and the popup reads its place from
  // it.
  const anchor = useRef<HTMLElement>(null);
  return (
    <>
      <Opener
        view="default"
        size="s"
        innerRef={anchor}
        checked={visible}
        onClick={() => setVisible(!visible)}
      >
        {title}
      </Opener>
      <Popup
        {...props}
        target="anchor"
        anchor={anchor}
        visible={visible}
        onClose={() => setVisible(false)}
      >
        <div className="Showcase-Popup">Escape or a press outside closes this popup.</div>
      </Popup>
    </>
  );
}

/**
 * A look's title is made from its entries: { view: "default", nonvisual: true } joins to
 * "view,default nonvisual,true", and with the commas replaced it reads "view default nonvisual
 * true".
 */
export function Popups() {
  return (
    <Section title="Popup">
      <Row title="direction">
        {kit.directions.map((direction) => (
          <Sample key={direction} title={direction} view="default" direction={direction} hasTail />
        ))}
      </Row>
      <Row title="view, theme, nonvisual">
        {LOOKS.map((look) => (
          <Sample
            key={JSON.stringify(look)}
            title={Object.entries(look).join(" ").replace(/,/g, " ")}
            direction="bottom"
            hasTail
            {...look}
          />
        ))}
      </Row>
    </Section>
  );
}
