import { expect, test } from "vitest";
import { BODIES } from "./bodies.fixture.ts";
import { mountQuotes } from "./mountQuotes.fixture.tsx";

function toTemplate(markup: string): DocumentFragment {
  const template = document.createElement("template");
  template.innerHTML = markup;
  return template.content;
}

function wordsOf(tree: Node): string[] {
  const texts = document.createTreeWalker(tree, NodeFilter.SHOW_TEXT);
  const words: string[] = [];
  while (texts.nextNode()) {
    words.push(...(texts.currentNode.textContent ?? "").split(/[\s,<>"]+/));
  }
  return words.filter(Boolean);
}

const countPictures = (tree: ParentNode) => tree.querySelectorAll("img, inline-image").length;

test.each(Object.entries(BODIES))(
  "%s: authors are found, no word or picture is lost",
  (_title, { markup, authors, droppedWords = "" }) => {
    const { container, plugin, click } = mountQuotes(markup);
    click("RootQuote-ExpandAll");
    const quotes = [...plugin.storage.quotes.values()];
    expect(quotes.map(({ meta }) => meta?.name ?? "")).toEqual(authors);

    const written = toTemplate(markup);
    expect(countPictures(container)).toBe(countPictures(written));
    const shown = wordsOf(container);
    // The drawn line says the same day and time in its own words.
    const dates = quotes.flatMap(({ meta }) => [meta?.datetime?.date, meta?.datetime?.time]);
    const left = [...shown, ...dates.join(" ").split(" ")];
    const lost = wordsOf(written).filter((word) => {
      const at = left.indexOf(word);
      left.splice(at, at < 0 ? 0 : 1);
      return at < 0;
    });
    expect(lost.filter((word) => !droppedWords.split(" ").includes(word))).toEqual([]);
  },
);
