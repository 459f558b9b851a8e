/*
 * Runs whole texts through the transform and compares the markup, headings, title and log that
 * come out. Most cases go through two helpers, one giving the raw markup and one without anchors
 * and line breaks. The log is shared by the whole module, so it is emptied before each test.
 */
import { beforeEach, expect, it } from "vitest";
import { log } from "./log.ts";
import { qvdTransform } from "./transform.ts";

// Messages outlive a single transform; left in place, they would show up in the exact lists that
// later tests expect.
beforeEach(() => log.clear());

const toHtml = (text: string, options = {}) => qvdTransform(text, options).result.html;
/** Without what tells one drawing from another. */
const toPlainHtml = (text: string) =>
  toHtml(text)
    .replace(/<a [^>]*qvd-anchor[^>]*><\/a>/g, "")
    .replace(/\n/g, "");

it("shows an empty text, a missing one and empty front matter as nothing", () => {
  // The exact comparison also proves that `title` and `assets` are left out, not set to undefined.
  expect(qvdTransform("").result).toEqual({ html: "", headings: [], meta: {} });
  expect(qvdTransform(undefined).result.html).toBe("");
  expect(qvdTransform("---\n---\n").result).toEqual({ html: "", headings: [], meta: {} });
});

it("breaks lines, escapes markup and leaves bare addresses alone", () => {
  expect(toHtml("a\nb <b>c</b> https://a.example")).toBe(
    "<p>a<br>\nb &lt;b&gt;c&lt;/b&gt; https://a.example</p>\n",
  );
});

it("reads front matter off the top only", () => {
  // Further down the dashes are ordinary markdown: the first line of them is a rule, and the
  // second turns "x: 1" into a heading.
  const { result } = qvdTransform("---\ntitle: T\n---\ntext\n\n---\nx: 1\n---");
  expect(result.meta).toEqual({ title: "T" });
  expect(result.html).toContain("<hr>");
  // Broken front matter is logged with the path of the document and then thrown on to the caller.
  expect(() => qvdTransform("---\na: [\n---\n", { path: "doc" })).toThrow();
  expect(log.get().error).toEqual(["ERR  Error occurred in doc"]);
});

it("lets attributes name and style an element, but not run script", () => {
  const html = toHtml(
    '[x](https://a.example){.c #i data-a=1 target=_blank onclick="alert(1)" href="javascript:alert(1)"}',
  );
  // The href of the link itself wins over the one in braces, and the handler is dropped.
  expect(html).toContain('href="https://a.example" class="c" id="i" data-a="1" target="_blank"');
  expect(html).not.toMatch(/onclick|javascript/);
});

it("gives the title and a table of contents", () => {
  const { result } = qvdTransform("# A *b*\n\n## One\n\n### Two `c`\n\n#### Lost?\n\n## Three", {
    extractTitle: true,
  });
  // Emphasis makes the title several tokens, so it is rendered as markup; a plain title comes back
  // as bare text.
  expect(result.title).toBe("A <em>b</em>");
  expect(result.html).not.toContain("<h1");
  expect(result.headings).toMatchObject([
    { title: "One", href: "#one", items: [{ title: "Two c", items: [{ title: "Lost?" }] }] },
    { title: "Three" },
  ]);
  // A level 3 heading ahead of the first level 2 heading has no parent and doesn't appear at the
  // top of the list.
  expect(qvdTransform("### x\n\n## y\n\n#### z").result.headings).toMatchObject([{ title: "y" }]);
  // Here the title is only read, while `extractTitle` above also takes the heading out.
  expect(qvdTransform("# T\n\nx", { needTitle: true }).result).toMatchObject({ title: "T" });
});

// A repeated heading gets a number behind its id, and of several custom ids the first one goes on
// the heading.
it.each([
  ["## Intro\n\n## Intro", ["intro", "intro1"]],
  ["## Setup {#start}", ["start"]],
  ["## A {#a} {#b}", ["a"]],
  ["## Über uns!", ["über-uns"]],
])("gives the headings of %j their ids", (text, ids) => {
  const html = toHtml(text);
  expect([...html.matchAll(/<h2 id="(.*?)"/g)].map(([, id]) => id)).toEqual(ids);
});

