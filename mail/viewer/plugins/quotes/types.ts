import type { ComponentType } from "react";

export interface QuoteDatetime {
  /** The date as text; a numeric one is written day first. */
  date?: string;
  /** UTC midnight of the date, or false when its month is an unknown word. */
  ts?: number | false;
  /** As written, with am, pm and zone. */
  time?: string;
}

/** The line that introduced a quote. */
export interface QuoteAuthorMeta {
  datetime?: QuoteDatetime | undefined;
  /** The moment to show, in milliseconds. */
  ts?: number | undefined;
  email?: string | undefined;
  name?: string | undefined;
}

/** One quotation of a message body. */
export interface QuoteData {
  id: string;
  /** Only while the body is processed. */
  quoteNode: Element | undefined;
  /** Only a root has a widget. */
  widgetId: string | undefined;
  rootQuoteId: string;
  parentQuoteId: string | undefined;
  /** The quoted text goes on in the next root, after an answer in between. */
  isTorn?: boolean;
  /** The quote's markup, once the body is processed. */
  readonly content: string | undefined;
  children: string[];
  /** There is nothing in it but its first nested quote. */
  isEmpty: boolean;
  meta?: QuoteAuthorMeta;
}

export interface QuoteState {
  isCollapsed: boolean;
  isContentHidden: boolean;
}

/** Keyed by quote id, in document order, the root first. */
export type QuoteTreeState = ReadonlyMap<string, QuoteState>;

export interface QuotesSettings {
  /** How deep open quotes may lie before their tree scrolls sideways. */
  horizontalScrollThreshold?: number;
  isTouchBehaviour?: boolean;
  isEmailClickable?: boolean;
  isNameClickable?: boolean;
  /** In the place of the plain ones: pages for touch do without the kit's popups. */
  Controls?: ComponentType<QuoteControlsProps>;
}

export interface QuoteControlsProps {
  /** The author's. */
  color: string;
  meta: QuoteAuthorMeta | undefined;
  isVisuallyCollapsed: boolean;
  toggleIsCollapsed(): void;
  hasChildQuotes: boolean;
  isHovered: boolean;
  isCollapsible: boolean;
  isTouchBehaviour: boolean;
}
