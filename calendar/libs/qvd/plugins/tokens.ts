import type { Token } from "markdown-it";

/** Its level, and its last piece of plain text. */
export function headingInfo(
  tokens: readonly Token[],
  at: number,
): { level: number; title: string } {
  const inline = tokens[at + 1];
  const texts = inline?.children?.filter(({ type }) => type === "text") ?? [];
  return {
    level: Number(tokens[at]?.tag.slice(1)),
    title: texts[texts.length - 1]?.content ?? inline?.content ?? "",
  };
}
