/** Of both panes, in percent. */
export interface SplitSizes {
  left: number;
  right: number;
}

const KEY = "split-sizes";
const DEFAULT: SplitSizes = { left: 10, right: 90 };

/** One size for all events; as large as the panes allow where nothing is stored. */
export function readSplitSizes(): SplitSizes {
  try {
    return JSON.parse(window.localStorage.getItem(KEY) ?? "") ?? DEFAULT;
  } catch {
    return DEFAULT;
  }
}

export function writeSplitSizes(sizes: SplitSizes): void {
  try {
    window.localStorage.setItem(KEY, JSON.stringify(sizes));
  } catch {
    // The divider works without a memory.
  }
}
