import { liquidLexemes } from "./lexemes.ts";

export interface Tag {
  name: string;
  args: string;
  /** Where it begins, and where the text goes on after it. */
  start: number;
  end: number;
}

/** The next "{% … %}" that reads as a tag. Dashes at its inner edges mean nothing. */
export function findTag(text: string, from: number): Tag | undefined {
  const pattern = /\{%-?([\s\S]*?)-?%\}/g;
  pattern.lastIndex = from;
  for (let match = pattern.exec(text); match; match = pattern.exec(text)) {
    const [whole, inside = ""] = match;
    const [, name, args = ""] = liquidLexemes.tagLine.exec(inside.trim()) ?? [];
    if (name !== undefined) {
      return { name, args, start: match.index, end: match.index + whole.length };
    }
  }
  return undefined;
}

export interface Block {
  /** Where its first tag begins. */
  start: number;
  /** Where the text goes on after its last one. */
  end: number;
}

/**
 * Puts content into the place of a block and its tags, less one blank or line break at its start. A
 * block on lines of its own leaves neither an indent nor an empty line.
 */
export function replaceBlock(
  text: string,
  { start, end }: Block,
  content: string,
): { text: string; end: number } {
  const isOnOwnLines = content === "" || /^[ \t]*\n/.test(content);
  const before = text.slice(0, start);
  const left = isOnOwnLines ? before.replace(/(^|\n)[ \t]+$/, "$1") : before;
  const isEmptyLine = content === "" && left.endsWith("\n") && text[end] === "\n";
  const shown = content.replace(/^[ \n]/, "");
  return {
    text: left + shown + text.slice(isEmptyLine ? end + 1 : end),
    end: left.length + shown.length,
  };
}
