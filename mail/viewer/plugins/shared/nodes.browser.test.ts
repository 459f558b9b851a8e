/*
 * Tests the helpers that judge nodes as empty or as outermost quotes, and the depth-first walk, on
 * trees that a real browser has parsed. Each test gets a detached tree of its own from parse, so
 * nothing carries over between them.
 */
import { expect, test } from "vitest";
import { isEmptyElement, isRootQuote, traverseDOMDepthFirst } from "./nodes.ts";

function parse(markup: string): Element {
  const box = document.createElement("div");
  box.innerHTML = markup;
  return box;
}

// The last row starts with a text node: isEmptyElement answers true for elements alone, so even
// blank text gives false.
test.each([
  ["<div> &nbsp;\ufeff<span></span></div>", true],
  ["<div> <br></div>", false],
  ["<br>", false],
  ["<div><svg></svg></div>", false],
  ["<div><inline-image>cid</inline-image></div>", false],
  ['<a href="#x"><b style="background: url(logo.png)"></b></a>', false],
  ['<div style="border-top: 1px solid red"></div>', false],
  ['<div><a name="here"></a></div>', false],
  ['<div><a class="logo" href="https://x.example"></a></div>', false],
  ['<div><a class="logo"></a></div>', true],
  ['<p id="x" style="background-color: white; border: none; min-height: 14px"></p>', true],
  [" ", false],
])("%s is empty: %s", (markup, isEmpty) => {
  const { firstChild } = parse(markup);
  expect(firstChild && isEmptyElement(firstChild)).toBe(isEmpty);
});

test("a quote inside an inline quotation is no root", () => {
  const [outer, inner] = parse("<q>a<blockquote>b</blockquote></q>").querySelectorAll("*");
  expect([outer, inner].map((quote) => quote && isRootQuote(quote))).toEqual([true, false]);
});

test("the walk goes in document order, sees what a callback changes and skips whole subtrees", () => {
  const root = parse("<a><b></b></a><i><u></u></i><s><p></p></s>");
  const seen: string[] = [];
  traverseDOMDepthFirst(
    root,
    () => true,
    (node) => {
      seen.push(node.nodeName);
      if (node.nodeName === "A") {
        node.textContent = "";
      }
    },
    (node) => node.nodeName === "I",
  );
  expect(seen).toEqual(["DIV", "A", "S", "P"]);
});
