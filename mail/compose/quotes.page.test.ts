/*
 * Drives the compose page with real keys, mouse and clipboard, and compares the markup it hands
 * out. The first table parts quotes with Enter, the second holds places where Enter stays with the
 * editor. The last two tests walk through undo and redo, where the caret has to come back as well
 * as the markup. The bars in the bodies are gone before a test reads the markup for the first
 * time.
 */
import { expect, it } from "vitest";
import { getHtml, openCompose } from "./openCompose.fixture.ts";

/**
 * A quote that holds only this has no words, yet must not be taken for an empty one.
 */
const picture = '<img src="data:,">';

/** The answer that is typed after Enter is "!". */
it.each([
  {
    where: "in the middle of a text",
    body: '<blockquote type="cite" style="color: red">one| two</blockquote>',
    result:
      '<blockquote type="cite" style="color: red">one</blockquote>!<br>' +
      '<blockquote type="cite" style="color: red"> two</blockquote>',
  },
  {
    where: "at the start",
    body: "<div>Hi</div><blockquote><div><b>|one</b></div></blockquote>",
    result: "<div>Hi</div>!<br><blockquote><div><b>one</b></div></blockquote>",
  },
  {
    where: "at the start, right below a text",
    body: "Hi<blockquote>|one</blockquote>",
    result: "Hi<div></div>!<br><blockquote>one</blockquote>",
  },
  {
    where: "at the end",
    body: "<blockquote><div>one|</div></blockquote>two",
    result: "<blockquote><div>one</div></blockquote>!<br>two",
  },
  {
    where: "before the line break that ends the quote",
    body: "<blockquote>one|<br></blockquote>",
    result: "<blockquote>one</blockquote>!",
  },
  {
    where: "before an empty line",
    body: "<blockquote>one|<br><br>two</blockquote>",
    result: "<blockquote>one</blockquote>!<br><blockquote>two</blockquote>",
  },
  {
    where: "in nested quotes",
    body:
      '<section><blockquote id="a"><div title="a > b"><p>one</p><blockquote class="c">' +
      "<b>two <i>thr|ee</i></b> four</blockquote>five</div></blockquote></section>",
    result:
      '<section><blockquote id="a"><div title="a > b"><p>one</p><blockquote class="c">' +
      "<b>two <i>thr</i></b></blockquote></div></blockquote>!<br>" +
      '<blockquote id="a"><div title="a > b"><blockquote class="c">' +
      "<b><i>ee</i></b> four</blockquote>five</div></blockquote></section>",
  },
  {
    where: "with a selection",
    body: "<blockquote>one |two</blockquote><div>three|</div>",
    result: "<blockquote>one </blockquote>!<br><blockquote>two</blockquote><div>three</div>",
  },
  {
    where: "behind a picture",
    body: `<blockquote>${picture}| one</blockquote>`,
    result: `<blockquote>${picture}</blockquote>!<br><blockquote> one</blockquote>`,
  },
  {
    where: "beside quotes that hold nothing",
    body:
      "one<blockquote> <br></blockquote>two<blockquote><div><blockquote></blockquote></div></blockquote>" +
      "<blockquote><p></p><p>three|</p></blockquote>",
    result: "one<div></div>two<blockquote><p>three</p></blockquote>!",
  },
  {
    where: "beside quotes that hold no words",
    body:
      `<blockquote>${picture}</blockquote><blockquote><hr>one</blockquote>` +
      "<blockquote><div><style>p { color: red }</style></div>two</blockquote>" +
      "<blockquote><table><tbody><tr><td></td><td>three</td></tr></tbody></table>|four</blockquote>",
    result:
      `<blockquote>${picture}</blockquote><blockquote><hr>one</blockquote>` +
      "<blockquote><div><style>p { color: red }</style></div>two</blockquote>" +
      "<blockquote><table><tbody><tr><td></td><td>three</td></tr></tbody></table></blockquote>" +
      "!<br><blockquote>four</blockquote>",
  },
  {
    where: "in a mail with marks of its own",
    body:
      'one <caret>two</caret><i title="<caret></caret>">three</i>' +
      "<blockquote>four <caret>fi|ve</caret></blockquote>",
    result:
      'one two<i title="<caret></caret>">three</i>' +
      "<blockquote>four fi</blockquote>!<br><blockquote>ve</blockquote>",
  },
])("parts a quote $where", async ({ body, result }) => {
  const page = await openCompose(body);
  await page.view.keyboard.press("Enter");
  // Enter has to be reported exactly once, with the markup as it stands before the answer is
  // typed. Each call is a list of arguments, hence the double brackets.
  expect(await page.calls("contentChanged")).toEqual([[await getHtml(page)]]);
  // Typing shows where the caret went: the "!" must land between the two parts, not in either of
  // them.
  await page.view.keyboard.type("!");
  // Newer browsers escape these in attributes.
  const html = String(await getHtml(page))
    .replace(/&lt;/g, "<")
    .replace(/&gt;/g, ">");
  expect(html).toBe(result);
});