it("takes custom ids out of a heading, and links to each", () => {
  const html = toHtml("## A {#a} {#b}");
  // The second id lives on an anchor of its own inside the heading, so links to either one arrive.
  expect(html).toMatch(/^<h2 id="a"><a href="#b"[^>]* id="b"><\/a><a href="#a"[^>]*><\/a>A<\/h2>/);
  // Inside square brackets the same braces are plain text.
  expect(toHtml("## Write [{#T}]")).toContain("[{#T}]</h2>");
});

it("draws notes with their titles, one in the other", () => {
  // Joined by blank lines, since each tag must be a paragraph of its own to count.
  const text = [
    "{% note info %}",
    "one",
    '{% note tip "Mine" %}',
    "two",
    "{% endnote %}",
    "{% endnote %}",
  ].join("\n\n");
  // The outer note gives no title and falls back to the Russian one; the inner brings its own.
  expect(toPlainHtml(text)).toBe(
    '<div class="qvd-note qvd-accent-info" note-type="info"><p><strong>Примечание</strong></p><p>one</p>' +
      '<div class="qvd-note qvd-accent-tip" note-type="tip"><p><strong>Mine</strong></p><p>two</p></div></div>',
  );
  // A note with nothing between its tags is still drawn.
  expect(toHtml("{% note alert %}\n\n{% endnote %}", { lang: "en" })).toContain("Alert");
});

