/*
 * Replaces a list between two tag paragraphs by a strip of tabs and their panels. A core rule
 * finds the pair of tags, splits the tokens between them into the first list and its surroundings,
 * and reads each item as a title with content. The result is spliced in place of the tags, and the
 * walk continues behind it. An id counter is shared by all calls.
 */
import type { MarkdownIt, StateCore, Token } from "markdown-it";
import { BEFORE_ATTRIBUTES } from "./attributes.ts";
import {
  getParagraph,
  makeTokens,
  nestedCloseTokenIdxFactory,
  PARAGRAPH_LENGTH,
} from "./blocks.ts";

/** Written as inline code it is only talked about. */
const isOpening = (text: string) => {
  // Without a match the default of two backticks makes the test below fail. "`{% list tabs %}`"
  // fails it too, while the bare tag passes.
  const [found = "``"] = /`?\{% list tabs %\}`?/.exec(text) ?? [];
  return !(found.startsWith("`") && found.endsWith("`"));
};

const findClosing = nestedCloseTokenIdxFactory(
  "Tabs",
  isOpening,
  (text) => text === "{% endlist %}",
);

interface Tab {
  /** As it is written in the text. */
  title: string;
  /**
   * The tokens of the item without the paragraph that gave the title.
   */
  content: Token[];
}

/** A list in tag paragraphs becomes a strip of tabs, each item with a panel. */
export function qvdTabs(parser: MarkdownIt): void {
  parser.core.ruler.before(BEFORE_ATTRIBUTES, "tabs", (state) => {
    const { tokens } = state;
    for (let at = 0; at < tokens.length; ) {
      if (!isOpening(getParagraph(tokens, at) ?? "")) {
        at += 1;
        continue;
      }
      const closing = findClosing(tokens, at + PARAGRAPH_LENGTH);
      if (closing === undefined) {
        // An opening without its end stays a paragraph and only gets this mark; the walk goes on
        // right behind it.
        tokens[at]?.attrSet("QVD005", "true");
        at += PARAGRAPH_LENGTH;
        continue;
      }
      const { before, tabs, after } = collectTabs(tokens.slice(at + PARAGRAPH_LENGTH, closing));
      // When there is no list between the tags, only the tags disappear and the rest stays where
      // it was.
      const shown = [...before, ...(tabs.length > 0 ? makeTabs(state, tabs) : []), ...after];
      tokens.splice(at, closing + PARAGRAPH_LENGTH - at, ...shown);
      // Tabs inside of tabs stay a list.
      at += shown.length;
    }
  });
}

const isList = ({ type }: Token) => type === "bullet_list_open" || type === "ordered_list_open";

/** The items of the first list; what stands around it stays around the tabs. */
function collectTabs(tokens: Token[]): { before: Token[]; tabs: Tab[]; after: Token[] } {
  const start = tokens.findIndex(isList);
  const list = tokens[start];
  if (!list) {
    return { before: tokens, tabs: [], after: [] };
  }
  // Opening and closing tokens of one list share a level, so the end of a list nested in an item
  // is passed over.
  const end = tokens.findIndex(
    ({ type, level }, at) => at > start && /_list_close$/.test(type) && level === list.level,
  );
  const tabs: Tab[] = [];
  let first = 0;
  for (let at = start + 1; at < end; at++) {
    const { type = "", level } = tokens[at] ?? {};
    // Items lie one level below their list. With the list at level 0 only those at level 1 become
    // tabs, and deeper ones remain content.
    if (type === "list_item_open" && level === list.level + 1) {
      first = at + 1;
    } else if (type === "list_item_close" && level === list.level + 1) {
      tabs.push(readTab(tokens.slice(first, at)));
    }
  }
  return { before: tokens.slice(0, start), tabs, after: tokens.slice(end + 1) };
}

/** Its first paragraph is the title. */
function readTab(item: Token[]): Tab {
  // Looks for the first paragraph anywhere in the item; an item without one keeps all its tokens
  // under an empty title.
  const at = item.findIndex((_, place) => getParagraph(item, place) !== undefined);
  return at < 0
    ? { title: "", content: item }
    : {
        title: item[at + 1]?.content ?? "",
        content: [...item.slice(0, at), ...item.slice(at + PARAGRAPH_LENGTH)],
      };
}

/**
 * Grows for as long as the module is loaded and is never reset, so that two texts on one page
 * don't share ids.
 */
let lastId = 0;

function makeTabs(state: StateCore, tabs: Tab[]): Token[] {
  const { wrap, makeLine } = makeTokens(state);
  const parts = tabs.map(({ title, content }, place) => {
    lastId += 1;
    // Tab and panel take the same number, and each names the other through its aria attribute.
    const id = `qvd-tab-${lastId}`;
    const panelId = `qvd-tab-panel-${lastId}`;
    const isFirst = place === 0;
    const active = isFirst ? " active" : "";
    // Just the first tab starts out selected and within reach of the Tab key; the others get
    // tabindex -1.
    const tab = {
      id,
      class: `qvd-tab${active}`,
      role: "tab",
      "aria-controls": panelId,
      "aria-selected": String(isFirst),
      tabindex: isFirst ? "0" : "-1",
    };
    const panel = {
      id: panelId,
      class: `qvd-tab-panel${active}`,
      role: "tabpanel",
      "aria-labelledby": id,
      "data-title": title,
    };
    return {
      tab: wrap("tab", "div", tab, [makeLine(title)]),
      panel: wrap("tab-panel", "div", panel, content),
    };
  });
  const strip = parts.flatMap(({ tab }) => tab);
  return wrap("tabs", "div", { class: "qvd-tabs" }, [
    ...wrap("tab-list", "div", { class: "qvd-tab-list", role: "tablist" }, strip),
    ...parts.flatMap(({ panel }) => panel),
  ]);
}