it.each([
  "<blockquote>see <a href='https://a.test'>the| plan</a></blockquote>",
  "<blockquote><ul><li>one| two</li></ul></blockquote>",
  "<blockquote><table><tbody><tr><td>one| two</td></tr></tbody></table></blockquote>",
  "<div>one| two</div><blockquote> </blockquote>",
])("leaves Enter to the editor, and lets it undo, in %s", async (body) => {
  const page = await openCompose(body);
  const { keyboard } = page.view;
  // Read after the bar was removed, so it is the state that undoing has to reach.
  const before = await getHtml(page);
  await keyboard.type("typed");
  await keyboard.press("Enter");
  await keyboard.type("!");
  // The text as it is seen lets a new block, list item or line break count alike, whichever Enter
  // makes here. The rest of the old text follows the "!", hence the white space that ends the
  // pattern.
  const words = await page.view.locator("#content_body").innerText();
  expect(words.trim()).toMatch(/typed\n+!\s/);
  // Three inputs, five undos: once the content is back, those left over must leave it alone.
  for (let step = 0; step < 5; step++) {
    await keyboard.press("Control+z");
  }
  expect(await getHtml(page)).toBe(before);
});

// Mixes changes of the editor with changes made by script, since both have to share one order of
// undo steps.
it("undoes and redoes across quotes that were parted and texts that were inserted", async () => {
  const page = await openCompose("<div>Hi |Ann</div><blockquote>one two</blockquote>");
  const { keyboard } = page.view;
  // The first draft is the start, and draft n is the markup after step n: seven steps give eight
  // drafts.
  const drafts = [await getHtml(page)];
  const steps = [
    () => keyboard.type("dear "),
    () => page.call("insertTextInCurrentCursorPosition_body", "old\nfriend "),
    async () => {
      // The click sets the caret inside the words of the quote, so that Enter parts it there.
      await page.view.getByText("one").click({ position: { x: 20, y: 5 } });
      await keyboard.press("Enter");
    },
    () => keyboard.type("answer"),
    async () => {
      const word = page.view.getByText("two");
      const middle = { x: 20, y: 5 };
      // The double click selects the word; dragging it then moves it out of its quote, which takes
      // from one place and adds to another but has to be undone as one step.
      await word.dblclick({ position: middle });
      await word.dragTo(page.view.getByText("Hi"), { sourcePosition: middle });
    },
    async () => {
      await keyboard.press("Control+c");
      // The arrow gives up the selection, so the paste adds the word instead of replacing it.
      await keyboard.press("ArrowRight");
      await keyboard.press("Control+v");
    },
    () => keyboard.press("Control+v"),
  ];
  for (const step of steps) {
    await step();
    drafts.push(await getHtml(page));
  }
  const goBack = async () => {
    // The last draft is what the page shows now, so the way back begins with the one before it and
    // ends with the start.
    for (const draft of drafts.slice(0, -1).reverse()) {
      await keyboard.press("Control+z");
      expect(await getHtml(page)).toBe(draft);
    }
  };
  await goBack();
  // One undo too many at the start must count for nothing, or the first redo below would not lead
  // to the second draft.
  await keyboard.press("Control+z");
  for (const draft of drafts.slice(1)) {
    await keyboard.press("Control+Shift+z");
    expect(await getHtml(page)).toBe(draft);
  }
  // The slice is a list of one draft, which is just the argument list of the last report.
  expect((await page.calls("contentChanged")).pop()).toEqual(drafts.slice(-1));
  await goBack();
  // Typing after the way back shows that the caret returned, too: "my " lands behind "Hi ", where
  // the bar was.
  await keyboard.type("my ");
  expect(await getHtml(page)).toBe("<div>Hi my Ann</div><blockquote>one two</blockquote>");
});

// The caret's empty line lies between two line breaks and has no text in the markup. If undo put
// the caret into a line break, the "b" would become its child, which innerHTML leaves out.
it("shows what is inserted after an undo has led back to an empty line", async () => {
  const page = await openCompose("<div>one|<br>two</div>");
  await page.call("insertTextInCurrentCursorPosition_body", "\n");
  await page.view.keyboard.type("a");
  await page.view.keyboard.press("Control+z");
  await page.call("insertTextInCurrentCursorPosition_body", "b");
  expect(await getHtml(page)).toBe("<div>one<br>b<br>two</div>");
});
