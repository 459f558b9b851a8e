import type { Token } from "markdown-it";

export const isLocalUrl = (url: string) => !/^([a-z]+:)?\/\//i.test(url);

export const isExternalHref = (href: string) => href.startsWith("http") || href.startsWith("//");

export function getHrefTokenAttr(token: Token): string {
  const href = String(token.attrGet("href") ?? "");
  try {
    return decodeURI(href);
  } catch {
    return href;
  }
}

/** Where the source of a document lies below its root. */
export const transformLinkToOriginalArticle = ({
  root,
  currentPath,
}: {
  root: string;
  currentPath: string;
}) => currentPath.replace(root, "").replace(/\.(md|ya?ml|html)$/i, "");

/** The paragraph that bears the id; of a heading also all that stands below it. */
export function findBlockTokens(tokens: readonly Token[], id: string): Token[] {
  const start = tokens.findIndex(
    (token) => /^(paragraph|heading)_open$/.test(token.type) && token.attrGet("id") === id,
  );
  const first = tokens[start];
  if (!first) {
    return [];
  }
  const isHeading = first.type === "heading_open";
  const end = tokens.findIndex(
    ({ type, tag }, at) =>
      at > start &&
      (isHeading ? type === first.type && tag === first.tag : type === "paragraph_close"),
  );
  return tokens.slice(start, end < 0 ? undefined : isHeading ? end : end + 1);
}
