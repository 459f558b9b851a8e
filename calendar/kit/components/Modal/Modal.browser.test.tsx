/*
 * Runs the dialog in a real browser, where focus, Tab and computed styles behave as they do for
 * users. The helper mounts an opener and a closed dialog, focuses the opener and then opens the
 * dialog, so the tests can follow the focus inward, around and back. Changes made by the focus
 * manager come a frame later and are awaited, while those made by opening and closing are checked
 * at once.
 */
import { expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { mount } from "../../../../mail/kit/mount.ts";
import { getFocusableElements } from "./focusable.ts";
import { Modal, type ModalProps } from "./index.ts";

const BUTTONS = (
  <>
    <button type="button">first</button>
    <button type="button">second</button>
    <button type="button">last</button>
  </>
);

function open(props: ModalProps = {}) {
  const dialog = (visible: boolean) => (
    <>
      <button type="button">opener</button>
      <Modal theme="normal" hasAnimation={false} {...props} visible={visible}>
        {props.children ?? BUTTONS}
      </Modal>
    </>
  );
  // Drawn closed first, because the opener must hold the focus before the dialog opens for its
  // return to be tested.
  const { container, draw } = mount(dialog(false));
  const opener = container.querySelector("button");
  opener?.focus();
  draw(dialog(true));
  return { opener, close: () => draw(dialog(false)), content: find(".Modal-Content") };
}

/**
 * Searches the whole document, since the dialog is rendered through a portal and need not lie in
 * the container.
 */
const find = (selector: string) => document.querySelector<HTMLElement>(selector);
const focused = () => document.activeElement?.textContent;

test("Tab goes around inside, and what had the focus gets it back", async () => {
  const { close } = open();
  expect(focused()).toBe("first");
  // Where the focus is, is noted with the next frame.
  await new Promise(requestAnimationFrame);
  // Going back from the first of three buttons leaves the dialog, and the manager picks (3 + 0 -
  // 1) % 3 = 2, the last.
  await userEvent.keyboard("{Shift>}{Tab}{/Shift}");
  await vi.waitFor(() => expect(focused()).toBe("last"));
  await userEvent.keyboard("{Tab}");
  await vi.waitFor(() => expect(focused()).toBe("first"));
  close();
  expect(focused()).toBe("opener");
  // Closing must also take away the guards, which stand beside the dialog's content and not in it.
  expect(document.querySelectorAll("[data-focus-trap-guard]")).toHaveLength(0);
});

test("focus that a script moves outside returns to where it was", async () => {
  const { opener } = open();
  await userEvent.keyboard("{Tab}");
  await vi.waitFor(() => expect(focused()).toBe("second"));
  // After this frame "second" is noted and the direction is cleared, so the move by script leads
  // back to index 1 and not a step further.
  await new Promise(requestAnimationFrame);
  opener?.focus();
  await vi.waitFor(() => expect(focused()).toBe("second"));
});

test("a dialog without controls takes the focus itself", async () => {
  const { content, opener } = open({ children: "Saved" });
  // With no stops in it, the content element itself takes the focus, which its tabindex of -1
  // allows.
  expect(document.activeElement).toBe(content);
  opener?.focus();
  await vi.waitFor(() => expect(document.activeElement).toBe(content));
});

test("another element can get the focus in the end, each time", () => {
  const target = document.body.appendChild(document.createElement("button"));
  const restoreFocusRef = { current: target };
  // The second round shows that the ref is used again on a later opening and not just once.
  for (const _ of [1, 2]) {
    open({ restoreFocusRef }).close();
    expect(document.activeElement).toBe(target);
  }
  target.remove();
});

test("the page stays still, and only a whole click outside closes", () => {
  const onClose = vi.fn();
  const { close, content } = open({ onClose });
  // A press and its release may have different targets, as when the mouse is dragged while its
  // button is down.
  const press = (target: Element | null, released = target) => {
    target?.dispatchEvent(new MouseEvent("mousedown", { bubbles: true }));
    released?.dispatchEvent(new MouseEvent("click", { bubbles: true }));
  };
  expect(document.body.style.overflowY).toBe("hidden");
  press(content);
  // Begins inside and ends outside, as selecting text can, and must not close the dialog.
  press(content, find(".Modal-Cell"));
  expect(onClose).not.toHaveBeenCalled();
  press(find(".Modal-Cell"));
  expect(onClose).toHaveBeenCalledOnce();
  close();
  expect(document.body.style.overflowY).toBe("");
});

test("Tab stops at what is shown and enabled, and at one button of a radio group", () => {
  const { container } = mount(null);
  container.innerHTML = `
    <a>no address</a><a href="#" id="link"></a><button disabled></button><button id="button"></button>
    <fieldset disabled><input></fieldset><div style="display: none"><input></div>
    <input style="visibility: hidden"><input type="hidden"><input tabindex="-1">
    <input type="radio" name="a"><input type="radio" name="a" checked id="chosen">
    <input type="radio" name="b" id="b1"><input type="radio" name="b" id="b2">
    <details><summary id="summary"></summary></details>
    <p contenteditable="false"></p><p contenteditable id="text"></p>
    <div tabindex="2" id="two"></div><div tabindex="1" id="one"></div><div tabindex="0" id="zero"></div>`;
  // Positive tabindexes come first in rising order, then the rest as they stand in the document.
  // Group "a" gives only its checked button, while "b", with none checked, gives both; details
  // gives way to its summary.
  expect(getFocusableElements(container).map(({ id }) => id)).toEqual(
    "one two link button chosen b1 b2 summary text zero".split(" "),
  );
});
