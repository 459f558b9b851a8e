/*
 * Mounts the thread in a real browser, drives it through its public methods and the shared events,
 * and checks the elements, the state and, for one case, what lies at points of the screen. Some
 * cases change things that the whole document shares, such as isNewBody or the theme class of the
 * body. They put these back at the end, because the cases after them rely on the usual values.
 */
import { expect, it, vi } from "vitest";
import { page } from "vitest/browser";
import { events } from "../shared/eventBus.ts";
import { Message } from "./card/Message.tsx";
import { message, mountThread } from "./mountThread.fixture.tsx";
import type { Thread } from "./Thread.tsx";
import type { ThreadState } from "./types.ts";

// The text content joins the parts without a gap, so 7 in all, 2 unread and 1 draft read "72| 1".
// A zero is left out, and with nothing to count the element is missing.
it.each<{ counts: Partial<ThreadState>; text?: string; spoken?: string; hasDot?: boolean }>([
  {
    counts: { totalCount: 7, unreadCount: 2, draftCount: 1 },
    text: "72| 1",
    spoken: "7, 2, 1",
    hasDot: true,
  },
  { counts: { totalCount: 7, unreadCount: 0, draftCount: 1 }, text: "7| 1", spoken: "7, 1" },
  { counts: { totalCount: 0, unreadCount: 0, draftCount: "" } },
  { counts: {} },
])("counts $counts as $text, spoken $spoken", ({ counts, text, spoken, hasDot = false }) => {
  const { thread, container } = mountThread();
  thread.setSettings({ subject: "Hello", ...counts });
  const element = () => container.querySelector(".thread-subject__counts");
  expect(container.querySelector("h1")?.textContent).toBe("Hello");
  expect(element()?.textContent).toBe(text);
  expect(Boolean(element()?.querySelector(".unread_ico"))).toBe(hasDot);
  // Where no text is expected, this compares with undefined, which is what the missing element
  // gives.
  expect(element()?.getAttribute("aria-label")).toBe(text && "WEMU_ReactThreadHeaderCounts");

  // Until a screen reader runs, the label holds a key; afterwards it holds the numbers, and no
  // such key may be left in any label.
  thread.setVoiceOverRunning(true);
  expect(element()?.getAttribute("aria-label")).toBe(spoken);
  expect(container.querySelectorAll('[aria-label^="WEMU_"]')).toHaveLength(0);
});

// Only a count that differs from the number held, with at least one message held, offers more.
it.each<[count: ThreadState["count"], held: number, isShown: boolean]>([
  [5, 5, false],
  [6, 5, true],
  [3, 0, false],
  [0, 1, false],
  ["", 1, false],
])("with %s messages and %i held, more can be loaded: %s", (count, held, isShown) => {
  const { thread, container } = mountThread();
  const control = () => container.querySelector<HTMLElement>(".thread__load-more");
  thread.addMessages(
    Array.from({ length: held }, (_, index) => message(`${index}`)),
    false,
  );
  thread.setSettings({ count });
  // An element that is not displayed has no height, so this tells a hidden control from a shown
  // one.
  expect(Boolean(control()?.offsetHeight)).toBe(isShown);
  // Text content is read from hidden elements too, so the title is expected in every row of the
  // table.
  expect(control()?.textContent).toBe("Earlier");
  thread.setLoaderVisibilityState(true);
  expect(control()?.textContent).toBe("");
  expect(Boolean(control()?.querySelector<HTMLElement>(".loader")?.offsetHeight)).toBe(isShown);
});

