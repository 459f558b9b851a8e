import type { Token } from "markdown-it";

/** One line of the table of contents. */
export interface HeadingItem {
  title: string;
  href: string;
  /** 2 to 6. */
  level: number;
  items?: HeadingItem[];
}

/** Parts a leading heading of level 1 from the text. */
export function splitTitle(tokens: Token[]): {
  titleTokens: Token[];
  title: string;
  tokens: Token[];
} {
  const [first, inline, , ...rest] = tokens;
  return first?.type === "heading_open" && first.tag === "h1" && inline
    ? { titleTokens: inline.children ?? [], title: inline.content, tokens: rest }
    : { titleTokens: [], title: "", tokens };
}

const readTitle = (inline: Token | undefined) =>
  (inline?.children ?? [])
    .filter(({ type }) => type === "text" || type === "code_inline")
    .map(({ content }) => content)
    .join("");

/** Headings that skip a level have no place in it. */
export function getHeadings(tokens: readonly Token[]): HeadingItem[] {
  const contents: HeadingItem[] = [];
  /** The lists that a next heading may join, the deepest last; the first one holds level 2. */
  const open = [contents];
  tokens.forEach((token, at) => {
    const level = Number(token.tag.slice(1));
    if (token.type !== "heading_open" || level < 2) {
      return;
    }
    const title = readTitle(tokens[at + 1]);
    const item: HeadingItem = { title, href: `#${token.attrGet("id") ?? ""}`, level };
    const depth = level - 2;
    const list = open[depth];
    const parents = open[depth - 1];
    const parent = parents?.[parents.length - 1];
    if (depth < open.length && list) {
      list.push(item);
      open.length = depth + 1;
    } else if (depth === open.length && parent) {
      parent.items = [item];
      open.push(parent.items);
    }
  });
  return contents;
}
