/*
 * Turns the raw SVG files into symbols and, where there is a DOM, puts them into the page as one
 * hidden sprite. This happens on import, so the body must exist by then.
 */
import { mapValues } from "es-toolkit";
import { canUseDOM } from "../../../mail/kit/core/dom.ts";
import { GLYPHS, type Glyph } from "./glyphs.ts";

export interface SpriteSymbol {
  id: string;
  viewBox: string | undefined;
  content: string;
}

const drawings = import.meta.glob<string>("./symbols/*.svg", {
  eager: true,
  query: "?raw",
  import: "default",
});

/** "settingsKWHeader" is drawn in "settings-kw-header.svg". */
const toId = (glyph: Glyph) =>
  glyph.replace(/[A-Z]+(?=[A-Z])|[A-Z]/g, (word) => `-${word.toLowerCase()}`);

function createSymbol(glyph: Glyph): SpriteSymbol {
  // In "settingsKWHeader" the first branch takes "KW", leaving the "H" to begin its own word:
  // "-kw", then "-h".
  const id = toId(glyph);
  // A glyph without a file gets empty content and no view box instead of an error.
  const drawing = drawings[`./symbols/${id}.svg`] ?? "";
  return {
    id,
    viewBox: /viewBox="([^"]+)"/.exec(drawing)?.[1],
    content: drawing.replace("<svg", `<symbol id="${id}"`).replace("</svg>", "</symbol>"),
  };
}

/**
 * Filled without a DOM too, so ids and view boxes can be read there.
 */
export const symbols: Record<Glyph, SpriteSymbol> = mapValues(GLYPHS, createSymbol);

if (canUseDOM()) {
  const contents = Object.values(symbols).map(({ content }) => content);
  // Hidden by its size: gradients of a sprite that is not displayed stay unpainted.
  document.body.insertAdjacentHTML(
    "afterbegin",
    `<svg aria-hidden="true" width="0" height="0" style="position:absolute">${contents.join("")}</svg>`,
  );
}
