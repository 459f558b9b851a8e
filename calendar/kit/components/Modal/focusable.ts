const CANDIDATES = [
  "input",
  "select",
  "textarea",
  "button",
  "a[href]",
  "area[href]",
  "[tabindex]",
  "audio[controls]",
  "video[controls]",
  "details>summary:first-of-type",
  "details",
  '[contenteditable]:not([contenteditable="false"])',
].join(",");

/** Reached by Tab without the attribute, though some browsers tell -1 for them. */
const REACHED_BY_THEMSELVES =
  'audio,video,details,[contenteditable]:not([contenteditable="false"])';

function getTabIndex(element: HTMLElement): number {
  const attribute = Number.parseInt(element.getAttribute("tabindex") ?? "", 10);
  if (!Number.isNaN(attribute)) {
    return attribute;
  }
  return element.matches(REACHED_BY_THEMSELVES) ? 0 : element.tabIndex;
}

/** Of radio buttons that belong together, Tab stops at the chosen one only. */
function isSkippedRadio(element: HTMLElement): boolean {
  if (!(element instanceof HTMLInputElement) || element.type !== "radio" || !element.name) {
    return false;
  }
  const { form, name, ownerDocument } = element;
  const chosen = [
    ...(form ?? ownerDocument).querySelectorAll<HTMLInputElement>("input:checked"),
  ].find((other) => other.type === "radio" && other.name === name && other.form === form);
  return chosen !== undefined && chosen !== element;
}

function isShown(element: HTMLElement): boolean {
  if (getComputedStyle(element).visibility !== "visible") {
    return false;
  }
  for (let box: Element | null = element; box; box = box.parentElement) {
    if (getComputedStyle(box).display === "none") {
      return false;
    }
  }
  return true;
}

const isHiddenInput = (element: HTMLElement) => element.matches('input[type="hidden"]');
/** The summary takes the focus for it. */
const hasSummary = (element: HTMLElement) =>
  element instanceof HTMLDetailsElement && element.querySelector("summary") !== null;

export function isFocusable(element: HTMLElement): boolean {
  return !element.matches(":disabled") && !isHiddenInput(element) && isShown(element);
}

/** What Tab reaches below the root, in the order in which it does. */
export function getFocusableElements(
  root: Element,
  filter: (element: HTMLElement) => boolean = () => true,
): HTMLElement[] {
  const stops = [...root.querySelectorAll<HTMLElement>(CANDIDATES)].filter(
    (element) =>
      getTabIndex(element) >= 0 &&
      !hasSummary(element) &&
      !isSkippedRadio(element) &&
      isFocusable(element) &&
      filter(element),
  );
  // Older browsers mix up what is equal when they sort.
  const first = stops
    .map((element, place) => ({ element, place, tabIndex: getTabIndex(element) }))
    .filter(({ tabIndex }) => tabIndex > 0)
    .sort((a, b) => a.tabIndex - b.tabIndex || a.place - b.place)
    .map(({ element }) => element);
  return [...first, ...stops.filter((element) => getTabIndex(element) === 0)];
}
