const PAUSE = 500;
/** A finger's two taps on one spot lie some pixels apart. */
export const FINGER_SPOT = 15;
const CONTROLS =
  'button, a, input, select, textarea, label, summary, [role="button"], [tabindex="0"]';

export interface Press {
  time: number;
  x: number;
  y: number;
  /** Or any element, where there is none. */
  control: EventTarget | null;
  isOnControl: boolean;
  /** What had the focus until then. */
  focused: Element | null;
}

/**
 * By whichever event it was recognised. This module only remembers: the listeners that hold back
 * every second press come with `secondPresses.ts`, where a program wants them.
 */
let last: Press | undefined;
let gone: { row: Element; rows: Element | null; place: DOMRect; time: number } | undefined;

export function readPress(
  { target, timeStamp: time }: Event,
  { clientX: x, clientY: y }: Pick<MouseEvent, "clientX" | "clientY">,
): Press {
  const found = findControl(target);
  const { activeElement: focused } = document;
  return { time, x, y, control: found ?? target, isOnControl: Boolean(found), focused };
}

/** A label and its field are one. */
function findControl(target: EventTarget | null): Element | null {
  const found = target instanceof Element ? target.closest(CONTROLS) : null;
  return (found instanceof HTMLLabelElement && found.control) || found;
}

export function notePress(press: Press): void {
  last = press;
}

export function forgetPress(): void {
  last = undefined;
}

/** The `ref` of a row below which others move up when it goes. */
export const watchRow = (row: HTMLDivElement) => () => {
  // A list that goes takes its rows along.
  if (!gone?.row.contains(row)) {
    gone = {
      row,
      rows: row.parentElement,
      place: row.getBoundingClientRect(),
      time: performance.now(),
    };
  }
};

/**
 * Nobody sees in less than half a pause that a row has gone: until then a press below was meant for
 * what stood there before.
 */
function isOnMovedRow({ time, x, y }: Press): boolean {
  if (!gone?.rows?.isConnected || time - gone.time >= PAUSE / 2) {
    return false;
  }
  const { left, right, top } = gone.place;
  return x >= left && x <= right && y >= top;
}

/** True for what has come under the pointer since the last press. It prolongs the wait. */
export function isSecondPress(press: Press, spot = FINGER_SPOT): boolean {
  const { time, x, y, control, isOnControl, focused } = press;
  if (!last) {
    return false;
  }
  const isMoved = isOnMovedRow(press);
  if (Math.hypot(x - last.x, y - last.y) > spot) {
    return isMoved;
  }
  if (time - last.time >= PAUSE && !isMoved) {
    return false;
  }
  // A click on free room may have opened a form elsewhere, whose first field has the focus now.
  const hasOpenedForm =
    !isOnControl && focused !== last.focused && Boolean(focused?.matches("input, textarea"));
  if ((control === last.control && !hasOpenedForm) || isNextBox(control, last)) {
    return false;
  }
  // The third press, too, is compared with what was really pressed.
  last = { ...last, time, x, y };
  return true;
}

/** Boxes to tick lie close together in a mail that is shown smaller. One that went made room. */
function isNextBox(control: EventTarget | null, { control: box, x, y }: Press): boolean {
  const areBoxes = [control, box].every(
    (each) => each instanceof HTMLInputElement && /^(checkbox|radio)$/.test(each.type),
  );
  return areBoxes && findControl(document.elementFromPoint(x, y)) === box;
}
