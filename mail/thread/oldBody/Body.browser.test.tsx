/*
 * Runs the Body component in a real browser, because the checks need layout, fonts, form behaviour
 * and live events. Each test mounts a body through open, acts on the live elements and then looks
 * at the page or at what the event bus heard. The helper draws synchronously, so most results can
 * be read at once; only sizes, timings and fonts are waited for. After each test the roots are
 * unmounted and the document is emptied.
 */
import { flushSync } from "react-dom";
import { createRoot } from "react-dom/client";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { events } from "../../shared/eventBus.ts";
import type { PageEvents } from "../../shared/pageEvents.ts";
import "../card/Message.css";
import { VisualContext } from "../contexts.ts";
import { Body, type BodyProps } from "./Body.tsx";

const NESTED = "<p>New</p><blockquote>Old<blockquote>Older</blockquote></blockquote>";
const VISUAL = {
  darkTheme: false,
  isVoiceOverRunning: false,
  smartDarken: true,
  showKovraButton: false,
  showDownloadButton: false,
};

beforeEach(() => {
  // foldQuotes reads Localizations while a body mounts, so the global has to be there before open
  // is called.
  Object.assign(globalThis, {
    Localizations: { showQuotationTitle: "Show", hideQuotationTitle: "Hide" },
    ThreadSettings: { longTapTimeout: 50 },
  });
});

const opened: (() => void)[] = [];

afterEach(() => {
  // Taking the entries out with splice empties the shared list, so the next test doesn't close
  // these roots again.
  for (const close of opened.splice(0)) {
    close();
  }
  vi.restoreAllMocks();
  document.body.innerHTML = "";
});

/**
 * Subscribe before open when the event belongs to mounting: Body emits its request for attachments
 * before open returns.
 */
function listen<Name extends keyof PageEvents>(name: Name) {
  const listener = vi.fn<(...args: PageEvents[Name]) => void>();
  events.on(name, listener);
  return listener;
}

/**
 * Mounts a Body with plain defaults, which the test overrides through first. The mid "7" is also
 * the ending of the event name under which inline pictures arrive.
 */
function open(first: Partial<BodyProps>) {
  const page = document.body.appendChild(document.createElement("div"));
  const root = createRoot(page);
  let props: BodyProps = {
    mid: "7",
    body: "",
    isDark: false,
    useSmartDarken: true,
    disableSmartDarken: vi.fn(),
    from: [{ email: "a@b.example" }],
  };
  const draw = (changes: Partial<BodyProps>) => {
    // Changes add up: a later draw keeps what earlier ones set, so going back to the light theme
    // needs an explicit isDark of false.
    props = { ...props, ...changes };
    // flushSync makes React commit before draw returns, mount and update methods included. The
    // copied VISUAL is a new context value each time, which redraws Body even where
    // shouldComponentUpdate would refuse.
    flushSync(() =>
      root.render(
        <VisualContext.Provider value={{ ...VISUAL }}>
          <Body {...props} />
        </VisualContext.Provider>,
      ),
    );
  };
  draw(first);
  const find = (selector: string) => page.querySelector<HTMLElement>(selector);
  const switchers = () => Array.from(page.querySelectorAll<HTMLElement>(".js-quote-switcher"));
  const close = () => root.unmount();
  opened.push(close);
  return { page, draw, find, switchers, close };
}

test("quotes open level by level", () => {
  // The mail brings an important rule that shows quotes; folding has to win against it.
  const ownStyle = "<style>.message-body blockquote { display: block !important }</style>";
  const { page, switchers } = open({ body: ownStyle + NESTED });
  // Measured by height and not by class, so an opened quote inside a closed one counts as hidden,
  // too.
  const shown = () =>
    Array.from(page.querySelectorAll("blockquote"), (quote) => quote.offsetHeight > 0);
  const [outer, inner] = switchers();
  const look = ({ textContent, dataset, ariaExpanded }: HTMLElement) =>
    [textContent, dataset.state, ariaExpanded].join();
  expect(switchers().map(look)).toEqual(["Show,closed,false", "Show,closed,false"]);
  expect(shown()).toEqual([false, false]);

  outer?.click();
  expect(switchers().map(look)).toEqual(["Hide,opened,true", "Show,closed,false"]);
  expect(shown()).toEqual([true, false]);
  inner?.click();
  expect(shown()).toEqual([true, true]);
  // Closing the outer quote hides the inner one along with it, although the inner switcher wasn't
  // touched.
  outer?.click();
  expect(shown()).toEqual([false, false]);
});

