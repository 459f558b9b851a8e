import { getSelectedRange } from "./getSelectedRange.ts";
import { getParents } from "./markup/getParents.ts";
import { hasNeighbour } from "./markup/hasNeighbour.ts";
import { isEmpty } from "./markup/isEmpty.ts";

interface OpenTag {
  name: string;
  /** The opening tag with all its attributes. */
  html: string;
}

const ENTER = 13;
const ALLOWED_TAGS = ["div", "span", "strong", "em", "b", "i", "p", "blockquote"];
/** An empty cell or item keeps the others in their places. */
const GRIDS = "table, ol";

/** Lets the writer answer inside a quote: Enter parts it, the caret stands between the halves. */
export class QuotesHtml {
  readonly extractTagsRegExp = /<(?:[^>"']|"[^"]*"|'[^']*')*>/i;
  readonly allowedTags = ALLOWED_TAGS;

  constructor(readonly node: HTMLElement) {}

  breakQuote(event: KeyboardEvent): void {
    if (event.keyCode !== ENTER || !this.isCaretInQuote()) {
      return;
    }
    const preCaretHtml = this.getPreCaretHtml();
    const openTags = this.getOpenTags();
    if (preCaretHtml === undefined || !openTags.length || !this.canBreakQuote(openTags)) {
      return;
    }
    event.preventDefault();
    const rest = this.trimLeadingBr(this.node.innerHTML.slice(preCaretHtml.length));
    this.node.innerHTML = preCaretHtml + this.getQuoteBreakerHtml(openTags) + rest;
    this.clearEmptyCites();
    this.clearEmptyChildElements();
    this.insertCaretAtQuoteBreak();
  }

  /** Puts the marker at the caret, the only one in the content. */
  getPreCaretHtml(): string | undefined {
    const range = this.getRangeInContent();
    if (!range) {
      return undefined;
    }
    const marker = document.createElement("caret");
    // Old web views leave markup in attribute values as it is: no value can hold this tag.
    marker.setAttribute(`data-${Math.random().toString(36).slice(2)}`, "");
    range.cloneRange().insertNode(marker);
    for (const element of this.node.querySelectorAll("caret")) {
      if (element !== marker) {
        element.replaceWith(...element.childNodes);
      }
    }
    const html = this.node.innerHTML;
    return html.slice(0, html.indexOf(this.getTagHtml(marker)));
  }

  getTagHtml(element: Element): string {
    const [tag = ""] = this.extractTagsRegExp.exec(element.outerHTML) ?? [];
    return tag;
  }

  /** From the marker out to the outermost quote. Removes the marker. */
  getOpenTags(): OpenTag[] {
    const marker = this.node.querySelector("caret");
    const parents = marker ? getParents(this.node, marker) : [];
    marker?.remove();
    // Between two texts the editor's own Enter would lose the space that begins the second.
    parents[0]?.normalize();

    const openTags = parents
      .filter((element) => element !== this.node)
      .map((element) => ({ name: element.localName, html: this.getTagHtml(element) }));
    const outermostQuote = openTags.map(({ name }) => name).lastIndexOf("blockquote");
    return openTags.slice(0, outermostQuote + 1);
  }

  canBreakQuote(tags: OpenTag[]): boolean {
    return tags.every(({ name }) => this.allowedTags.includes(name));
  }

  getQuoteBreakerHtml(openTags: OpenTag[]): string {
    const closing = openTags.map(({ name }) => `</${name}>`);
    const opening = openTags.map(({ html }) => html).reverse();
    return `${closing.join("")}<caret></caret><br />${opening.join("")}`;
  }

  trimLeadingBr(html: string): string {
    return html.replace(/^\s*<br\s*\/?>/, "");
  }

  clearEmptyCites(): void {
    for (const quote of this.getQuotes().reverse()) {
      if (isEmpty(quote) || this.brOrWhitespaceOnly(quote)) {
        removeBlock(quote);
      }
    }
  }

  clearEmptyChildElements(): void {
    for (const quote of this.getQuotes()) {
      let first = quote.firstChild;
      while (first && !(first instanceof Element && first.matches(GRIDS))) {
        if (first instanceof HTMLElement && isEmpty(first)) {
          first.remove();
          break;
        }
        first = first.firstChild;
      }
    }
  }

  brOrWhitespaceOnly(node: Node): boolean {
    return Array.from(node.childNodes).every(
      (child) => child.nodeName === "BR" || (child instanceof Text && /^\s+$/.test(child.data)),
    );
  }

  insertCaretAtQuoteBreak(): void {
    const marker = this.node.querySelector("caret");
    if (marker) {
      window.getSelection()?.collapse(marker, 0);
      marker.remove();
    }
  }

  private getQuotes(): HTMLElement[] {
    return Array.from(this.node.querySelectorAll("blockquote"));
  }

  private getRangeInContent(): Range | undefined {
    const range = getSelectedRange();
    return range && this.node.contains(range.startContainer) ? range : undefined;
  }

  private isCaretInQuote(): boolean {
    const start = this.getRangeInContent()?.startContainer;
    const quote = (start instanceof Element ? start : start?.parentElement)?.closest("blockquote");
    return Boolean(quote && this.node.contains(quote));
  }
}

/** Scripts of the native application may know it by this name; the build shortens others. */
Object.defineProperty(QuotesHtml, "name", { value: "QuotesHtml" });

/** What stood above and below it must not come together on one line. */
function removeBlock(block: HTMLElement): void {
  if (hasNeighbour(block, "previousSibling") && hasNeighbour(block, "nextSibling")) {
    block.before(document.createElement("div"));
  }
  block.remove();
}
