/*
 * Drives the compose page in a real browser and checks two things after each step: the HTML of the
 * content and the calls the page makes to the native side. A "|" in a body marks the caret, two of
 * them a selection. Calls pile up in one list in the page, so a test that wants only the effect of
 * its next step empties the list with takeCalls first. Many tests type "!" at the end, since the
 * place where it lands shows where the caret stands.
 */
import { expect, it } from "vitest";
import type { LoadedPage } from "../../host/LoadedPage.ts";
import { getHtml, openCompose } from "./openCompose.fixture.ts";

/**
 * The inner quotes belong to the values; the reports below carry the bare text, such as border no.
 */
const codes = {
  "selection-border-no": '"border no"',
  "selection-border-top": '"border top"',
  "selection-border-bottom": '"border bottom"',
  "scroll-direction-no": '"scroll no"',
  "scroll-direction-down": '"scroll down"',
  "scroll-direction-up": '"scroll up"',
};
const lines = ["one", "two", "three", "four"].map((word) => `<div>${word}</div>`).join("");

/** The calls since the last time, without those that only tell where the selection is. */
async function takeCalls(page: LoadedPage): Promise<unknown[]> {
  // "selectionchange" comes with the next frame.
  await page.view.evaluate("new Promise((done) => setTimeout(done, 60))");
  // splice(0) hands over the whole list and empties it in the same step, so no call is counted
  // twice or lost between reading and clearing.
  return page.view.evaluate(() => window.nativeCalls.splice(0));
}

/** Where the text of each line lies: how far from the top of its line depends on the font. */
function measureTexts({ view }: LoadedPage): Promise<{ top: number; bottom: number }[]> {
  return view.evaluate(() =>
    Array.from(document.querySelectorAll("#content_body > div"), (line) => {
      // A range around the contents gives the box of the letters, as the selection's own
      // rectangles do; the box of the div may be higher.
      const text = document.createRange();
      text.selectNodeContents(line);
      const { top, bottom } = text.getBoundingClientRect();
      return { top, bottom };
    }),
  );
}

// The suffix "7" becomes part of the function names, hence startEditing7 and getContentHTML7. The
// mark itself stays in the content: the last line expects it still behind "you!".
it("reports its content, puts the caret at its mark and leaves the focus alone", async () => {
  const body = 'Hello <b>you</b><i id="cursor-target"></i><br>Nora';
  const page = await openCompose(body, { values: { suffix: "7" } });
  expect(await page.calls("loaded")).toEqual([[body]]);
  // Checked before startEditing7 is called, which is what lets the typing below reach the content.
  expect(await page.view.evaluate("document.activeElement === document.body")).toBe(true);

  await page.call("startEditing7");
  await page.view.keyboard.type("!");
  expect(await page.call("getContentHTML7")).toBe(body.replace("you", "you!"));
});

it("focuses the content and reports the tap", async () => {
  const page = await openCompose(lines);
  const box = await page.view.getByText("two").boundingBox();
  await page.tap("text=two");
  await expect.poll(() => page.calls("clicked")).toHaveLength(1);
  const [[y] = []] = await page.calls("clicked");
  // A precision of -1 allows a difference of less than 5, enough for rounding between the middle
  // of the box and the reported tap.
  expect(Number(y)).toBeCloseTo((box?.y ?? 0) + (box?.height ?? 0) / 2, -1);
  expect(await page.view.evaluate("document.activeElement.id")).toBe("content_body");
});

it.each([
  '<form method="post" action="https://evil.test/"><button>Tap</button></form>',
  '<svg><a href="https://evil.test/"><text y="20">Tap</text></a></svg>',
  '<base href="https://evil.test/"><b>Tap</b>',
])("stays when a quoted mail wants to lead away: %s", async (markup) => {
  const page = await openCompose(`<blockquote>${markup}</blockquote>`);
  const asked: string[] = [];
  // Listening begins once the page is open, so its own loading does not count.
  page.view.on("request", (request) => asked.push(request.url()));
  await page.tap("text=Tap");
  await expect.poll(() => page.calls("clicked")).toHaveLength(1);
  // Enter in a field sends a form without any tap.
  await page.view.evaluate("document.querySelector('form')?.submit()");
  // A request that must not come cannot be waited for, so the page gets a tenth of a second to
  // make one.
  await page.view.waitForTimeout(100);
  expect(asked).toEqual([]);
});

// Both taps are reported as clicks, yet the "!" lands behind "two" and not in the field, whose
// value would not show in the HTML anyway.
it("leaves the caret in its place when a field of a quoted mail is tapped", async () => {
  const page = await openCompose('<div>one</div><div>two</div><input value="Name">');
  await page.tap("text=two");
  await page.tap("input");
  await expect.poll(() => page.calls("clicked")).toHaveLength(2);
  await page.view.keyboard.type("!");
  expect(await getHtml(page)).toBe('<div>one</div><div>two!</div><input value="Name">');
});

