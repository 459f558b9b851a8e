export interface Location {
  pathname: string;
  /** Begins with "?" unless it is empty. */
  search: string;
  hash: string;
  /** Stays with the history entry: Back and a reload bring it back. */
  state?: unknown;
  /** The schedule moved the address by itself. Like `state` it belongs to one change, but is told only once. */
  schedule?: boolean;
}

/** A path with its query, or a location; what is missing of it is empty, the path stays. */
export type To = string | Partial<Location>;

export type LocationListener = (location: Location) => void;
/** Tells whether the change must wait. */
export type Blocker = (next: Location) => boolean;

interface Entry {
  index: number;
  state: unknown;
}

const readEntry = (): Entry => ({ index: 0, state: undefined, ...globalThis.history?.state });

function readLocation(): Location {
  const { pathname = "/", search = "", hash = "" } = globalThis.location ?? {};
  return { pathname, search, hash, state: readEntry().state };
}

function resolve(to: To): Location {
  const { pathname } = readLocation();
  if (typeof to !== "string") {
    return { pathname, search: "", hash: "", ...to };
  }
  const { pathname: path, search, hash } = new URL(to, globalThis.location?.href);
  return { pathname: path, search, hash };
}

const toAddress = ({ pathname, search, hash }: Location) => pathname + search + hash;

const listeners = new Set<LocationListener>();
const blockers = new Set<Blocker>();
/** Of the entry that is shown; when "popstate" comes the browser is already at the next one. */
let shownIndex = readEntry().index;
const wasLoadedFirst = globalThis.history?.length === 1;
let isReturning = false;

const isHeld = (next: Location) => [...blockers].some((blocker) => blocker(next));

function tell(location: Location): void {
  for (const listener of [...listeners]) {
    listener(location);
  }
}

globalThis.window?.addEventListener("popstate", () => {
  if (isReturning) {
    isReturning = false;
    return;
  }
  const { index } = readEntry();
  const next = readLocation();
  if (index !== shownIndex && isHeld(next)) {
    isReturning = true;
    history.go(shownIndex - index);
    return;
  }
  shownIndex = index;
  tell(next);
});

/** The page's one way through the browser's history. */
export const appHistory = {
  get location(): Location {
    return readLocation();
  },

  /** Nothing lies behind the entry that is shown. The history's length counts what lies ahead, too. */
  isFirst(): boolean {
    return wasLoadedFirst && shownIndex === 0;
  },

  push(to: To): void {
    const next = resolve(to);
    if (isHeld(next)) {
      return;
    }
    shownIndex += 1;
    history.pushState({ index: shownIndex, state: next.state }, "", toAddress(next));
    tell(next);
  },

  /** The address that is shown already changes nothing. */
  replace(to: To): void {
    const next = resolve(to);
    if (toAddress(next) === toAddress(readLocation()) || isHeld(next)) {
      return;
    }
    history.replaceState({ index: shownIndex, state: next.state }, "", toAddress(next));
    tell(next);
  },

  /** Without a word to anybody: the entry, its state and the store's location stay. */
  writeQuery(search: string): void {
    const { pathname, hash } = readLocation();
    history.replaceState(history.state, "", pathname + search + hash);
  },

  go(steps: number): void {
    history.go(steps);
  },

  goBack(): void {
    history.back();
  },

  goForward(): void {
    history.forward();
  },

  /** Holds back each change, Back too, for which the blocker answers true. Gives what lifts the block. */
  block(blocker: Blocker): () => void {
    blockers.add(blocker);
    return () => blockers.delete(blocker);
  },

  /** Gives what ends the listening. */
  listen(listener: LocationListener): () => void {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};
