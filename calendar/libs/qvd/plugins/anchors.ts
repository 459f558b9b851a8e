/*
 * Works on the parsed tokens, after braces have been read as attributes. For each heading it takes
 * an id from a marker in the text, or else makes one from the title, sets it on the opening token
 * and puts links in front of the children of the inline token that follows. The counters that keep
 * ids apart start afresh on each run. Nothing is changed where the environment lists includes.
 */
import type { MarkdownIt, StateCore, Token } from "markdown-it";
import { inDocument } from "../log.ts";
import { AFTER_ATTRIBUTES } from "./attributes.ts";
import type { PluginOptions } from "./options.ts";
import { headingInfo } from "./tokens.ts";

/**
 * The brackets are part of the match, so "[{#T}]" as a whole is the exception, while a bare "{#T}"
 * sets the id "T".
 */
const CUSTOM_ID_REGEXP = /\[?\{ ?#(\S+?) ?\}\]?/g;
/** Talks about ids, and is none. */
const CUSTOM_ID_EXCEPTION = "[{#T}]";

/** Letters of all scripts stay. */
const toSlug = (title: string) =>
  title
    .toLowerCase()
    .replace(/[*+~.()'"!:@]/g, "")
    .trim()
    .replace(/[^\w\u0080-\uFFFF$-]+/g, "-");

/** As code hosts write it: signs go, each blank is a dash. */
const toGithubSlug = (title: string) =>
  title
    .toLowerCase()
    .trim()
    .replace(/[^\w\s\u0080-\uFFFF-]/g, "")
    .replace(/\s/g, "-");

/** Numbers all but the first that are the same. */
function makeUnique() {
  // Three headings "a" become "a", "a1" and "a2". Each call has its own counts, so the two kinds
  // of id do not affect each other's numbers.
  const counts = new Map<string, number>();
  return (base: string) => {
    const count = counts.get(base) ?? 0;
    counts.set(base, count + 1);
    return count === 0 ? base : `${base}${count}`;
  };
}

/** Gives each heading an id, and a link to itself. */
export function qvdAnchors(
  parser: MarkdownIt,
  { extractTitle, path, log, supportGithubAnchors }: PluginOptions,
): void {
  parser.core.ruler.after(AFTER_ATTRIBUTES, "anchors", (state) => {
    const { tokens, env } = state;
    if (Array.isArray(env.includes) && env.includes.length > 0) {
      return;
    }
    const getUniqueId = makeUnique();
    const getUniqueGithubId = makeUnique();
    tokens.forEach((heading, at) => {
      const inline = tokens[at + 1];
      if (heading.type !== "heading_open" || !inline) {
        return;
      }
      const { title, level } = headingInfo(tokens, at);
      if (!title) {
        log.warn(`Header without title${inDocument(path)}`);
      }
      // Leaves before any id is taken: a top heading that serves as the title gets no link, keeps
      // its markers and uses up no number.
      if (level === 1 && extractTitle) {
        return;
      }
      const customIds = takeCustomIds(inline);
      const id = getUniqueId(customIds[0] ?? toSlug(title));
      heading.attrSet("id", id);
      const githubId = supportGithubAnchors ? getUniqueGithubId(toGithubSlug(title)) : undefined;
      // The heading can bear one id only. With markers "a" and "b" it gets "a", and the link for
      // "b" carries that id itself.
      for (const target of [id, ...customIds.slice(1)]) {
        const links = makeAnchor(state, target, target !== id);
        const githubLinks = githubId === undefined ? [] : makeAnchor(state, githubId, true);
        inline.children = [...githubLinks, ...links, ...(inline.children ?? [])];
      }
    });
  });
}

/** Takes the markers out of the heading's text. */
function takeCustomIds(inline: Token): string[] {
  const ids = [...inline.content.matchAll(CUSTOM_ID_REGEXP)]
    .filter(([marker]) => marker !== CUSTOM_ID_EXCEPTION)
    .map(([, id = ""]) => id);
  if (ids.length > 0) {
    // The inline token and its children each hold the text, and the renderer draws the children,
    // so both need the markers removed.
    for (const token of [inline, ...(inline.children ?? [])]) {
      token.content = token.content
        .replace(CUSTOM_ID_REGEXP, (marker) => (marker === CUSTOM_ID_EXCEPTION ? marker : ""))
        .trim();
    }
  }
  return ids;
}

function makeAnchor({ Token: Made }: StateCore, id: string, hasOwnId: boolean): Token[] {
  const open = new Made("link_open", "a", 1);
  open.attrs = [
    ["href", `#${id}`],
    ["class", "qvd-anchor"],
    ["aria-hidden", "true"],
  ];
  // Left out for the heading's own id, which would otherwise stand twice in the page.
  if (hasOwnId) {
    open.attrPush(["id", id]);
  }
  return [open, new Made("text", "", 0), new Made("link_close", "a", -1)];
}
