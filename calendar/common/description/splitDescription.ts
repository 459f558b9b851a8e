import { resolveReferences } from "../resolveReferences.ts";

export type DescriptionPiece =
  | { type: "break" }
  | { type: "text"; text: string }
  | { type: "link"; text: string; url: string; sign: string | undefined };

/** All markup that the server puts into a description. */
const MARKUP = /(<br \/>|<a[^<]*<\/a>)/;
const LINK = /^<a href="([^"]*)"(?: data-sign="([^"]*)")?>([^<]*)<\/a>$/;

const readAmpersands = (text: string) => text.replace(/&amp;/g, "&");

function toPiece(part: string): DescriptionPiece {
  if (part === "<br />") {
    return { type: "break" };
  }
  const [, url, sign, text = ""] = LINK.exec(part) ?? [];
  return url === undefined
    ? { type: "text", text: resolveReferences(part) }
    : { type: "link", url: readAmpersands(url), sign, text: readAmpersands(text) };
}

/** What isn't the server's own markup stays text, whatever it looks like. */
export const splitDescription = (html: string): DescriptionPiece[] =>
  html
    .split(MARKUP)
    .filter((part) => part !== "")
    .map(toPiece);
