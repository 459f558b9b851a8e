/*
 * Feeds markup to registerQuotes and checks what it leaves in the storage and in the body: the
 * tree of quotes, the emptied quotations, the trimmed blank lines and the time taken. Each test
 * goes through fold, which starts from a fresh storage. The paths between quotes are asked of the
 * storage itself.
 */
import { expect, test } from "vitest";
import { registerQuotes } from "./registerQuotes.ts";
import { Storage } from "./Storage.ts";

function fold(markup: string) {
  const template = document.createElement("template");
  // Line breaks and indentation of the test's own layout go, so that they do not count as text
  // between quotes.
  template.innerHTML = markup.replace(/\n\s*/g, "");
  const storage = new Storage();
  const containers: Element[] = [];
  registerQuotes(template.content, storage, (container) => {
    containers.push(container);
    return `w${containers.length}`;
  });
  // Ids are compared by their distance from the first one, so no test depends on where the
  // counting starts: with a first id of 5, an id of 7 is place 2. A quote without a parent shows
  // as "-".
  const [first] = storage.quotes.keys();
  /** Ids that count from the first quote of the body. */
  const place = (id: string | undefined) => (id ? Number(id) - Number(first) : "-");
  // The template itself is returned, since its innerHTML can be read, while its content is a
  // fragment and has none.
  return { storage, place, quotes: [...storage.quotes.values()], body: template };
}

test("the tree of quotes: parents, children, torn and empty ones", () => {
  const { quotes, place } = fold(`
    <blockquote data-quote-id="7" data-widget-id="7">text
      <blockquote>a <q>b</q>
        <blockquote><blockquote>c</blockquote> </blockquote>
      </blockquote><div> </div>
    </blockquote>
    an answer
    <blockquote><blockquote>last but for an empty one</blockquote></blockquote>
    <blockquote> <div>&nbsp;</div></blockquote>`);
  // Each string reads: place, parent, children, then the flags. Thus "1 0 2,3" is the second
  // quote, inside the first and holding the third and fourth. A quote without children keeps an
  // empty field, hence the trailing space in "2 1 ". The last blockquote, with nothing but blanks,
  // gets no entry.
  expect(
    quotes.map(({ id, parentQuoteId, children, isTorn, isEmpty }) =>
      [
        place(id),
        place(parentQuoteId),
        children.map(place).join(),
        isTorn && "torn",
        isEmpty && "empty",
      ]
        .filter((field) => field !== undefined && field !== false)
        .join(" "),
    ),
  ).toEqual(["0 - 1", "1 0 2,3", "2 1 ", "3 1 4 torn empty", "4 3 ", "5 - 6 empty", "6 5  torn"]);
});

test("the body keeps an emptied quotation for each root, and other markup as it was", () => {
  const { body, quotes } = fold(`
    <p>Hi</p><a href="#a"><b style="background: url(a)"></b></a>
    <blockquote class="c"><br>one</blockquote><blockquote> </blockquote>
    <q><blockquote>plain</blockquote></q>`);
  const [{ id, content } = { id: "", content: "" }] = quotes;
  // The storage keeps the whole quotation and the body its empty shell; both carry the same id,
  // which ties them together.
  expect(content).toBe(`<blockquote class="c" data-quote-id="${id}"><br>one</blockquote>`);
  expect(body.innerHTML).toBe(
    `<p>Hi</p><a href="#a"><b style="background: url(a)"></b></a>` +
      `<div><blockquote class="c" data-quote-id="${id}"></blockquote></div>` +
      `<blockquote> </blockquote><q><blockquote>plain</blockquote></q>`,
  );
});

test.each([
  "On 5 Jan 2020, Ann Lee wrote:",
  `<a href="mailto:ann@x.example"><b>Ann Lee</b></a> wrote:`,
])("no blank lines are left above a quote, where %s was", (line) => {
  // Breaks above the quote go at every depth here, along with the author's line, while the one
  // before "Bye" stays.
  const { body, quotes } = fold(`
    <div>Hi<br><br></div><div><div>${line}<br></div><br>
    <blockquote>one</blockquote></div><br>Bye`);
  expect(body.innerHTML).toBe(
    `<div>Hi</div><div><div><blockquote data-quote-id="${quotes[0]?.id}"></blockquote></div></div><br>Bye`,
  );
});

test("paths lead up to the quote asked for, and are empty where it is not above", () => {
  const { storage, quotes } = fold(
    "<blockquote>a<blockquote>b<blockquote>c</blockquote></blockquote></blockquote>",
  );
  const [root = "", middle = "", leaf = ""] = quotes.map(({ id }) => id);
  // A path includes both its ends and starts at the lower one. A quote has no path to itself as
  // root, and none down to its own child.
  expect(storage.getPathToRoot(leaf)).toEqual([leaf, middle, root]);
  expect(storage.getPathToParent(leaf, middle)).toEqual([leaf, middle]);
  expect(storage.getPathToRoot(root)).toEqual([]);
  expect(storage.getPathToParent(middle, leaf)).toEqual([]);
});

test("neither long threads, nor many pieces, nor deep blocks keep the page waiting", () => {
  // A thread of depth 100 holds 100 nested quotes and 80 × 100 = 8,000 paragraphs.
  const thread = (depth: number): string =>
    depth === 0
      ? ""
      : `${"<p>Some words of <b>a</b> paragraph</p>".repeat(80)}John Smith wrote:<blockquote>${thread(depth - 1)}end</blockquote>`;
  const pieces = `${"<i>a </i>".repeat(10_000)}<blockquote>b</blockquote>`;
  const blocks = `${"<div>".repeat(400)}a${"</div>".repeat(400)}<blockquote>b</blockquote>`;
  for (const markup of [thread(100), pieces, blocks]) {
    // The clock starts after the markup is built, but it includes the browser's parsing of it
    // inside fold.
    const start = performance.now();
    fold(markup);
    expect(performance.now() - start).toBeLessThan(500);
  }
});
