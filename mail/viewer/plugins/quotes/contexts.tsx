/*
 * Three React contexts bring quote data to the widgets: the storage, the folding state with its
 * settings, and the height under sticky elements. Their defaults let a component render without a
 * provider, with an empty tree and callbacks that do nothing.
 */
import { type ComponentType, createContext } from "react";
import { Storage } from "./Storage.ts";
import type { QuoteTreeState } from "./types.ts";

export interface QuotesState {
  state: QuoteTreeState;
  collapseQuote(quoteId: string): void;
  /** On touch it opens the whole tree. */
  expandQuote(quoteId: string): void;
  isLargeTree: boolean;
  isTouchBehaviour: boolean;
  isEmailClickable: boolean;
  isNameClickable: boolean;
}

export const QuotesContext = createContext(new Storage());

export const QuotesStateContext = createContext<QuotesState>({
  state: new Map(),
  collapseQuote() {},
  expandQuote() {},
  isLargeTree: false,
  isTouchBehaviour: false,
  isEmailClickable: false,
  isNameClickable: false,
});

/** How much of the scrolling area's top sticky elements cover, in pixels. */
export const DimensionsContext = createContext(0);

export function withQuotesContext<Props extends object>(
  storage: Storage,
  Component: ComponentType<Props>,
): ComponentType<Props> {
  // Each call makes a new component type, so calling this during a render would remount the
  // subtree.
  return (props) => (
    <QuotesContext.Provider value={storage}>
      <Component {...props} />
    </QuotesContext.Provider>
  );
}
