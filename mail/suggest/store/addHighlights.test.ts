/*
 * Checks where addHighlights puts its tags, that it escapes the text inside and around them, and
 * what it returns unchanged.
 */
import { expect, it } from "vitest";
import { addHighlights } from "./addHighlights.ts";

const marked = (text: string) => `<span class="msearch-highlight">${text}</span>`;

// The emoji in the last row takes two code units, so the "a" after it stands at 2.
it.each([
  ["mail", [[0, 2]], `${marked("ma")}il`],
  ["mail", [[2, 4]], `ma${marked("il")}`],
  ["mail", [], "mail"],
  // Several ranges that start or end at one place share one tag.
  [
    "mail",
    [
      [1, 3],
      [1, 3],
    ],
    `m${marked("ai")}l`,
  ],
  [`<a & "b">`, [[1, 2]], `&lt;${marked("a")} &amp; &quot;b&quot;&gt;`],
  ["<&", [[0, 2]], marked("&lt;&amp;")],
  ["😀ab", [[2, 3]], `😀${marked("a")}b`],
])("marks %s at %j", (text, ranges, markup) => {
  expect(
    addHighlights(
      text,
      ranges.map(([s = 0, e = 0]) => ({ s, e })),
    ),
  ).toBe(markup);
});

it("leaves a text alone that is empty, missing or has no ranges", () => {
  expect(addHighlights("", [])).toBe("");
  expect(addHighlights(undefined, [])).toBeUndefined();
  // Without ranges the text counts as ready markup.
  expect(addHighlights("<b>ready</b>", undefined)).toBe("<b>ready</b>");
});
