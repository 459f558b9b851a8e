/*
 * Checks the text of getContent: the title that a language leads to, and the escaping of the
 * link's address.
 */
import { expect, it } from "vitest";
import { getContent } from "./getContent.ts";

// Here tr is listed among the readers of English, while uk and the unknown xx end at the Russian
// title.
it.each([
  ["tr", "Send an idea"],
  ["uk", "Отправить идею"],
  ["xx", "Отправить идею"],
])("titles the lamp for %s", (lang, title) => {
  expect(getContent({ lang, content: "html" })).toContain(`title="${title}"`);
});

it("escapes the address, and takes the base for an unknown variant", () => {
  const html = getContent({ key: "right", content: "html", ctx: { url: 'a"b&c\\', zIndex: 5 } });
  expect(html).toMatch(/^<a class="tools-lamp tools-lamp_side_right" href="a&quot;b&amp;c&#92;"/);
  expect(html).toContain("z-index: 5");
});