// In the second text the line breaks are single, so both tags fall into one paragraph and neither
// counts as a tag.
it.each([
  ["{% note danger %}", "warn", "WARN Incorrect syntax for notes"],
  ["{% note info %}\ntext\n{% endnote %}", "warn", "WARN Incorrect syntax for notes"],
  ["{% note info %}", "error", "ERR  Note must be closed"],
  ['{% cut "x" %}', "error", "ERR  Cut must be closed"],
] as const)("leaves %j as text and says so once", (text, level, message) => {
  // This extra run logs the message once already; the list below must still hold it a single time
  // after the next.
  toHtml(text);
  expect(toHtml(text)).toContain(text.split("\n")[0]?.replace(/"/g, "&quot;"));
  expect(log.get()[level]).toEqual([message]);
});

it("draws cuts", () => {
  // Markup in the title of a cut is escaped, not rendered.
  expect(toPlainHtml('{% cut "A <b>" %}\n\ntext\n\n{% endcut %}')).toBe(
    '<div class="qvd-cut"><div class="qvd-cut-title">A &lt;b&gt;</div><div class="qvd-cut-content"><p>text</p></div></div>',
  );
});

it("makes tabs of a list", () => {
  const html = toPlainHtml(
    "{% list tabs %}\n\n- *One*\n\n  first\n\n- Two\n\n  - a\n\n{% endlist %}\n\nafter",
  );
  // The quote right after the class name keeps the panels out, whose class begins the same way.
  const strip = [...html.matchAll(/class="(qvd-tab(?: active)?)"[^>]*>(.*?)<\/div>/g)];
  // Titles appear as they are written, with the asterisks.
  expect(strip.map(([, name, title]) => [name, title])).toEqual([
    ["qvd-tab active", "*One*"],
    ["qvd-tab", "Two"],
  ]);
  expect(html).toMatch(/qvd-tab-panel active"[^>]*><p>first<\/p><\/div>/);
  // A list within an item remains a list in its panel, and the text behind the closing tag follows
  // the tabs.
  expect(html).toMatch(/data-title="Two"><ul><li>a<\/li><\/ul><\/div><\/div><p>after<\/p>$/);
  // Without the end tag the paragraph is kept, with only the mark added.
  expect(toHtml("{% list tabs %}")).toBe('<p QVD005="true">{% list tabs %}</p>\n');
  expect(toHtml("`{% list tabs %}`")).toContain("<code>");
});

it("puts a copy button with its own animation beside each block of code", () => {
  const html = toHtml("```\n<a>\n```\n\n```js\nb\n```");
  expect(html).toContain("<pre><code>&lt;a&gt;\n</code></pre>");
  // The ids have to differ, or one button would set off the animation of another.
  expect(html.match(/id="visibileAnimation-\d+"/g)).toEqual([
    'id="visibileAnimation-0"',
    'id="visibileAnimation-1"',
  ]);
});

it("leaves the code of known languages to a highlighter, and escapes the rest", () => {
  const highlighter = {
    className: "code",
    registerLanguage() {},
    // Fails on a question mark, to show that code the highlighter can't read is escaped like that
    // of an unknown language.
    highlight(code: string) {
      if (code.includes("?")) {
        throw new Error("unreadable");
      }
      return `<b>${code.trim()}</b>`;
    },
  };
  const html = toHtml("```js\na\n```\n```js\n<?>\n```\n```c\n<d>\n```", {
    highlighter,
    highlightLangs: { js: {} },
  });
  // The `s` flag lets the dot cross line breaks, which the escaped blocks contain.
  expect(html.match(/<pre>.*?<\/pre>/gs)).toEqual([
    '<pre><code class="code js"><b>a</b></code></pre>',
    '<pre><code class="language-js">&lt;?&gt;\n</code></pre>',
    '<pre><code class="language-c">&lt;d&gt;\n</code></pre>',
  ]);
});

// The second address fits no pattern, so it is used whole as the id and has to arrive encoded.
it.each([
  ["@[youtube](https://www.youtube.com/watch?v=abcdefghijk)", "youtube.com/embed/abcdefghijk"],
  ['@[Vimeo](1"onload=x)', "vimeo.com/video/1%22onload%3Dx"],
])("embeds the video of %s", (text, source) => {
  expect(toHtml(`see ${text} now`)).toMatch(/^<p>see <div.*<iframe.*<\/div> now<\/p>/);
  expect(toHtml(text)).toContain(source);
});

it("leaves videos of strangers as text", () => {
  expect(toHtml("@[constructor](x)")).toContain("@");
  // A known service with an empty address uses up the text and draws nothing, which leaves an
  // empty paragraph.
  expect(toHtml("@[youtube]()")).toBe("<p></p>\n");
});

/**
 * Builds the expected markup; called without rows it gives a table with an empty body.
 */
const table = (...rows: string[][]) =>
  `<table><tbody>${rows.map((cells) => `<tr>${cells.map((cell) => `<td>${cell}</td>`).join("")}</tr>`).join("")}</tbody></table>`;

// In order: a short row that is filled up, cells over several lines with an escaped bar, a table
// in a cell, a table without rows, a single cell, and one that never ends.
it.each([
  ["#|\n|| a | b ||\n|| c ||\n|#", table(["<p>a</p>", "<p>b</p>"], ["<p>c</p>", ""])],
  [
    "#|\n||\n\n- x\n- y\n\n|\n\nb \\| c\n\n||\n|#",
    table(["<ul><li>x</li><li>y</li></ul>", "<p>b | c</p>"]),
  ],
  ["#|\n|| a | #|\n|| i | j ||\n|# ||\n|#", table(["<p>a</p>", table(["<p>i</p>", "<p>j</p>"])])],
  ["#|\n|#\nafter", `${table()}<p>after</p>`],
  ["#|\n|| a ||\n|#", table(["<p>a</p>"])],
  ["#|\n\nx", '<table QVD004="true"></table><p>#|</p><p>x</p>'],
])("reads the table %j", (text, html) => {
  expect(toPlainHtml(text)).toBe(html);
});

it("keeps code in a cell whole", () => {
  const html = toHtml("#|\n||\n\n```\na || b | c\n```\n\n||\n|#");
  expect(html).toContain("a || b | c");
  // A single cell shows that the bars between the fences split nothing.
  expect(html.match(/<td>/g)).toHaveLength(1);
});
