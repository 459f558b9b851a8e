/*
 * Drives the reply box in a real browser, mounted without the rest of the thread page, and checks
 * both its look and what reaches the native application. A stub in globalThis.mail records the
 * bridge calls in onEvent, and mountReply draws the box and hands back ways to redraw it and to
 * find its parts. Typing travels from the editable element through the event bus to that spy, and
 * reports() takes the text reports out of the recorded calls. The spy is shared by the tests, so
 * it is emptied before each one.
 */
import { beforeEach, expect, it, onTestFinished, vi } from "vitest";
import { cdp, page, userEvent } from "vitest/browser";
import "../../kit/Theme/look.css";
import { mount } from "../../kit/mount.ts";
import { events } from "../../shared/eventBus.ts";
import "../../shared/pageScripts.ts";
import { QuickReply, type QuickReplyProps } from "./QuickReply.tsx";

const onEvent = vi.fn();

beforeEach(async () => {
  await page.viewport(390, 700);
  onEvent.mockClear();
  globalThis.mail = { onEvent, makeMobileRequest() {}, getProxiedJsParams: () => "[]" };
  onTestFinished(() => {
    globalThis.mail = undefined;
  });
});

/** Redraws within each typed report, as the thread does. */
function mountReply(first: Partial<QuickReplyProps> = {}) {
  // Changes add up: after redraw({ isActive: true }) a bare redraw() still draws an active box.
  let props: QuickReplyProps = {
    mid: "m",
    id: "js-qr-m",
    dark: false,
    placeholderText: "Reply",
    ...first,
  };
  const { container, draw } = mount(<QuickReply {...props} />);
  const redraw = (changed: Partial<QuickReplyProps> = {}) => {
    props = { ...props, ...changed };
    draw(<QuickReply {...props} />);
  };
  // Typing thus causes a nested redraw while the report is still being handed out. The box has to
  // note the reported text before it reports, or this redraw would report the same text again as
  // external.
  const redrawAfterTyping = () => redraw();
  events.on("quickReplyInput", redrawAfterTyping);
  // The event bus outlives a single test, so a handler left on it would redraw this box while
  // later tests type.
  onTestFinished(() => events.off("quickReplyInput", redrawAfterTyping));

  const find = (selector: string): HTMLElement => {
    const element = container.querySelector<HTMLElement>(selector);
    if (!element) {
      throw new Error(`No ${selector}`);
    }
    return element;
  };
  return { find, redraw, text: find("#js-qr-m") };
}

/**
 * Each entry is mid, markup, the external flag as a string, and plain text.
 */
const reports = () =>
  onEvent.mock.calls.filter(([name]) => name === "quickReply.input").map(([, args]) => args);

it("reports what is typed once, and keeps the caret where it is", async () => {
  const { text, redraw } = mountReply();
  await userEvent.click(text);
  await userEvent.keyboard("ac{ArrowLeft}b");
  // The arrow key changes no text and gives no report. The b lands between a and c, which shows
  // that the redraws after the first two letters left the caret alone.
  expect(reports()).toEqual([
    ["m", "a", "false", "a"],
    ["m", "ac", "false", "ac"],
    ["m", "abc", "false", "abc"],
  ]);
  redraw({ isActive: true, placeholderText: "Answer" });
  await userEvent.keyboard("!{Enter}");
  // Enter splits the text at the caret, so c moves into a div of its own. The plain text has no
  // trace of that break and reads ab!c.
  expect(reports().at(-1)).toEqual(["m", "ab!<div>c</div>", "false", "ab!c"]);
  text.blur();
  // Three letters, the exclamation mark and Enter make five; losing the focus adds none.
  expect(reports()).toHaveLength(5);
});

it("lets an input method compose through redraws", async () => {
  const { text, redraw } = mountReply();
  await userEvent.click(text);
  const compose = (word: string) =>
    cdp().send("Input.imeSetComposition", {
      text: word,
      selectionStart: word.length,
      selectionEnd: word.length,
    });
  await compose("に");
  // Comes in the middle of a composition. Writing to the element here would end it, and the next
  // step would add to the text instead of replacing it.
  redraw({ isActive: true });
  await compose("にほ");
  await compose("にほん");
  redraw();
  // Commits the word: the two characters take the place of the three composed ones, and the result
  // counts as typed.
  await cdp().send("Input.insertText", { text: "日本" });
  expect(text.textContent).toBe("日本");
  expect(reports().at(-1)).toEqual(["m", "日本", "false", "日本"]);
});

