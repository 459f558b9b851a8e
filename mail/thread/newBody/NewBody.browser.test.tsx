/*
 * Draws the new body inside its contexts and checks the order of its parts, its accessible label,
 * and how often a body is rendered and timed. Every test gets a fresh box and root, while the
 * component is loaded once for all of them. Drawing again within a test updates the same root, so
 * nodes found earlier can be compared with later ones.
 */
import { flushSync } from "react-dom";
import { createRoot, type Root } from "react-dom/client";
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { events } from "../../shared/eventBus.ts";
import { MessageDataContext, VisualContext } from "../contexts.ts";
import type { ThreadMessage } from "../types.ts";

// The plugins' list and the texts read the page's globals when they load.
let NewBody: typeof import("./NewBody.tsx").NewBody;
// A static import would be evaluated before this hook could run, hence the dynamic one after the
// globals are set.
beforeAll(async () => {
  Object.assign(globalThis, {
    locale: "en",
    isNewBodyBars: false,
    ThreadSettings: { longTapTimeout: 500 },
  });
  ({ NewBody } = await import("./NewBody.tsx"));
});

/**
 * `body` and `bodyProcessed` differ on purpose: a test that finds "Hello" knows that the processed
 * text was drawn and not the raw one.
 */
const message = (bodyProcessed: string): ThreadMessage => ({
  mid: "7",
  body: "raw",
  bodyProcessed,
  timestamp: 1,
  read: true,
  labels: [],
  fields: { from: [], to: [], cc: [], hidden: [] },
});

let box: HTMLElement;
let root: Root;
const onTimings = vi.fn();

/**
 * `flushSync` makes React finish the drawing before `draw` returns, so the tests can read the
 * document on the next line without waiting.
 */
function draw(data: ThreadMessage, isDark = false, isVoiceOverRunning = false) {
  const visual = {
    darkTheme: isDark,
    isVoiceOverRunning,
    smartDarken: true,
    showKovraButton: false,
    showDownloadButton: false,
  };
  flushSync(() =>
    root.render(
      <VisualContext value={visual}>
        <MessageDataContext value={data}>
          <NewBody isDark={isDark}>
            <p className="strip" />
          </NewBody>
        </MessageDataContext>
      </VisualContext>,
    ),
  );
}

const find = (selector: string) => box.querySelector(selector);

beforeEach(() => {
  box = document.body.appendChild(document.createElement("div"));
  root = createRoot(box);
  events.on("messageDrawTimings", onTimings);
});
// Unmounting comes first, while the box is still in the document. The spy is shared by all tests,
// so its calls are cleared, or the next test would count them too.
afterEach(() => {
  flushSync(() => root.unmount());
  box.remove();
  events.off("messageDrawTimings", onTimings);
  onTimings.mockClear();
});

test("bars, strip and body stand in this order when the command returns", () => {
  draw(message("<p>Hello</p>"));
  const layout = find(".message-body-layout");
  expect([...(layout?.children ?? [])].map(({ className }) => className)).toEqual([
    "message-body-bars",
    "strip",
    "message-body-wrapper",
  ]);
  expect(find(".message-body")?.textContent).toBe("Hello");
  expect(layout?.getAttribute("aria-label")).toBe("WEMU_ReactMessageBody");
  draw(message("<p>Hello</p>"), false, true);
  // `layout` was found before the second drawing; it shows the change because React updates the
  // same element.
  expect(layout?.hasAttribute("aria-label")).toBe(false);
});

test("a body is processed once for each text, and each time reported from the first start", () => {
  draw(message("<p>Hello</p>"));
  const paragraph = find(".message-body p");
  draw(message("<p>Hello</p>"), true);
  // The second drawing brings a new message object and another theme but the same text. The very
  // same paragraph must remain, as a body rendered anew would have replaced it.
  expect(find(".message-body p")).toBe(paragraph);
  expect(
    find(".message-body-layout.Theme_color_kw-dark .message-body-wrapper_is-dark"),
  ).toBeTruthy();
  expect(onTimings).toHaveBeenCalledTimes(1);

  draw(message("<p>Hello again</p>"), true);
  expect(find(".message-body")?.textContent).toBe("Hello again");
  expect(onTimings).toHaveBeenCalledTimes(2);
  const [first, second] = onTimings.mock.calls.map(([timing]) => timing);
  expect(first).toEqual({ mid: "7", isNewBody: true, time: expect.any(Number) });
  // Both times run from one start, so the later report can't be the smaller; a clock started anew
  // for the second text could break this.
  expect(second.time).toBeGreaterThanOrEqual(first.time);
});
