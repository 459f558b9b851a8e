/*
 * Mounts whole mails and checks which quotes can be read after clicks, and what is reported.
 * Without a plugin argument mountQuotes gives the touch behaviour, with DesktopQuotesPlugin the
 * one for a pointer. The reports hold metrics and resize calls in the order they were made.
 * Reading them empties the list, so a bare reports() call discards what came before.
 */
import { flushSync } from "react-dom";
import { expect, test } from "vitest";
import { DesktopQuotesPlugin } from "../DesktopQuotesPlugin.ts";
import { mountQuotes } from "../mountQuotes.fixture.tsx";

const THREAD = `Hi<div>Ann Lee wrote:</div><blockquote>outer <b style="color: red !important">bold</b>
  <blockquote>middle <blockquote>inner</blockquote></blockquote></blockquote>`;

/**
 * Tells by one word from each level which quotes are drawn, as a folded quote's text isn't in the
 * page: "outer,middle" means that inner is folded.
 */
const shown = (container: Element) =>
  ["outer", "middle", "inner"].filter((word) => container.textContent?.includes(word)).join();

test("on touch the root is open, and the rest opens and folds as a whole", () => {
  const { container, click, findAll, reports } = mountQuotes(THREAD);
  expect(shown(container)).toBe("outer");
  expect(findAll("QuoteMeta-authorName").map(({ textContent }) => textContent)).toEqual([
    "Ann Lee",
  ]);
  expect(container.querySelector("b")?.getAttribute("style")).toBe("color: red !important");
  expect(container.querySelector("blockquote")).toBeNull();

  // The tap runs expandAll, which reports and resizes, and then the quote's own toggle reports as
  // well: hence three entries.
  click("Quote-QuotesEarlier");
  expect(shown(container)).toBe("outer,middle,inner");
  expect(reports()).toEqual(["Quotes: Expand all", "resize", "Quotes: Expand quote"]);
  expect(findAll("RootQuote-ExpandAll")).toEqual([]);

  // Neither an open quote nor its line answers a tap.
  reports();
  click("QuoteControls-Expander");
  expect(reports()).toEqual([]);
  // Only the root is folded, yet no word is left, since a quote is drawn only when those around it
  // are open.
  click("RootQuote-CollapseAll");
  expect(shown(container)).toBe("");
  expect(reports()).toEqual(["Quotes: Collapse all", "resize"]);
  click("RootQuote-ExpandAll");
  expect(shown(container)).toBe("outer,middle,inner");
});

test.each(["RootQuote-ExpandAll", "QuoteControls-Expander[role=button]"])(
  "%s in a link of the mail doesn't open the link",
  (name) => {
    // Senders forget the end of a link, and all that follows belongs to it.
    const [control] = mountQuotes(`<a href="#left">${THREAD}`).findAll(name);
    expect(control?.closest("a")).not.toBeNull();
    // It has to bubble to reach React's listener, and be cancelable for dispatchEvent to return
    // false after preventDefault.
    const click = new MouseEvent("click", { bubbles: true, cancelable: true });
    const isLinkOpened = control?.dispatchEvent(click);
    expect(isLinkOpened).toBe(false);
  },
);

test("with a pointer each quote opens and folds by itself", () => {
  const { container, click, findAll, reports } = mountQuotes(THREAD, new DesktopQuotesPlugin());
  expect(shown(container)).toBe("outer");
  click("Quote-QuotesEarlier");
  expect(shown(container)).toBe("outer,middle");
  expect(reports()).toEqual(["resize", "Quotes: Expand quote"]);

  reports();
  click("QuoteControls-AvatarExpander");
  expect(shown(container)).toBe("");
  expect(reports()).toEqual(["Quotes: Collapse quote", "resize"]);
  click("RootQuote-ExpandAll");
  expect(shown(container)).toBe("outer,middle,inner");
  expect(findAll("RootQuote-CollapseAll")).toEqual([]);
});

// In the first case outer has nothing of its own, so middle starts open. In the second, middle
// ends its root and another root follows, so it is torn and starts open too.
test.each([
  [
    "nothing but another quote",
    "<blockquote><blockquote>middle</blockquote></blockquote>",
    "middle",
  ],
  [
    "text that goes on after an answer",
    "<blockquote>outer <blockquote>middle</blockquote></blockquote>answer<blockquote>a</blockquote>",
    "outer,middle",
  ],
])("with a pointer, %s", (_title, markup, words) => {
  expect(shown(mountQuotes(markup, new DesktopQuotesPlugin()).container)).toBe(words);
});

test("markup that another plugin replaces shows at once and leaves open quotes open", async () => {
  const { container, click, plugin, engine } = mountQuotes(THREAD);
  click("RootQuote-ExpandAll");
  const [widgetId = ""] = plugin.storage.quotesByWidgetId.keys();
  await engine.runAsyncProcessor(() => {
    const content = plugin.getContent(widgetId) ?? "";
    plugin.setContent(widgetId, content.replace("inner", "new<blockquote>unknown</blockquote>"));
  });
  flushSync(() => {});
  expect(container.textContent).toContain("middle newunknown");
  // Known quotes are drawn under another element name, so the one blockquote left is the new,
  // unregistered one.
  expect(container.querySelectorAll("blockquote")).toHaveLength(1);
});

test("the blank lines around an author line are gone with it, other markup is as it was", () => {
  const { container, click } = mountQuotes(`<blockquote>outer<br><div><div>
    On Sun, 5 Jan 2020 at 10:00, Ann Lee wrote:<br></div><br>
    <blockquote><br>inner<br><table><tbody><tr><td>&nbsp;</td><td><blockquote>last</blockquote></td></tr></tbody></table></blockquote></div></blockquote>`);
  click("RootQuote-ExpandAll");
  // Of the five breaks only the one between inner and the table stays, as it parts content within
  // a quote.
  expect(container.querySelectorAll("br")).toHaveLength(1);
  expect(container.querySelectorAll("td")).toHaveLength(2);
});

test("a thread of 250 quotes opens to its end", () => {
  // A depth of 250 gives as many nested quotes, with "the first" in the innermost.
  const thread = (depth: number): string =>
    depth === 0 ? "the first" : `${depth}<blockquote>${thread(depth - 1)}</blockquote>`;
  const { container, click } = mountQuotes(thread(250));
  click("RootQuote-ExpandAll");
  expect(container.textContent).toContain("the first");
});
