import { createElementFromHTML } from "../../dom.ts";
import type { PluginStorage } from "../../plugin.ts";
import { hasContentExcept } from "../shared/nodes.ts";
import type { QuoteAuthorMeta, QuoteData, QuotesSettings } from "./types.ts";

/** Never reset, so that the ids of all bodies of the page differ. */
let lastQuoteId = 0;

interface Place {
  rootQuoteId: string;
  parentQuoteId: string;
  isTorn: boolean;
}

/** The quote trees of one message. Once the body is processed, their markup exists only here. */
export class Storage implements PluginStorage {
  readonly quotes = new Map<string, QuoteData>();
  readonly quotesByWidgetId = new Map<string, string>();
  readonly horizontalScrollThreshold: number;
  readonly isTouchBehaviour: boolean;
  readonly isEmailClickable: boolean;
  readonly isNameClickable: boolean;
  readonly Controls: QuotesSettings["Controls"];

  private readonly pathCache = new Map<string, readonly string[]>();
  private readonly rootContents = new Map<string, string>();

  constructor(settings: QuotesSettings = {}) {
    this.horizontalScrollThreshold = settings.horizontalScrollThreshold || 10;
    this.isTouchBehaviour = settings.isTouchBehaviour ?? false;
    this.isEmailClickable = settings.isEmailClickable ?? true;
    this.isNameClickable = settings.isNameClickable ?? true;
    this.Controls = settings.Controls;
  }

  init(): void {
    for (const map of [this.quotes, this.quotesByWidgetId, this.pathCache, this.rootContents]) {
      map.clear();
    }
  }

  registerRootQuote(quoteNode: Element, widgetId: string): string {
    const id = this.register(quoteNode, { widgetId });
    this.quotesByWidgetId.set(widgetId, id);
    return id;
  }

  registerChildQuote(quoteNode: Element, place: Place): string {
    const id = this.register(quoteNode, place);
    let parent = this.quotes.get(place.parentQuoteId);
    parent?.children.push(id);
    // Along one chain of quotes only the deepest one is torn.
    while (place.isTorn && parent) {
      parent.isTorn = false;
      parent = this.quotes.get(parent.parentQuoteId ?? "");
    }
    return id;
  }

  getQuoteByWidgetId(widgetId: string): QuoteData | undefined {
    return this.quotes.get(this.quotesByWidgetId.get(widgetId) ?? "");
  }

  setQuoteMeta(quoteId: string, meta: QuoteAuthorMeta | undefined): void {
    const quote = this.quotes.get(quoteId);
    if (quote && meta) {
      quote.meta = meta;
    }
  }

  markQuoteAsEmpty(quoteId: string): void {
    const quote = this.quotes.get(quoteId);
    if (quote) {
      quote.isEmpty = true;
    }
  }

  setQuoteContent(widgetId: string, content: string): void {
    const root = this.getQuoteByWidgetId(widgetId);
    if (root) {
      this.rootContents.set(root.id, content);
    }
  }

  /** Takes the markup and lets go of the document. */
  finishQuoteProcessing(): void {
    for (const { quoteNode, widgetId, children, id } of this.quotes.values()) {
      if (quoteNode && widgetId) {
        this.setQuoteContent(widgetId, quoteNode.outerHTML);
      }
      const firstChild = this.quotes.get(children[0] ?? "")?.quoteNode;
      if (quoteNode && firstChild && !hasContentExcept(quoteNode, firstChild)) {
        this.markQuoteAsEmpty(id);
      }
    }
    for (const quote of this.quotes.values()) {
      quote.quoteNode = undefined;
    }
  }

  getQuotesByRoot(rootQuoteId: string): QuoteData[] {
    return [...this.quotes.values()].filter((quote) => quote.rootQuoteId === rootQuoteId);
  }

  /** From the quote up to the given one above it, both included; empty when it is not above. */
  getPathToParent(quoteId: string, parentQuoteId: string): readonly string[] {
    const key = `${quoteId} ${parentQuoteId}`;
    const known = this.pathCache.get(key);
    if (known) {
      return known;
    }
    const path = [quoteId];
    let above = this.quotes.get(quoteId)?.parentQuoteId;
    while (above) {
      path.push(above);
      if (above === parentQuoteId) {
        this.pathCache.set(key, path);
        return path;
      }
      above = this.quotes.get(above)?.parentQuoteId;
    }
    return [];
  }

  getPathToRoot(quoteId: string): readonly string[] {
    return this.getPathToParent(quoteId, this.quotes.get(quoteId)?.rootQuoteId ?? "");
  }

  private register(quoteNode: Element, place: Partial<Place> & { widgetId?: string }): string {
    lastQuoteId += 1;
    const id = String(lastQuoteId);
    const rootQuoteId = place.rootQuoteId ?? id;
    const readContent = () => this.getContent(id, rootQuoteId);
    this.quotes.set(id, {
      id,
      quoteNode,
      widgetId: place.widgetId,
      rootQuoteId,
      parentQuoteId: place.parentQuoteId,
      ...(place.isTorn !== undefined && { isTorn: place.isTorn }),
      get content() {
        return readContent();
      },
      children: [],
      isEmpty: false,
    });
    quoteNode.setAttribute("data-quote-id", id);
    return id;
  }

  /** Nested quotes are cut out of their root on demand: copies of a long thread would add up. */
  private getContent(id: string, rootQuoteId: string): string | undefined {
    const markup = this.rootContents.get(rootQuoteId);
    return id === rootQuoteId || markup === undefined
      ? markup
      : createElementFromHTML(markup)?.querySelector(`[data-quote-id="${id}"]`)?.outerHTML;
  }
}