test("the quotes of a blog stay open", () => {
  // One matching sender among several is enough, and an empty address before it does no harm.
  const from = [{ email: "" }, { email: "robot@livejournal.example" }];
  expect(open({ body: NESTED, from }).switchers()).toEqual([]);
});

test("only another markup or theme starts the work on the body anew", () => {
  const asked = listen("processInlineAttachments");
  const darkened = listen("darkenMessageBody");
  const { draw, switchers } = open({ body: NESTED });
  switchers()[0]?.click();
  // New senders alone bring no new markup: the opened quote stays open and the attachments aren't
  // asked for again.
  draw({ from: [] });
  expect(switchers().map(({ textContent }) => textContent)).toEqual(["Hide", "Show"]);
  expect(asked).toHaveBeenCalledTimes(1);

  draw({ isDark: true });
  // The theme put the markup in anew, so the quote opened before is folded again.
  expect(switchers().map(({ textContent }) => textContent)).toEqual(["Show", "Show"]);
  draw({ isDark: false });
  // Two and not four: the earlier switchers went away with the earlier markup.
  expect(switchers()).toHaveLength(2);
  draw({ isDark: true, body: "<p>Other</p>" });
  expect(switchers()).toEqual([]);
  // One request for the mounting and one for each of the three changes of theme or markup. Only
  // two of these four runs were dark, hence two darkenings.
  expect(asked).toHaveBeenCalledTimes(4);
  expect(darkened.mock.calls).toEqual([["7"], ["7"]]);
});

test("what was written into a form of the mail outlives a change of the theme", () => {
  const body = `<form><textarea></textarea><input type="radio" name="a"><input type="radio" name="a">
    <input type="submit"><select><option>One<option>Two</select></form>`;
  const { draw, page } = open({ body });
  const read = () => {
    // The gap skips the first radio button; the second is the one that gets checked.
    const [text, , second, submit, list] = page.querySelectorAll("textarea, input, select");
    return { text, second, submit, list };
  };
  const written = { text: { value: "Late" }, second: { checked: true }, list: { value: "Two" } };
  const fields = read();
  Object.assign(fields.text ?? {}, written.text);
  Object.assign(fields.second ?? {}, written.second);
  // Setting the value of the select selects its second option. Body carries over the options and
  // not the select itself, which is why the list is checked as well.
  Object.assign(fields.list ?? {}, written.list);

  draw({ isDark: true });
  // A different element proves that the form was really replaced, so the values below were carried
  // over and not merely left alone.
  expect(read().text).not.toBe(fields.text);
  expect(read()).toMatchObject(written);
  // Writing the value of a submit button creates the attribute, and even an empty one would
  // replace the label that the browser supplies.
  expect(read().submit?.hasAttribute("value")).toBe(false);
});

test("a body that cannot be darkened tells its card", () => {
  const darkened = listen("darkenMessageBody");
  const disableSmartDarken = vi.fn();
  // Only setting the colour throws; other properties are silently ignored. The error has to come
  // out of darkenNode for Body to catch it.
  vi.spyOn(CSSStyleDeclaration.prototype, "setProperty").mockImplementation((name) => {
    if (name === "color") {
      throw new Error("no such colour");
    }
  });
  open({ body: `<p style="color: black">Text</p>`, isDark: true, disableSmartDarken });
  expect(disableSmartDarken).toHaveBeenCalledOnce();
  expect(darkened).not.toHaveBeenCalled();
});

