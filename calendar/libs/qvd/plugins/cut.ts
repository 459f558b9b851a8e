/*
 * Replaces the paragraphs from an opening tag to its matching closing one with nested elements for
 * the title and the content. It runs before braces are read as attributes, while the tags are
 * still plain paragraph text.
 */
import type { MarkdownIt } from "markdown-it";
import { BEFORE_ATTRIBUTES } from "./attributes.ts";
import {
  getParagraph,
  makeTokens,
  nestedCloseTokenIdxFactory,
  PARAGRAPH_LENGTH,
} from "./blocks.ts";
import type { PluginOptions } from "./options.ts";

const OPENING = /^\{%\s*cut\s*["'|](.*)["'|]\s*%\}/;

const findClosing = nestedCloseTokenIdxFactory(
  "Cut",
  (text) => OPENING.test(text),
  (text) => text === "{% endcut %}",
);

/** Sections that open and close by their titles. */
export function qvdCut(parser: MarkdownIt, { path, log }: PluginOptions): void {
  parser.core.ruler.before(BEFORE_ATTRIBUTES, "cut", (state) => {
    const { tokens } = state;
    const { wrap, makeText } = makeTokens(state);
    for (let at = 0; at < tokens.length; ) {
      const [, title] = OPENING.exec(getParagraph(tokens, at) ?? "") ?? [];
      // The search starts past the opening paragraph, so an index found is never 0 and can be
      // tested as true.
      const closing = title !== undefined && findClosing(tokens, at + PARAGRAPH_LENGTH, path, log);
      if (title !== undefined && closing) {
        const content = tokens.slice(at + PARAGRAPH_LENGTH, closing);
        const cut = wrap("qvd_cut", "div", { class: "qvd-cut" }, [
          ...wrap("qvd_cut_title", "div", { class: "qvd-cut-title" }, [makeText(title)]),
          ...wrap("qvd_cut_content", "div", { class: "qvd-cut-content" }, content),
        ]);
        tokens.splice(at, closing + PARAGRAPH_LENGTH - at, ...cut);
      }
      // After a replacement, one step leads into the new tokens, so that cuts inside the content
      // are found too. An opening without an end is skipped as a whole paragraph.
      at += title === undefined || closing ? 1 : PARAGRAPH_LENGTH;
    }
  });
}