it("tells which border of the selection has moved, and where", async () => {
  // The first selection reaches from the first line to the last. Going from there to lines two and
  // three moves both borders at once, which is why the first report names no border.
  const page = await openCompose(`${lines}|`.replace("one", "o|ne"), { values: codes });
  const select = async (from: number, to: number) => {
    await page.view.evaluate(
      ([first = 0, last = 0]) => {
        const texts = Array.from(
          document.querySelectorAll("#content_body > div"),
          (line) => line.firstChild,
        );
        const [start, end] = [texts[first], texts[last]];
        if (start && end) {
          // Offsets 1 and 2 lie inside each word, so the range holds a letter even when both ends
          // are in the same line.
          getSelection()?.setBaseAndExtent(start, 1, end, 2);
        }
      },
      [from, to],
    );
    return takeCalls(page);
  };
  const [first, second, third, fourth] = await measureTexts(page);
  const report = (...args: unknown[]) => [["selectionChanged", args]];
  await takeCalls(page);

  expect(await select(1, 2)).toEqual(report(second?.top, third?.bottom, "border no", "scroll no"));
  expect(await select(1, 3)).toEqual(
    report(second?.top, fourth?.bottom, "border bottom", "scroll down"),
  );
  // The bottom border goes back from line four to line three, so the report gives the top of line
  // three in place of its bottom.
  expect(await select(1, 2)).toEqual(report(second?.top, third?.top, "border bottom", "scroll up"));
  expect(await select(0, 2)).toEqual(report(first?.top, third?.bottom, "border top", "scroll up"));
  expect(await select(2, 2)).toEqual(
    report(third?.bottom, third?.bottom, "border top", "scroll down"),
  );
  // The key collapses the selection to its end, still in line three: top and bottom stay the same,
  // and nothing is sent.
  await page.view.keyboard.press("ArrowRight");
  expect(await takeCalls(page)).toEqual([]);
});

it("measures the empty line that Enter opens, and leaves no trace", async () => {
  const page = await openCompose("<div>one|</div><div>two</div>", { values: codes });
  // Measured before Enter, because the new empty line will lie just where the second line lies
  // now.
  const [, second] = await measureTexts(page);
  await takeCalls(page);
  await page.view.keyboard.press("Enter");
  const html = "<div>one</div><div><br></div><div>two</div>";
  expect(await takeCalls(page)).toEqual([
    ["contentChanged", [html]],
    ["selectionChanged", [second?.top, second?.bottom, "border no", "scroll no"]],
  ]);
  expect(await getHtml(page)).toBe(html);
  // The argument forces a report, but the empty line has not moved since the last one, so even
  // this call stays silent.
  await page.call("notifySelectionChanged_body", true);
  expect(await takeCalls(page)).toEqual([]);
});

// Line breaks become br elements and markup is escaped to plain text. In the first case the
// selected "two" is replaced. In the last, both breaks of the text are kept in addition to the one
// already there, and the caret stands before that one.
it.each([
  { body: "<div>one |two| three</div>", text: "a\nb", result: "<div>one a<br>b! three</div>" },
  { body: "one| two", text: " <b>", result: "one &lt;b&gt;! two" },
  {
    body: "<div>one|</div><div>two</div>",
    text: "\n",
    result: "<div>one<br>!</div><div>two</div>",
  },
  { body: "one|<br>two", text: "a\n\n", result: "onea<br><br>!<br>two" },
])("inserts $text into $body and goes on behind it", async ({ body, text, result }) => {
  const page = await openCompose(body);
  await takeCalls(page);
  await page.call("insertTextInCurrentCursorPosition_body", text);
  // Exactly one report for the whole insertion, and it must match the content as it stands before
  // the "!" is typed.
  expect(await page.calls("contentChanged")).toEqual([[await getHtml(page)]]);
  await page.view.keyboard.type("!");
  expect(await getHtml(page)).toBe(result);
});

it("inserts nothing without a caret in the content", async () => {
  const page = await openCompose("one");
  await page.call("insertTextInCurrentCursorPosition_body", "two");
  expect(await getHtml(page)).toBe("one");
  expect(await page.calls("contentChanged")).toEqual([]);
});

it("appends text and leaves the caret where it was", async () => {
  const page = await openCompose("<div>one|</div>");
  await page.call("insertTrailingTextAndRestoreSelection_body", "Nora\nLind");
  // Unlike text inserted at the caret, the trailing text keeps its line break as a plain
  // character; only the two br before it are added.
  expect(await page.calls("contentChanged")).toEqual([["<div>one</div><br><br>Nora\nLind"]]);
  await page.view.keyboard.type("!");
  expect(await getHtml(page)).toBe("<div>one!</div><br><br>Nora\nLind");
});

