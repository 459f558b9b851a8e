/*
 * Mounts a single card for tests and gives them the means to work it. `mountCard` draws the card
 * inside both contexts from a record that `update` replaces, `listen` collects events, and the
 * touch helpers send DOM events with chosen positions and times. Events are dispatched inside
 * `flushSync`, so a test can check the page on its next line. Importing the module also sets the
 * globals for texts and settings.
 */
import { flushSync } from "react-dom";
import { onTestFinished } from "vitest";
import { mount } from "../../kit/mount.ts";
import { events } from "../../shared/eventBus.ts";
import { forgetPress } from "../../shared/lastPress.ts";
import type { PageEvents } from "../../shared/pageEvents.ts";
import { MessageDataContext, type Visual, VisualContext } from "../contexts.ts";
import type { CardProps, ThreadMessage } from "../types.ts";
import { DarkControl } from "./DarkControl.tsx";

const texts = { toTitle: "To", fromTitle: "From", ccTitle: "Cc", bccTitle: "Bcc" };
const titles = { folderTitle: "Folder", labelsTitle: "Labels", draftTitle: "Draft" };
// Runs once, when the module loads: what a test changes in these objects stays for the tests after
// it.
Object.assign(globalThis, {
  Localizations: { ...texts, ...titles, noAddress: "No address" },
  ThreadSettings: { longTapTimeout: 500, darkTheme: false },
  isNewBody: true,
});

export const ann = { name: "Ann Lee", email: "ann@example.com" };
export const bob = { name: "Bob Ray", email: "bob@example.com" };

/**
 * Has no `body` field, so a card made from it counts as waiting for its body until a test gives
 * one.
 */
const EMPTY: ThreadMessage = {
  mid: "m",
  timestamp: 1,
  time: "14:05",
  firstline: "Hello",
  read: true,
  labels: [],
  fields: { from: [ann], to: [bob], cc: [], hidden: [] },
};

type Thread = Partial<CardProps & Visual>;

/** For tests: one card in a thread that holds only its message. `update` works like a command. */
export function mountCard(message: Partial<ThreadMessage>, thread: Thread = {}) {
  // The card before was tapped on the same spot.
  forgetPress();
  // Replaced by `update`; `card` reads it anew at each draw.
  let record = { ...EMPTY, ...message };
  // Built once per mount, so the values in `thread` hold for the card's whole life.
  const visual: Visual = {
    darkTheme: false,
    isVoiceOverRunning: false,
    smartDarken: false,
    showKovraButton: false,
    showDownloadButton: false,
    ...thread,
  };

  // The order of the spreads matters: `thread` overrides the defaults, and the record comes last
  // and wins over both.
  const card = () => (
    <VisualContext.Provider value={visual}>
      <MessageDataContext.Provider value={{ ...record, bodyProcessed: record.body ?? "" }}>
        <DarkControl
          device="phone"
          attachesIsLoading={false}
          isDark={false}
          isDarkTheme={false}
          isAccessibility={false}
          isZqbbleSelectionDisabled={false}
          isCorp={false}
          toggleDark={() => {}}
          extendMessage={(_mid, json, callback) => {
            // The record is replaced before the callback runs, so the callback already works with
            // the new one.
            update(json);
            callback?.();
          }}
          {...thread}
          {...record}
        />
      </MessageDataContext.Provider>
    </VisualContext.Provider>
  );
  const { container, draw } = mount(card());
  const update = (json: Partial<ThreadMessage>) => {
    // A shallow merge: given `labels` or `fields` replace the old ones whole.
    record = { ...record, ...json };
    draw(card());
  };
  const find = (selector: string): HTMLElement => {
    const element = container.querySelector<HTMLElement>(selector);
    // Fails with the selector in the message and spares callers a check for null.
    if (!element) {
      throw new Error(`No ${selector}`);
    }
    return element;
  };
  return { container, update, find };
}

/** Collects what is emitted under a name until the test ends. */
export function listen<Name extends keyof PageEvents>(name: Name): PageEvents[Name][] {
  // Returned empty and filled later, so it should be compared after the action.
  const heard: PageEvents[Name][] = [];
  const listener = (...args: PageEvents[Name]) => void heard.push(args);
  events.on(name, listener);
  // Needs a running test to attach to, so `listen` can't be called at module level.
  onTestFinished(() => events.off(name, listener));
  return heard;
}

const START = 1000;

function fire(type: string, target: Element, [x, y]: [number, number], timeStamp: number) {
  // Positions count from 100, 100: `moved` of [5, 0] is within the threshold of `hasMoved`, and
  // [6, 0] is beyond it.
  const touch = new Touch({ identifier: 1, target, clientX: 100 + x, clientY: 100 + y });
  // A lifted finger is no longer among `touches`, just among `changedTouches`, which `hasMoved`
  // reads.
  const touches = type === "touchend" ? [] : [touch];
  const options = { bubbles: true, cancelable: true, touches, changedTouches: [touch] };
  const event = new TouchEvent(type, options);
  // `timeStamp` has no setter, so an own property covers the inherited one.
  Object.defineProperty(event, "timeStamp", { value: timeStamp });
  flushSync(() => target.dispatchEvent(event));
  return event;
}

export const touchStart = (target: Element) => fire("touchstart", target, [0, 0], START);

/** The clock that the page reads the touch by is set, so that limits can be met exactly. */
export function touch(
  target: Element,
  { held = 50, moved = [0, 0] }: { held?: number; moved?: [number, number] } = {},
): TouchEvent {
  touchStart(target);
  if (moved[0] || moved[1]) {
    fire("touchmove", target, moved, START + held);
  }
  // With `held` at 500 the touch runs from 1000 to 1500, which isn't over a timeout of 500 and
  // still makes a tap; 501 is a long one.
  return fire("touchend", target, moved, START + held);
}

/**
 * Touch events made by script bring no click after them, so a test sends it separately.
 */
export const click = (target: HTMLElement) => flushSync(() => target.click());
