import type { StateCore, Token } from "markdown-it";
import { inDocument, type log as Log } from "../log.ts";

/** Opening, text, closing. */
export const PARAGRAPH_LENGTH = 3;

/** The text of the paragraph that opens there. */
export function getParagraph(tokens: readonly Token[], at: number): string | undefined {
  const inline = tokens[at + 1];
  return tokens[at]?.type === "paragraph_open" && inline?.type === "inline"
    ? inline.content.trim()
    : undefined;
}

type Test = (text: string) => unknown;

/** Finds the paragraph that closes a container, past the containers inside it. */
export const nestedCloseTokenIdxFactory =
  (name: string, isOpening: Test, isClosing: Test) =>
  (tokens: readonly Token[], from: number, path?: string, log?: typeof Log): number | undefined => {
    let depth = 0;
    for (let at = from; at < tokens.length; at++) {
      const text = getParagraph(tokens, at);
      if (text !== undefined && isOpening(text)) {
        depth += 1;
      } else if (text !== undefined && isClosing(text)) {
        if (depth === 0) {
          return at;
        }
        depth -= 1;
      }
    }
    log?.error(`${name} must be closed${inDocument(path)}`);
    return undefined;
  };

type Attributes = Readonly<Record<string, string>>;

/** Makes tokens of containers. */
export function makeTokens({ Token: Made }: StateCore) {
  const make = (type: string, tag: string, nesting: 1 | -1, attributes: Attributes = {}) => {
    const token = new Made(type, tag, nesting);
    token.block = true;
    token.attrs = nesting === 1 ? Object.entries(attributes) : null;
    return token;
  };
  const makeText = (text: string) => {
    const token = new Made("text", "", 0);
    token.content = text;
    return token;
  };
  return {
    makeText,
    /** Tokens inside an element of their own. */
    wrap: (
      type: string,
      tag: string,
      attributes: Attributes,
      content: readonly Token[],
    ): Token[] => [
      make(`${type}_open`, tag, 1, attributes),
      ...content,
      make(`${type}_close`, tag, -1),
    ],
    /** A line of text as the parser leaves it: its pieces are made already. */
    makeLine(text: string, children: Token[] = [makeText(text)]): Token {
      const token = new Made("inline", "", 0);
      token.content = text;
      token.children = children;
      return token;
    },
  };
}
