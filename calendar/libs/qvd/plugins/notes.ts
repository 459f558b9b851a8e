/*
 * Draws boxes from paragraphs that hold note tags. A core rule walks the token array, looks up the
 * closing paragraph for each opening one, and splices the finished box over the whole stretch.
 * What the box holds is left as it was, and the same walk then steps into it, so a note inside a
 * note gets its turn later.
 */
import type { MarkdownIt, StateCore, Token } from "markdown-it";
import { own } from "../../../core/own.ts";
import { inDocument } from "../log.ts";
import { BEFORE_ATTRIBUTES } from "./attributes.ts";
import {
  getParagraph,
  makeTokens,
  nestedCloseTokenIdxFactory,
  PARAGRAPH_LENGTH,
} from "./blocks.ts";
import type { PluginOptions } from "./options.ts";

type Titles = Readonly<Record<string, string>>;

const russianTitles: Titles = {
  info: "Примечание",
  tip: "Совет",
  alert: "Внимание",
  warning: "Важно",
};
const titles: Readonly<Record<string, Titles>> = {
  en: { info: "Note", tip: "Tip", alert: "Alert", warning: "Warning" },
  ru: russianTitles,
};

/**
 * Anchored at both ends, so a tag counts only when it is the whole paragraph.
 */
const OPENING = /^\{% note (alert|info|tip|warning)\s*(?:"(.*)")? %\}$/;
/**
 * Looser than the form above: it takes other types and text behind the tag, so that `{% note
 * danger %}` earns a warning.
 */
const ATTEMPT = /^\{% note .*%\}/;

const findClosing = nestedCloseTokenIdxFactory(
  "Note",
  (text) => OPENING.test(text),
  (text) => text === "{% endnote %}",
);

/** Highlighted boxes with a title. */
export function qvdNotes(parser: MarkdownIt, { lang = "ru", path, log }: PluginOptions): void {
  parser.core.ruler.before(BEFORE_ATTRIBUTES, "notes", (state) => {
    const { tokens } = state;
    const document = typeof state.env.path === "string" ? state.env.path : path;
    for (let at = 0; at < tokens.length; ) {
      const text = getParagraph(tokens, at) ?? "";
      const [, type, title] = OPENING.exec(text) ?? [];
      // Stays undefined for a paragraph that opens no note, so the search runs only from real
      // openings.
      const closing = type && findClosing(tokens, at + PARAGRAPH_LENGTH, document, log);
      if (type && closing) {
        const content = tokens.slice(at + PARAGRAPH_LENGTH, closing);
        // Only a title left out falls back, first to the language and then to Russian; one written
        // as "" stays empty.
        const shownTitle = title ?? (own(titles, lang) ?? russianTitles)[type] ?? "";
        const note = makeNote(state, type, shownTitle, content);
        // The count covers both tag paragraphs as well as the content between them.
        tokens.splice(at, closing + PARAGRAPH_LENGTH - at, ...note);
      } else if (!type && ATTEMPT.test(text)) {
        log.warn(`Incorrect syntax for notes${inDocument(document, ", file ")}`);
      }
      // Inside the new note there may be another one.
      at += closing || !text.startsWith("{% note ") ? 1 : PARAGRAPH_LENGTH;
    }
  });
}

function makeNote(state: StateCore, type: string, title: string, content: Token[]): Token[] {
  const { wrap, makeLine, makeText } = makeTokens(state);
  const { Token: Made } = state;
  const line = makeLine(title, [
    new Made("strong_open", "strong", 1),
    makeText(title),
    new Made("strong_close", "strong", -1),
  ]);
  return wrap("qvd_note", "div", { class: `qvd-note qvd-accent-${type}`, "note-type": type }, [
    ...wrap("qvd_note_title", "p", {}, [line]),
    ...content,
  ]);
}