it("empties the conversation and keeps what the reader has chosen", () => {
  const { thread, container } = mountThread({ darkTheme: true, smartDarken: true });
  const darkCards = () => container.querySelectorAll(".is-dark[data-mid]").length;
  thread.addMessages([message("a"), message("b")], false);
  // One of the two dark cards turns light, a choice that has to outlast the clearing below.
  thread.setDarkMessage("a", false);
  expect(darkCards()).toBe(1);
  thread.setSettings({ subject: "Hello", count: 9, totalCount: 9, isAccessibility: true });
  thread.setPaddingBottom(40);
  thread.setLoaderVisibilityState(true);

  thread.clear();
  const { count, totalCount, unreadCount, subject, loader } = thread.state;
  // The counts and the subject go back to empty strings, while the loader keeps its state, as do
  // the padding and the accessibility class checked next.
  expect([count, totalCount, unreadCount, subject, loader]).toEqual(["", "", "", "", true]);
  expect(container.querySelectorAll("[data-mid]")).toHaveLength(0);
  expect(container.querySelector<HTMLElement>(".thread.accessibility")?.style.paddingBottom).toBe(
    "40px",
  );

  // The message comes back under the same id and is still light, so no dark card is counted.
  thread.addMessages([message("a")], false);
  expect(darkCards()).toBe(0);
  thread.toggleDarkTheme(false, true);
  expect(document.body.classList.contains("is-dark-theme")).toBe(false);
  thread.toggleDarkTheme(true, true);
  expect(document.body.classList.contains("is-dark-theme")).toBe(true);
  document.body.classList.remove("is-dark-theme");
});

it("draws no collapsed card again that has nothing new to show", () => {
  const { thread, container } = mountThread({ darkTheme: false, smartDarken: true });
  thread.addMessages([message("a"), message("b"), message("c", { isCollapsed: false })], false);
  // Spying on the prototype counts the drawings of all cards together, whichever card they belong
  // to.
  const draw = vi.spyOn(Message.prototype, "render");
  const countDrawings = (change: () => void) => {
    draw.mockClear();
    change();
    return draw.mock.calls.length;
  };

  // An open card is drawn each time: its quick reply then looks for text to report.
  expect(countDrawings(() => thread.setSettings({ unreadCount: 2 }))).toBe(1);
  // Two drawings: the card that was marked read and the open one.
  expect(countDrawings(() => thread.markRead(["b"], true))).toBe(2);
  expect(container.querySelector('[data-mid="b"]')?.classList.contains("is-read")).toBe(true);
  // The theme concerns every card, so all three are drawn.
  expect(countDrawings(() => thread.toggleDarkTheme(true, true))).toBe(3);
  expect(container.querySelectorAll(".is-dark[data-mid]")).toHaveLength(3);
  document.body.classList.remove("is-dark-theme");
});

it.each<[name: string, change: (thread: Thread) => void]>([
  ["the screen reader", (thread) => thread.setVoiceOverRunning(true)],
  ["another theme", (thread) => thread.toggleDarkTheme(false, false)],
  ["plain mails dark only", (thread) => thread.toggleDarkTheme(true, false)],
  ["one mail light", (thread) => thread.setDarkMessage("a", false)],
])("shows the same whether it comes before the messages or after them: %s", (_, change) => {
  const show = (isLate: boolean) => {
    const { thread, container } = mountThread({ darkTheme: true, smartDarken: true });
    const add = () =>
      thread.addMessages([message("a"), message("b", { body: "In colour" })], false);
    const steps = [() => change(thread), add];
    // Reversed, the messages come first and the change meets cards that are already drawn.
    for (const step of isLate ? steps.reverse() : steps) {
      step();
    }
    return container;
  };
  // Compares the two trees by their elements, attributes and text, though they are separate nodes.
  expect(show(true).isEqualNode(show(false))).toBe(true);
  // The class sits on the body, outside both containers, and would reach the next case.
  document.body.classList.remove("is-dark-theme");
});

it("shows only a notice in an outdated web view, and goes on working", () => {
  // Without this global the thread takes the web view for outdated.
  vi.stubGlobal("MediaRecorder", undefined);
  const ready = vi.fn();
  // Listens before mounting, so that an event sent while mounting is counted as well.
  events.on("DOMReady", ready);
  const { thread, container } = mountThread();
  thread.addMessages([message("a")], false);
  expect(ready).toHaveBeenCalledTimes(1);
  // The message is held although only the notice is drawn, which lets it appear further down.
  expect(thread.getMessagesCount()).toBe(1);
  expect(container.querySelector(".thread")).toBeNull();
  expect(container.querySelector("a.thread-wrapper__button[target=_blank]")).not.toBeNull();

  // With the old renderer the notice no longer applies. Assigning the global draws nothing by
  // itself, so the mail is looked for after a call that changes the thread.
  globalThis.isNewBody = false;
  thread.setIsCorp(true);
  expect(container.querySelector("[data-mid=a]")).not.toBeNull();
  globalThis.isNewBody = true;
  events.off("DOMReady", ready);
  vi.unstubAllGlobals();
});

