/*
 * Works out which quotes of a tree are open and from which one it is drawn. getDefaultState builds
 * the first map by the rules for touch or pointer, the expand and collapse functions derive new
 * maps from it, and getCurrentRoot and isLargeTree read it. The map's order matters: the root
 * comes first, and setting an existing id keeps its place.
 */
import type { Storage } from "../Storage.ts";
import type { QuoteData, QuoteState, QuoteTreeState } from "../types.ts";

/** Every function here gives a new state and leaves the one it got as it was. */
const OPEN: QuoteState = { isCollapsed: false, isContentHidden: false };
const FOLDED: QuoteState = { isCollapsed: true, isContentHidden: true };

/**
 * A quote without an entry in the state counts as open.
 */
export const isOpen = (quote: QuoteState | undefined): boolean =>
  !quote?.isCollapsed && !quote?.isContentHidden;

export function getDesktopQuoteState(
  storage: Storage,
  quoteData: QuoteData,
  rootQuoteId: string,
  hasTear: boolean,
): QuoteState {
  // If any quote is torn, the torn ones start open. The root does so too: it has no ancestors, and
  // every() on an empty list is true. Quotes between the root and a torn one are torn as well,
  // since nothing follows them either, so the way to it is open.
  const isShownByTear = hasTear ? quoteData.isTorn : quoteData.id === rootQuoteId;
  const ancestors = storage.getPathToRoot(quoteData.id).slice(1);
  const areAncestorsEmpty = ancestors.every((id) => storage.quotes.get(id)?.isEmpty);
  return isShownByTear || areAncestorsEmpty ? OPEN : FOLDED;
}

export function getTouchQuoteState(_storage: Storage, quoteData: QuoteData): QuoteState {
  return quoteData.id === quoteData.rootQuoteId ? OPEN : FOLDED;
}

export function getDefaultState(storage: Storage, rootQuoteId: string): QuoteTreeState {
  const quotes = storage.getQuotesByRoot(rootQuoteId);
  const hasTear = quotes.some(({ isTorn }) => isTorn);
  return new Map(
    quotes.map((quote) => [
      quote.id,
      storage.isTouchBehaviour
        ? getTouchQuoteState(storage, quote)
        : getDesktopQuoteState(storage, quote, rootQuoteId, hasTear),
    ]),
  );
}

export function setQuoteState(
  state: QuoteTreeState,
  quoteId: string,
  quoteState: QuoteState,
): QuoteTreeState {
  return new Map(state).set(quoteId, quoteState);
}

/**
 * The quotes inside keep their own state, so opening this one again shows them as they were.
 */
export const collapseSingleQuote = (state: QuoteTreeState, quoteId: string): QuoteTreeState =>
  setQuoteState(state, quoteId, { isCollapsed: true, isContentHidden: false });

export const expandSingleQuote = (state: QuoteTreeState, quoteId: string): QuoteTreeState =>
  setQuoteState(state, quoteId, OPEN);

export const expandWholeTree = (state: QuoteTreeState): QuoteTreeState =>
  new Map([...state.keys()].map((id) => [id, OPEN]));

/** The quote from which the tree is shown. */
export function getCurrentRoot(state: QuoteTreeState, storage: Storage): string | undefined {
  const [firstId = ""] = state.keys();
  const rootId = storage.quotes.get(firstId)?.rootQuoteId;
  // A root folded by collapseSingleQuote is still the answer: it comes first in the map and its
  // content isn't marked as hidden.
  if (rootId === undefined || !state.get(rootId)?.isCollapsed) {
    return rootId;
  }
  const shown = [...state].find(([, { isContentHidden }]) => !isContentHidden);
  return shown ? shown[0] : rootId;
}

/** Whether open quotes lie so deep that the tree has to scroll sideways. */
export function isLargeTree(state: QuoteTreeState, storage: Storage, currentRoot: string): boolean {
  // A path exactly as long as the threshold doesn't make the tree large yet.
  return [...state].some(
    ([id, quote]) =>
      isOpen(quote) &&
      storage.getPathToParent(id, currentRoot).length > storage.horizontalScrollThreshold,
  );
}
