/*
 * Shows the calendar's popups by direction, by tone and in special positions. Each Sample pairs a
 * button with a popup anchored to it and keeps its own visibility, so several can be tried
 * independently. Options such as direction, tail or hiding pass straight through to the popup.
 */
import { useRef, useState } from "react";
import { Row, Section } from "../../../mail/kit/showcase/Section.tsx";
import { AVAILABLE_DIRECTIONS } from "../blocks/placement/directions.ts";
import { VornButton, VornPopup, type VornPopupProps } from "../wrappers/index.ts";

/**
 * The button toggles the popup, and an outside click reported by the popup only ever closes it.
 * The caller's props are spread last and so win over the anchor, the closing behaviour and the
 * visibility set here.
 */
function Sample({ title, children, ...props }: VornPopupProps & { title: string }) {
  const [visible, setVisible] = useState(false);
  // The button fills this ref when it mounts; the popup gets the ref itself, not the element,
  // which is still null during the first render.
  const anchor = useRef<HTMLElement>(null);
  return (
    <>
      <VornButton
        innerRef={anchor}
        size="s"
        checked={visible}
        text={title}
        onClick={() => setVisible(!visible)}
      />
      <VornPopup
        anchor={anchor}
        autoclosable
        visible={visible}
        onOutsideClick={() => setVisible(false)}
        {...props}
      >
        <div className="Showcase-Popup">
          Escape or a click outside closes this popup.
          {children}
        </div>
      </VornPopup>
    </>
  );
}

/** In a list that scrolls, in one that is fixed, at a point. */
export function Popups() {
  // One Sample can be the child of another: the inner button and popup then stand inside the
  // content of the outer popup, which shows how nested popups behave.
  return (
    <Section title="popup2">
      <Row title="directions, with a tail">
        {AVAILABLE_DIRECTIONS.map((direction) => (
          <Sample key={direction} title={direction} directions={[direction]} hasTail />
        ))}
      </Row>
      <Row title="view default, tones">
        {(["default", "dark", "grey", "red"] as const).map((tone) => (
          <Sample key={tone} title={tone} view="default" tone={tone} hasTail />
        ))}
      </Row>
      <Row title="hidden with an anchor that is scrolled away; not hidden; at a point; one in another">
        <div className="Showcase-Scroller">
          <div className="Showcase-Scrolled">
            <Sample title="hiding" directions={["right-center"]} hasTail />
            <Sample title="staying" directions={["right-center"]} hasTail hiding={false} />
          </div>
        </div>
        <Sample title="at a point" target="position" position={{ left: 40, top: 40 }} />
        <Sample title="outer" directions={["bottom-left"]}>
          <Sample title="inner" directions={["bottom-left"]} />
        </Sample>
      </Row>
    </Section>
  );
}
