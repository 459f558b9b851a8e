/*
 * Mounts a small mail with one or two plugins per test and checks what the body then holds and
 * what is sent on the shared event bus. `listen` puts a spy on the bus before the plugins act, so
 * whole call lists can be compared, which catches doubled reports as well as missing ones. The
 * long-tap test also replaces the clock and a global, which `afterEach` puts back.
 */
import { afterEach, expect, test, vi } from "vitest";
import "../../thread/pageGlobals.ts";
import { events } from "../../shared/eventBus.ts";
import { mountMessage } from "../mountMessage.fixture.tsx";
import { InlineAttachmentsProcessor } from "./inlineAttachments/InlineAttachmentsProcessor.ts";
import { LongTapHandler } from "./longTap/LongTapHandler.ts";
import { reportPostForm } from "./security/reportPostForm.ts";
import { Security } from "./security/Security.ts";
import { FoldedQuote } from "./shared/foldedQuote.fixture.ts";

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

function listen<Name extends Parameters<typeof events.on>[0]>(name: Name) {
  const listener = vi.fn();
  events.on(name, listener);
  return listener;
}

test("a POST form is reported once with its address, whatever its fields are called", () => {
  const reported = listen("onPostFormSubmit");
  const form = `<form method="POST" action="/subscribe"><input name="action" value="x"><button></button></form>`;
  const plugin = new Security({ onFormSubmit: reportPostForm });
  const { body, update } = mountMessage([plugin], { body: "Hello" });
  // The form comes with an update and not with the first body, so the plugin has to deal with
  // markup that is replaced after mounting.
  update({ body: form });
  body.querySelector("button")?.click();
  expect(reported.mock.calls).toEqual([[`${location.origin}/subscribe`]]);
  expect(body.querySelector("form")?.getAttribute("rel")).toBe("noopener noreferrer");
});

test("every embedded object stays below the page's layers", () => {
  // One object brings a conflicting `wmode`, one has no parameter at all; the last child is read
  // because the value has to come after the sender's own.
  const markup = `<object><param name="wmode" value="window"></object><object></object><embed>`;
  const { body } = mountMessage([new Security()], { body: markup });
  const modes = [...body.querySelectorAll("object")].map(({ lastElementChild }) =>
    lastElementChild?.getAttribute("value"),
  );
  expect(modes).toEqual(["opaque", "opaque"]);
  expect(body.querySelector("embed")?.getAttribute("wmode")).toBe("opaque");
});

test("inline pictures arrive in the body and in folded quotes", async () => {
  const asked = listen("processInlineAttachments");
  const folded = new FoldedQuote();
  const { body, engine } = mountMessage([new InlineAttachmentsProcessor(), folded], {
    body: `<inline-image width="20">a</inline-image><inline-image>b</inline-image>
     <blockquote><inline-image class="logo">a</inline-image><p><inline-image>c</inline-image></p></blockquote>`,
  });
  // Picture "a" stands in the body and in the quote but is asked for once, and the ids of both
  // places go out in one request.
  expect(asked.mock.calls).toEqual([[{ mid: "7", content_ids: ["a", "b", "c"] }]]);

  // The answer leaves out "b" and "c" and brings "none", which no element wants. One placeholder
  // therefore stays in the body, "b", and "c" stays in the folded quote.
  events.emit("replaceInlineImage:7", { a: "data:,a", none: "data:,none" });
  await engine.runAsyncProcessor(() => {});
  expect(body.querySelector("img")?.outerHTML).toBe(`<img src="data:,a" width="20">`);
  expect(body.querySelectorAll("inline-image")).toHaveLength(1);
  expect(folded.content).toContain(`<img src="data:,a" class="logo">`);
  expect(folded.content).toContain("<inline-image>c</inline-image>");
});

test("a link held still is reported; moving, a second finger or a quick repeat is not", () => {
  // `performance` is faked along with the timers, so that measured time moves on with
  // `advanceTimersByTime` too.
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout", "performance"] });
  const reported = listen("onLongTap");
  vi.stubGlobal("ThreadSettings", { longTapTimeout: 100 });
  const link = `<p>text</p><a href="https://example.com/"><b>link</b></a>`;
  const { body } = mountMessage([new LongTapHandler()], { body: link });
  const target = body.querySelector("b") ?? body;
  const touch = (name: string, ids = [1], on: Element = target) => {
    const touches = ids.map((identifier) => new Touch({ identifier, target }));
    on.dispatchEvent(new TouchEvent(name, { touches, bubbles: true }));
  };

  touch("touchstart", [1, 2]);
  vi.advanceTimersByTime(100);
  touch("touchstart");
  touch("touchmove");
  vi.advanceTimersByTime(100);
  touch("touchstart");
  // This touch begins 100 ms after the one before it, and stays unreported even when held for 900
  // ms, nine times the timeout.
  vi.advanceTimersByTime(900);
  // The second finger lands once on the link and once outside the mail.
  for (const second of [target, document.body]) {
    touch("touchstart");
    touch("touchstart", [1, 2], second);
    vi.advanceTimersByTime(1000);
  }
  expect(reported).not.toHaveBeenCalled();

  touch("touchstart");
  vi.advanceTimersByTime(1000);
  touch("touchend", []);
  expect(reported.mock.calls).toEqual([["https://example.com/"]]);
});
