/*
 * Keeps the pictures of controls as plain data: one path each, with the size of its box.
 * `drawings` keeps its exact keys as a type while each entry is checked against `Drawing`.
 * `smallDrawings` has replacements for some glyphs only, so a lookup there can give undefined. Its
 * "type-cross" has the same path as the full "type-close".
 */
import { CHECK, X_SIGN } from "../../../mail/kit/Icon/shapes.ts";

/** A filled shape and the room that it needs, in pixels. */
export interface Drawing {
  /**
   * The path has to fit between 0 and these two numbers. "type-arrow", 13 by 8, reaches from 0.2
   * to 12.8 across and from 0.1 to 7.7 down.
   */
  width: number;
  height: number;
  /**
   * Separate shapes share one string: "carets-v" starts its second triangle at `M4 14`.
   */
  path: string;
}

/** The small pictures of controls, by the names of their glyphs. */
export const drawings = {
  "carets-v": { width: 8, height: 14, path: "M4 0l4 5H0zM4 14L0 9h8z" },
  "type-arrow": {
    width: 13,
    height: 8,
    path: "M6.5 7.7L.2 1.4 1.5.1l5 5 5-5 1.3 1.3z",
  },
  "type-check": { width: 16, height: 10, path: CHECK },
  "type-close": {
    width: 10,
    height: 10,
    path: "M5 4.1L9.1 0l.9.9L5.9 5 10 9.1l-.9.9L5 5.9.9 10 0 9.1 4.1 5 0 .9.9 0z",
  },
  "type-cross": {
    width: 14,
    height: 14,
    path: "M7 6.1L13.1 0l.9.9L7.9 7l6.1 6.1-.9.9L7 7.9.9 14 0 13.1 6.1 7 0 .9.9 0z",
  },
  "type-cross-websearch": {
    width: 16,
    height: 16,
    path: "M8 6.2L14.2 0 16 1.8 9.8 8l6.2 6.2-1.8 1.8L8 9.8 1.8 16 0 14.2 6.2 8 0 1.8 1.8 0z",
  },
  "type-filter": {
    width: 20,
    height: 16,
    path: "M0 3h9.2a3 3 0 0 1 5.6 0H20v2h-5.2a3 3 0 0 1-5.6 0H0zM0 11h3.2a3 3 0 0 1 5.6 0H20v2H8.8a3 3 0 0 1-5.6 0H0z",
  },
  "type-indeterminate": { width: 17, height: 17, path: "M4 7.5h9v2H4z" },
  "type-tick": {
    width: 12,
    height: 10,
    path: "M4.3 9.7L.3 5.7l1.5-1.5 2.5 2.5L10.2.7l1.5 1.5z",
  },
  "x-sign": { width: 20, height: 20, path: X_SIGN },
} satisfies Record<string, Drawing>;

/** The smaller ones for icons of size "xs". */
export const smallDrawings: Readonly<Record<string, Drawing | undefined>> = {
  "type-arrow": {
    width: 11,
    height: 7,
    path: "M5.5 6.6L.2 1.3 1.3.2l4.2 4.2L9.7.2l1.1 1.1z",
  },
  "type-cross": {
    width: 10,
    height: 10,
    path: "M5 4.1L9.1 0l.9.9L5.9 5 10 9.1l-.9.9L5 5.9.9 10 0 9.1 4.1 5 0 .9.9 0z",
  },
};
