let isPreventScrollSupported: boolean | undefined;

/** Whether the browser reads the options of a focus call; asked once. */
function supportsPreventScroll(): boolean {
  if (isPreventScrollSupported === undefined) {
    isPreventScrollSupported = false;
    try {
      document.createElement("div").focus({
        get preventScroll() {
          isPreventScrollSupported = true;
          return true;
        },
      });
    } catch {
      // Then it is not supported.
    }
  }
  return isPreventScrollSupported;
}

interface ScrollRecord {
  element: HTMLElement;
  scrollTop: number;
  scrollLeft: number;
}

const toRecord = (element: HTMLElement): ScrollRecord => ({
  element,
  scrollTop: element.scrollTop,
  scrollLeft: element.scrollLeft,
});

/** What may scroll around the element, from the inside out, and how far it is scrolled. */
function getScrollableElements(element: HTMLElement): ScrollRecord[] {
  const root = document.scrollingElement || document.documentElement;
  const records: ScrollRecord[] = [];
  let parent = element.parentNode;
  while (parent instanceof HTMLElement && parent !== root) {
    if (parent.offsetHeight < parent.scrollHeight || parent.offsetWidth < parent.scrollWidth) {
      records.push(toRecord(parent));
    }
    parent = parent.parentNode;
  }
  return root instanceof HTMLElement ? [...records, toRecord(root)] : records;
}

function restoreScrollPosition(records: readonly ScrollRecord[]): void {
  for (const { element, scrollTop, scrollLeft } of records) {
    element.scrollTop = scrollTop;
    element.scrollLeft = scrollLeft;
  }
}

export function focusWithoutScrolling(element: HTMLElement): void {
  if (supportsPreventScroll()) {
    element.focus({ preventScroll: true });
    return;
  }
  const records = getScrollableElements(element);
  element.focus();
  restoreScrollPosition(records);
}

/** Never throws. */
export function focusElement(
  element: HTMLElement | null | undefined,
  preventScroll?: boolean,
): void {
  if (!element) {
    return;
  }
  try {
    if (preventScroll) {
      focusWithoutScrolling(element);
    } else {
      element.focus();
    }
  } catch {
    // An element that cannot take the focus leaves it where it is.
  }
}

export function setCursorToEnd(
  element: HTMLInputElement | HTMLTextAreaElement | null | undefined,
): void {
  element?.setSelectionRange(element.value.length, element.value.length);
}
