/*
 * Mounts the translation bar by itself, without the viewer around it, and redraws it with
 * different translator records. What the buttons say and whether they are enabled is read from the
 * DOM and compared in document order.
 */
import { expect, test } from "vitest";
import { mount } from "../../../kit/mount.ts";
import { MessageDataContext } from "../../../thread/contexts.ts";
import type { ThreadMessage, TranslatorRecord } from "../../../thread/types.ts";
import { TranslatePlugin } from "./TranslatePlugin.tsx";

const fields = { from: [], to: [], cc: [], hidden: [] };
const offer = { sourceLang: "Spanish", targetLang: "English", submitButtonText: "Translate" };
const { BarComponent, storage } = new TranslatePlugin();
// No engine runs `init` here, so the storage is made visible by hand. From then on the record
// alone decides what is drawn.
storage.setState({ isVisible: true });

/**
 * Without an argument the message has no `translator` key at all.
 */
function bar(translator?: TranslatorRecord) {
  const message: ThreadMessage = { mid: "7", timestamp: 1, read: true, labels: [], fields };
  return (
    <MessageDataContext value={translator ? { ...message, translator } : message}>
      <BarComponent />
    </MessageDataContext>
  );
}

test("the bar says what the native application's record holds, and nothing without one", () => {
  const { container, draw } = mount(bar(offer));
  // Reads a button as a screen reader would name it, the label before the text, and marks a
  // disabled one with " off".
  const controls = () =>
    [...container.querySelectorAll("button")].map(
      (button) =>
        (button.getAttribute("aria-label") ?? button.textContent) + (button.disabled ? " off" : ""),
    );
  const source = "Переводчик. Перевести письмо с: Spanish";
  expect(controls()).toEqual([source, "на: English", "Translate", "Переводчик. Закрыть"]);
  expect(container.querySelector(".Text_color_alert")?.textContent).toBe("");

  // The close button stays enabled while everything else is off, so the reader can still leave a
  // translation that hangs.
  draw(bar({ ...offer, loading: true, selectionDisabled: true, errorMessage: "No network" }));
  expect(controls()).toEqual([`${source} off`, "на: English off", " off", "Переводчик. Закрыть"]);
  expect(container.querySelector("button:disabled .Spin2_progress")).not.toBeNull();
  expect(container.querySelector(".Text_color_alert")?.textContent).toBe("No network");

  draw(bar({ ...offer, hideCloseButton: true }));
  // The three left are the two languages and the submit button.
  expect(controls()).toHaveLength(3);
  // The storage still says visible; the missing record is what empties the bar.
  draw(bar());
  expect(container.innerHTML).toBe("");
});
