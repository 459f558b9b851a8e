/*
 * Shows the controls for phones: native fields, tumblers, headers, a menu and three kinds of
 * overlay. One answer is shared by the native select and by the menus in the page and in the
 * overlays, so a choice made in one shows in the others. Another state names the open overlay.
 */
import { type ReactNode, useState } from "react";
import { Row, Section } from "../../../mail/kit/showcase/Section.tsx";
import { toDateText } from "../../core/dates/dates.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { VornButton } from "../../kit/wrappers/index.ts";
import { TouchConfirm } from "../touchControls/TouchConfirm.tsx";
import { TouchHeader } from "../touchControls/TouchHeader.tsx";
import { TouchMenu } from "../touchControls/TouchMenu.tsx";
import { TouchModal } from "../touchControls/TouchModal.tsx";
import { TouchModalFullscreen } from "../touchControls/TouchModalFullscreen.tsx";
import { TouchNativeControl } from "../touchControls/TouchNativeControl.tsx";
import { TouchTumbler } from "../touchControls/TouchTumbler.tsx";

/**
 * The type takes only names from SvgIcon's own table, so a misspelt glyph fails to compile.
 */
const Glyph = ({ glyph }: { glyph: keyof typeof SvgIcon.GLYPHS }) => (
  <SvgIcon glyph={glyph} width={20} height={20} />
);

/**
 * A frame 360 pixels wide, or less on a narrow page. Its outline is a shadow, which takes up no
 * room, so the content keeps the full width.
 */
const Phone = ({ children }: { children: ReactNode }) => (
  <div style={{ width: 360, maxWidth: "100%", boxShadow: "0 0 0 1px var(--look-hairline)" }}>
    {children}
  </div>
);

/**
 * Each text is value, caption and key at once, so no two may be equal. The options of the native
 * select carry no value of their own; the browser then gives their text, which is what the menu
 * stores, too.
 */
const ANSWERS = ["Every day", "Every week", "Every month"];

export function Touch() {
  // The tumbler "Off" shows the opposite and turns its value round before storing it: switched on,
  // it stores false here, and "On" goes off.
  const [isOn, setOn] = useState(true);
  // The function runs for the first draw only. The date is kept as text because a native date
  // field takes and gives text.
  const [date, setDate] = useState(() => toDateText(Date.now()));
  // Index 1 is the second answer, "Every week".
  const [answer, setAnswer] = useState<string | undefined>(ANSWERS[1]);
  // One value in place of three flags: two overlays can't be open together.
  const [open, setOpen] = useState<"sheet" | "question" | "screen" | null>(null);
  // Leaves the answer alone, so what was picked in the sheet stays picked after it closes. Picking
  // does not close anything by itself.
  const close = () => setOpen(null);
  // One element used in three places. Each place gets its own instance, and they agree only
  // because the answer is held here, above them.
  const menu = (
    <TouchMenu value={answer} onChange={setAnswer}>
      {ANSWERS.map((text) => (
        <TouchMenu.Item key={text} value={text}>
          {text}
        </TouchMenu.Item>
      ))}
    </TouchMenu>
  );
  // The full screen is given no handler for closing, so the arrow button in its header is what
  // leads out of it.
  return (
    <Section title="On phones">
      <Row title="TouchNativeControl, TouchTumbler">
        <TouchNativeControl
          isDefaultTheme
          type="date"
          value={date}
          icon={<SvgIcon glyph="calendar" width={14} />}
          onChange={({ target }) => setDate(target.value)}
        />
        <TouchNativeControl
          isDefaultTheme
          component="select"
          value={answer}
          onChange={({ target }) => setAnswer(target.value)}
        >
          {ANSWERS.map((text) => (
            <option key={text}>{text}</option>
          ))}
        </TouchNativeControl>
        <TouchTumbler label="On" value={isOn} onChange={setOn} />
        <TouchTumbler label="Off" value={!isOn} onChange={(value) => setOn(!value)} />
        <TouchTumbler label="Fixed" value disabled />
      </Row>
      <Row title="TouchHeader">
        <Phone>
          <TouchHeader
            leftControl={<Glyph glyph="arrowLeft" />}
            title="A centred title that is far too long for the bar"
            rightControl={<Glyph glyph="edit" />}
          />
        </Phone>
        <Phone>
          <TouchHeader
            isCenteredTitle={false}
            leftControl={<Glyph glyph="burger" />}
            title="August"
            rightControl={<Glyph glyph="filter" />}
          />
        </Phone>
      </Row>
      <Row title="TouchMenu">
        <Phone>
          <div style={{ padding: "0 16px" }}>{menu}</div>
        </Phone>
      </Row>
      <Row title="TouchModal, TouchConfirm, TouchModalFullscreen">
        <VornButton text="Open a sheet" onClick={() => setOpen("sheet")} />
        <VornButton text="Ask a question" onClick={() => setOpen("question")} />
        <VornButton text="Open a screen" onClick={() => setOpen("screen")} />
        <TouchModal
          visible={open === "sheet"}
          autoclosable
          onOutsideClick={close}
          onCloseClick={close}
        >
          {menu}
        </TouchModal>
        <TouchConfirm
          visible={open === "question"}
          autoclosable
          onOutsideClick={close}
          text="Decline the invitation to all meetings of the series?"
          confirmText="Tell everybody"
          disagreeText="Cancel"
          agreeText="Decline"
          onDisagreeClick={close}
          onAgreeClick={close}
        />
        <TouchModalFullscreen visible={open === "screen"}>
          <TouchHeader
            leftControl={
              <VornButton theme="clear" onClick={close}>
                <Glyph glyph="arrowLeft" />
              </VornButton>
            }
            title="Repeat"
          />
          <div style={{ padding: "0 16px" }}>{menu}</div>
        </TouchModalFullscreen>
      </Row>
    </Section>
  );
}
