/*
 * Mounts VornModal in a real page and checks what it reports to its owner and to the overlay
 * around it. The tests share one click mock and one list of overlay messages, which are emptied
 * before each test.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { mount } from "../../../../mail/kit/mount.ts";
import { OverlayContext, VornModal, type VornModalProps } from "../../wrappers/index.ts";
import { Popup2 } from "../Popup2/Popup2.tsx";

const get = (selector: string) => document.querySelector<HTMLElement>(selector) ?? document.body;
const onOutsideClick = vi.fn();
const calls: string[] = [];
/**
 * Both functions only note their call, so the order of the messages can be compared.
 */
const overlay = {
  overlayToBack: () => void calls.push("back"),
  overlayToFront: () => void calls.push("front"),
};

beforeEach(() => {
  onOutsideClick.mockClear();
  calls.length = 0;
});

const toDialog = (props: VornModalProps) => (
  <OverlayContext.Provider value={overlay}>
    <VornModal autoclosable onOutsideClick={onOutsideClick} {...props}>
      <input id="field" defaultValue="A name that is long" style={{ width: 200, height: 60 }} />
      <Popup2 visible target="position" cls="child" position={{ left: 9, top: 9 }}>
        <div style={{ width: 50, height: 20 }} />
      </Popup2>
    </VornModal>
  </OverlayContext.Provider>
);
/**
 * A point near the left edge of the modal element, beside the content and therefore on the veil.
 */
const veil = { position: { x: 5, y: 200 } };

test("a dialog closes by a click on its veil, not by a press that crosses its edge", async () => {
  mount(toDialog({ visible: true }));
  // The dialog's group begins at 21001, and the popup inside it takes the next number, so it lies
  // above its dialog.
  await expect.poll(() => get(".modal").style.zIndex).toBe("21001");
  expect(get(".child").style.zIndex).toBe("21002");

  await userEvent.click(get("#field"));
  await userEvent.click(get(".child"));
  // One drag begins inside and ends on the veil, the other runs the opposite way. Neither may
  // count as a click outside.
  await userEvent.dragAndDrop(get("#field"), get(".modal"), { targetPosition: veil.position });
  await userEvent.dragAndDrop(get(".modal"), get("#field"), { sourcePosition: veil.position });
  expect(onOutsideClick).not.toHaveBeenCalled();

  await userEvent.click(get(".modal"), veil);
  await userEvent.keyboard("{Escape}");
  // One report is for the click on the veil, the other for Escape.
  expect(onOutsideClick).toHaveBeenCalledTimes(2);
});

test("tells the sidebar behind it when it opens, closes and goes", () => {
  const { draw } = mount(toDialog({ visible: true }));
  // A dialog that is mounted open sends nothing. Hiding it then sends "front", showing it "back",
  // and removing it while shown "front" again.
  expect(calls).toEqual([]);
  draw(toDialog({ visible: false }));
  draw(toDialog({ visible: true }));
  draw(null);
  expect(calls).toEqual(["front", "back", "front"]);

  // Mounted open and removed without a change in between, a dialog adds no message.
  draw(toDialog({ visible: true }));
  draw(null);
  expect(calls).toHaveLength(3);
});

test("takes no second answer while it fades", async () => {
  const onClick = vi.fn();
  const toQuestion = (visible: boolean) => (
    <VornModal visible={visible}>
      <button type="button" id="answer" onClick={onClick} />
    </VornModal>
  );
  const { draw } = mount(toQuestion(true));
  get("#answer").click();
  draw(toQuestion(false));
  // This click comes after the owner has hidden the dialog, so only the first one may reach the
  // handler.
  get("#answer").click();
  expect(onClick).toHaveBeenCalledOnce();
});
