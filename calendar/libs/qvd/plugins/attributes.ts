import type { MarkdownIt, Token } from "markdown-it";
import attributes from "markdown-it-attrs";

/** Whoever writes a text may name and style its elements, but not run script. */
const ALLOWED = ["id", "class", "title", "width", "height", "target", "rel", "lang"];
const RULE = "curly_attributes";

/** Stands for the beginning of a tag, which the rule would take for attributes. */
const MASK = "\uE000%";

const replaceIn = (from: string, to: string) => (tokens: Token[]) => {
  for (const token of tokens.flatMap((each) => [each, ...(each.children ?? [])])) {
    token.content = token.content.split(from).join(to);
  }
};
const mask = replaceIn("{%", MASK);
const unmask = replaceIn(MASK, "{%");

/** Lets text in braces after an element set its attributes. */
export function installAttributes(
  parser: MarkdownIt,
  delimiters: { leftDelimiter: string; rightDelimiter: string },
): void {
  parser.use(attributes, { ...delimiters, allowedAttributes: [...ALLOWED, /^(data|aria)-/] });
  parser.core.ruler.before(RULE, "mask_tags", ({ tokens }) => mask(tokens));
  parser.core.ruler.after(RULE, "unmask_tags", ({ tokens }) => unmask(tokens));
}

/** Where the containers' rules stand: before any text is read as attributes. */
export const BEFORE_ATTRIBUTES = "mask_tags";
export const AFTER_ATTRIBUTES = "unmask_tags";