test("inline pictures take the places that carry their id", () => {
  const asked = listen("processInlineAttachments");
  const place = (id: string) => `<inline-image alt="${id}" width="9">${id}</inline-image>`;
  const { find, page, close } = open({ body: place("a") + place("b") + place("a") });
  // The id that occurs twice is asked for once, in the order of first appearance.
  expect(asked.mock.lastCall).toEqual([{ mid: "7", content_ids: ["a", "b"] }]);

  // One address serves both places of "a", the unknown "c" is passed over, and "b" keeps waiting
  // in its placeholder. The new pictures keep alt and width.
  events.emit("replaceInlineImage:7", { a: "data:,a", c: "data:,c" });
  expect(page.querySelectorAll('img[src="data:,a"][alt="a"][width="9"]')).toHaveLength(2);
  expect(find("inline-image")?.textContent).toBe("b");
  close();
  // The check is that nothing throws: the picture arrives after the component has unsubscribed.
  events.emit("replaceInlineImage:7", { b: "data:,b" });
});

test("forms that post are handed over, also with a field named action", () => {
  const posted = listen("onPostFormSubmit");
  // A field named action hides the form's own action property, so the address has to come from the
  // attribute.
  const form = (method: string) =>
    `<form method="${method}" action="https://x.example/${method}"><input name="action"><button>Send</button></form>`;
  const { page } = open({ body: form("POST") + form("get") });
  const left: string[] = [];
  // This listener sits above the body and hears a submit after Body's capturing one. It notes the
  // forms that were not cancelled yet, then cancels them itself to keep the test page from
  // navigating.
  page.addEventListener("submit", (event) => {
    if (!event.defaultPrevented && event.target instanceof Element) {
      left.push(event.target.getAttribute("method") ?? "");
    }
    event.preventDefault();
  });
  for (const button of page.querySelectorAll("button")) {
    button.click();
  }
  expect(posted.mock.calls).toEqual([["https://x.example/POST"]]);
  expect(left).toEqual(["get"]);
});

test("the card grows with an opened quote, and its first drawing is timed once", async () => {
  const timed = listen("messageDrawTimings");
  const { find, draw, switchers } = open({
    body: `<p>New</p><blockquote><div style="height: 300px">Old</div></blockquote>`,
  });
  // The timing is reported from an animation frame after mounting, so it cannot be expected at
  // once.
  await vi.waitFor(() => expect(timed).toHaveBeenCalledOnce());
  const height = () => find(".message-body-wrapper")?.offsetHeight ?? 0;
  // The quote holds a block of 300 pixels: below 200 it must be folded, above 300 it must be open.
  expect(height()).toBeLessThan(200);
  switchers()[0]?.click();
  await vi.waitFor(() => expect(height()).toBeGreaterThan(300));
  draw({ body: "<p>Other</p>" });
  await vi.waitFor(() => expect(height()).toBeLessThan(200));
  // Still a single call after the second body, because only mounting schedules the report.
  expect(timed.mock.calls).toEqual([[{ mid: "7", isNewBody: false, time: expect.any(Number) }]]);
});

test("the card follows a font that comes late", async () => {
  const text = "iii ".repeat(300);
  const { find } = open({ body: `<p style="font-family: Late, monospace">${text}</p>` });
  const height = () => find(".message-body-wrapper")?.offsetHeight ?? 0;
  // Taken while the fallback font is in use. There each narrow letter fills a whole cell, so the
  // text wraps into more lines than it will in the late font.
  const before = height();
  const address = new URL("../../../build/font/pageFont.woff2", import.meta.url);
  const font = new FontFace("Late", `url(${address})`);
  document.fonts.add(font);
  await font.load();
  await vi.waitFor(() => expect(height()).toBeLessThan(before));
  // Fonts belong to the document, which emptying the body doesn't reset.
  document.fonts.delete(font);
});