it("reports text of the native application at the next redraw", () => {
  const { text, redraw } = mountReply();
  redraw();
  // No text was ever reported for this box, so its first redraw reports even the empty text,
  // marked as external.
  expect(reports().splice(0)).toEqual([["m", "", "true", ""]]);
  onEvent.mockClear();
  text.innerHTML = "a<br>\nb&nbsp;&amp;";
  expect(reports()).toEqual([]);
  redraw();
  redraw();
  // Two redraws give one report, since the second finds the markup unchanged. In the plain text
  // the br and the newline vanish, while the entities become their characters.
  expect(reports()).toEqual([["m", "a<br>\nb&nbsp;&amp;", "true", "ab\u00a0&"]]);
});

it("shows the placeholder while there is no text and no focus", async () => {
  const { text } = mountReply();
  const placeholder = () => getComputedStyle(text, "::before").content;
  expect(placeholder()).toBe('"Reply"');
  await userEvent.click(text);
  expect(placeholder()).toBe("none");
  await userEvent.keyboard("a{Backspace}");
  text.blur();
  // Polled because a mutation observer marks the element as blank or not, and it runs after the
  // change rather than during it.
  await expect.poll(placeholder).toBe('"Reply"');
  text.innerHTML = "Written by the native application";
  await expect.poll(placeholder).toBe("none");
});

it("pastes structure and links, but neither script nor foreign looks", async () => {
  const { text } = mountReply();
  await userEvent.click(text);
  const clipboardData = new DataTransfer();
  clipboardData.setData(
    "text/html",
    `<meta charset="utf-8"><style>p { color: red }</style>
    <p class="x" style="font-size: 40px" onclick="alert(1)">See <a href="https://a.test/">this</a>
    <a href="javascript:alert(1)">or</a> <img src="x" onerror="window.hacked = true"><script>alert(1)</script></p>`,
  );
  text.dispatchEvent(
    new ClipboardEvent("paste", { clipboardData, bubbles: true, cancelable: true }),
  );
  expect(text.querySelector("a")?.outerHTML).toBe('<a href="https://a.test/">this</a>');
  expect(text.textContent?.trim().replace(/\s+/g, " ")).toBe("See this or");
  expect(text.innerHTML).not.toMatch(/style|class|onclick|onerror|script/);
  // The whole paste arrives as a single input event, and a single undo below takes it back.
  expect(reports()).toHaveLength(1);
  await userEvent.keyboard("{Control>}z{/Control}");
  expect(text.textContent).toBe("");
});

it("grows with the text up to five lines and scrolls from there", async () => {
  const { find, text } = mountReply();
  const heights: number[] = [];
  await userEvent.click(text);
  for (let line = 1; line <= 7; line++) {
    heights.push(find(".quickReplyInput").offsetHeight);
    await userEvent.keyboard("{Enter}a");
  }
  // Each height is taken before the next Enter, so the first is that of an empty box. From the
  // second line on a line adds 19 pixels, 60 to 79 to 98 to 117, and the fifth is the last to add
  // any.
  expect(heights).toEqual([44, 60, 79, 98, 117, 117, 117]);
  const lastLine = text.lastElementChild?.getBoundingClientRect();
  const box = find(".quickReplyInput-scrollBoundary").getBoundingClientRect();
  expect(lastLine?.bottom).toBeLessThanOrEqual(box.bottom);
});

it("writes below its icon and its button, wherever the box is tapped", async () => {
  const { find, text } = mountReply();
  text.innerHTML = "one";
  await userEvent.click(find(".quickReplyInput-bottom-padding"));
  await userEvent.keyboard(" two");
  expect(text.innerHTML).toBe("one two");
});

it("reports taps; what can't be sent yet isn't", () => {
  const items = [
    { text: "Thanks", hash: "h1", position: 0 },
    { text: "Later", hash: "h2", position: 1 },
  ];
  const { find, redraw } = mountReply({ data: { items }, dismissText: "No" });
  find(".quickReplyInput-sendButton").click();
  redraw({ isActive: true });
  onEvent.mockClear();
  find(".quickReplyInput-sendButton").click();
  find(".quickReply-composeButton").click();
  find("li:nth-child(1)").click();
  // The cross sits inside the bubble, yet the list below holds no tap for this suggestion, just
  // its close.
  find("li:nth-child(2) .suggestionBubble-closeButton").click();
  // Two suggestions make three list items, the last of which is the dismiss bubble.
  find("li:nth-child(3)").click();
  expect(onEvent.mock.calls).toEqual([
    ["quickReply.submit", ["m"]],
    ["quickReply.compose.tap", ["m"]],
    ["quickReply.suggestions.suggestion.tap", ["m", "Thanks", "h1", 0]],
    ["quickReply.suggestions.suggestion.close", ["m", "Later", "h2", 1]],
    ["quickReply.suggestions.dismiss", ["m"]],
  ]);
  // The dismiss bubble goes together with the last suggestion, so the list is left with no
  // children at all.
  redraw({ data: { items: [] } });
  expect(find(".suggestionList-items").children).toHaveLength(0);
});