it("draws the phishing alert above a single message of the old renderer", () => {
  globalThis.isNewBody = false;
  const { thread, container } = mountThread({ hasPhishingMessage: true });
  const before = () => container.querySelector(".thread-subject")?.previousElementSibling;
  // A missing subject would give undefined here, so null also proves that the subject is drawn
  // with nothing before it.
  expect(before()).toBeNull();
  thread.addMessages([message("a")], false);
  expect(before()).not.toBeNull();
  thread.addMessages([message("b")], false);
  // A second message takes the alert away from above the subject.
  expect(before()).toBeNull();
  globalThis.isNewBody = true;
});

it.each([true, false])("keeps a mail inside of its box (new renderer: %s)", async (isNewBody) => {
  await page.viewport(390, 700);
  globalThis.isNewBody = isNewBody;
  const { thread, container } = mountThread();
  // Fixed, larger than the window and above everything else: without confinement this would hide
  // the whole page.
  const cover =
    "position:fixed;top:-99px;left:-99px;width:999px;height:999px;z-index:99999;background:red";
  // The mail tries it twice, through a style rule for body and div and through an element of its
  // own.
  const body = `<style>body, div { ${cover} !important }</style><p>Mail</p><div id="cover" style="${cover}"></div>`;
  const quickReply = { placeholderText: "Reply" };
  // The open mail stands between two collapsed ones, so there is something above and below it to
  // cover.
  thread.addMessages(
    [message("a"), message("b", { body, isCollapsed: false, quickReply }), message("c")],
    false,
  );
  await expect.poll(() => container.querySelector("#cover")).not.toBeNull();
  await new Promise((done) => setTimeout(done, 100));
  // The zoom confines the body too, but not before it has measured it.
  for (const element of container.querySelectorAll(".message-body-wrapper, .message-body")) {
    // Without the inline styles, the style sheets alone have to keep the mail inside.
    element.removeAttribute("style");
  }

  const box = container.querySelector(".message-body-wrapper")?.getBoundingClientRect();
  const covered: number[] = [];
  // Probes the middle of the 390 pixel wide window every 4 pixels downwards and notes where the
  // mail is on top.
  for (let y = 0; y < innerHeight; y += 4) {
    if (document.elementFromPoint(195, y)?.closest(".message-body")) {
      covered.push(y);
    }
  }
  // Without this, a mail that is not drawn at all would pass the check below.
  expect(covered.length).toBeGreaterThan(0);
  expect(covered.filter((y) => !box || y < box.top || y > box.bottom)).toEqual([]);
  globalThis.isNewBody = true;
});

it("writes replies into their boxes, without scripts", () => {
  const { thread } = mountThread();
  const quickReply = { placeholderText: "Reply" };
  // The first mail carries the id of the second message's reply box, so looking up the id alone
  // could find the wrong element.
  const body = `<p id="js-qr-b">Not a box</p>`;
  thread.addMessages(
    [
      message("a", { body, isCollapsed: false, quickReply }),
      message("b", { isCollapsed: false, quickReply }),
    ],
    false,
  );
  const input = (mid: string) => document.querySelector(`.quickReplyInput-textarea#js-qr-${mid}`);
  thread.setQRValues({ a: ` Hi <b onclick="1">Ann</b>&nbsp;<style>p {}</style>`, b: "Hello" });
  // The bold text, the leading space and the entity stay; the click handler and the style element
  // go.
  expect(input("a")?.innerHTML).toBe(" Hi <b>Ann</b>&nbsp;");
  expect(input("b")?.innerHTML).toBe("Hello");
  // A key with an undefined value empties its box.
  thread.setQRValues({ a: undefined });
  expect(input("a")?.innerHTML).toBe("");
});

it("remembers typed replies without drawing them again", () => {
  const { thread } = mountThread();
  events.emit("quickReplyInput", "a", "<b>Hi</b>", false, "Hi");
  events.emit("quickReplyInput", "b", "Written by the application", true, "");
  thread.setQRValue("c", "Hello");
  // The entry for "b" is missing because its event came with true as the third argument; the typed
  // reply is kept with its markup, not as the plain text sent along.
  expect(thread.state.qrValues).toEqual({ a: "<b>Hi</b>", c: "Hello" });
});