it("brings the quoted mail once, without anything that could run", async () => {
  const kept =
    "<style>p { color: red }</style>one " +
    '<p id="title" class="c" style="margin: 0"><img src="cid:1"><img src="content://mail/2"></p>two';
  // The writer's own text carries an id too, and must come through the expansion unchanged.
  const written = '<b id="show-quoted-content_body">Hi</b>';
  const page = await openCompose(written, {
    values: { render_show_quote: true },
    native: {
      getQuote: `${kept}<script>Compose.stolen()</script><img src="data:," onerror="Compose.stolen()"><iframe srcdoc="<script>parent.Compose.stolen()</script>"></iframe>`,
    },
  });
  await takeCalls(page);
  await page.tap("text=Show quoted text");
  // The script and the iframe are gone as a whole, while the last picture stays and loses only its
  // handler. Styles, ids, classes and the addresses of the other pictures are kept.
  const html = `${written}${kept}<img src="data:,">`;
  await expect.poll(() => page.calls("contentChanged")).toEqual([[html]]);
  const names = (await takeCalls(page)).map((call) => Array.isArray(call) && call[0]);
  // The order counts: the quote is fetched, its expansion announced, and only then the new content
  // reported.
  expect(names.slice(0, 3)).toEqual(["getQuote", "quoteExpanded", "contentChanged"]);
  expect(names).not.toContain("stolen");
  expect(await page.view.locator(".strike").count()).toBe(0);
});

it("brings a log of many lines", async () => {
  // This gives 130,000 sibling nodes, and the count below demands every one of them, however they
  // are moved into the page.
  const getQuote = "<br>".repeat(130_000);
  const page = await openCompose("", { values: { render_show_quote: true }, native: { getQuote } });
  await page.tap("text=Show quoted text");
  expect(await page.view.locator("br").count()).toBe(130_000);
});

it("runs no handler that the body brings, also after a quote is parted", async () => {
  const page = await openCompose(
    'Hi<img src="data:," onerror="Compose.stolen()"><blockquote>one| two</blockquote>',
  );
  // Parting a quote writes the whole content anew through innerHTML, so the picture is parsed a
  // second time and its handler could get another chance.
  await page.view.keyboard.press("Enter");
  expect(await page.view.locator("blockquote").count()).toBe(2);
  // The bracket and quote before the word match a recorded call by that name, not the same word
  // inside reported HTML.
  expect(JSON.stringify(await takeCalls(page))).not.toContain('["stolen"');
});

it("calls a function with the arguments that the native side keeps", async () => {
  // The native side answers with a JSON array of arguments. The page passes on the number 5 to ask
  // for it, then calls the function with "\n two", whose line break becomes a br.
  const page = await openCompose("one|", { native: { getProxiedJsParams: '["\\n two"]' } });
  await page.view.evaluate("proxiedJsCall(insertTextInCurrentCursorPosition_body, 5)");
  expect(await page.calls("getProxiedJsParams")).toEqual([[5]]);
  expect(await getHtml(page)).toBe("one<br> two");
});

// An empty body, a lone br and a div around one all look empty to the writer, so each must show
// the hint, and show it again once the only letter is deleted.
it.each(["", "<br>", "<div><br></div>"])("shows the hint in an empty mail: %s", async (body) => {
  const page = await openCompose(body);
  const hint = () =>
    page.view.evaluate(
      "getComputedStyle(document.querySelector('#content_body'), '::before').content",
    );
  expect(await hint()).toBe('"Write a message"');
  await page.tap("#content_body");
  await page.view.keyboard.type("a");
  expect(await hint()).toBe("none");
  await page.view.keyboard.press("Backspace");
  expect(await hint()).toBe('"Write a message"');
});

it("keeps the light letters of the dark theme out of the mail", async () => {
  const page = await openCompose(
    '<blockquote style="color: #222">one</blockquote><span style="font-size: 14px">|two</span>',
    { values: { "dark-theme": true } },
  );
  // Backspace at the start of the span joins it to the quote. A browser may write computed styles
  // into the markup when it merges blocks, and the theme's letter colour must not get in that way.
  await page.view.keyboard.press("Backspace");
  expect(await getHtml(page)).toMatch(/^<blockquote.*one.*two.*<\/blockquote>$/);
  expect(await getHtml(page)).not.toContain("227, 229, 233");
});

it("keeps what is written on the screen, whatever width a quoted mail gives its page", async () => {
  // The quoted style aims at the body of the page and uses !important, so it would win over
  // ordinary rules if it were applied as it is.
  const style = "<style>body { width: 640px !important; min-width: 600px; }</style>";
  const page = await openCompose(`<p>${"word ".repeat(50)}</p><blockquote>${style}A</blockquote>`);
  const { width = 0 } = (await page.view.locator("p").boundingBox()) ?? {};
  expect(width).toBeLessThan(390);
});

it("works in a web view of 2017", async () => {
  const page = await openCompose("<blockquote>one| two</blockquote>", { isOld: true });
  await page.view.keyboard.press("Enter");
  await page.call("insertTextInCurrentCursorPosition_body", "a\nb");
  // The text goes between the halves, before the br that parting has put there: "a", a break for
  // the newline, "b", then that br. The space that begins the second half is kept.
  expect(await getHtml(page)).toBe(
    "<blockquote>one</blockquote>a<br>b<br><blockquote> two</blockquote>",
  );
});
