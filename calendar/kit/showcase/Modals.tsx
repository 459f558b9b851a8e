/*
 * Shows one modal dialog with a text field and a select in it, opened by a button. All state is
 * held here, outside the modal, so the name and the layer keep their values when the dialog is
 * closed and opened again.
 */
import { useState } from "react";
import { Row, Section } from "../../../mail/kit/showcase/Section.tsx";
import { VornButton, VornModal, VornSelect, VornTextinput } from "../wrappers/index.ts";

export function Modals() {
  const [visible, setVisible] = useState(false);
  const [text, setText] = useState("");
  const [layer, setLayer] = useState("work");
  // Shared by the outside click and the Save button; saving here only hides the dialog.
  const close = () => setVisible(false);
  return (
    <Section title="modal">
      <Row title="closed by Escape and by a click that begins and ends on the veil">
        <VornButton text="Open a dialog" onClick={() => setVisible(true)} />
        <VornModal autoclosable visible={visible} onOutsideClick={close}>
          <div className="Showcase-Dialog">
            <VornTextinput text={text} placeholder="Name" onChange={setText} />
            <VornSelect val={layer} onChange={(value: string) => setLayer(value)}>
              <VornSelect.Item val="work">Work</VornSelect.Item>
              <VornSelect.Item val="family">Family</VornSelect.Item>
            </VornSelect>
            <VornButton theme="action" text="Save" onClick={close} />
          </div>
        </VornModal>
      </Row>
    </Section>
  );
}
