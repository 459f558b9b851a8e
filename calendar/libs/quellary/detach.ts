/*
 * Runs callbacks for elements taken out of the document, with one shared observer that works only
 * while the map holds an element. Removal records and delDetachListener both take entries out, and
 * both then let stopWhenIdle end the watching.
 */
import { Listener } from "./events.ts";

const listeners = new Map<Element, Listener<[]>>();

const getObserver = (() => {
  let observer: MutationObserver | undefined;
  return () => {
    observer ??= new MutationObserver((records) => {
      for (const node of records.flatMap(({ removedNodes }) => [...removedNodes])) {
        handleRemoved(node);
      }
    });
    return observer;
  };
})();

function handleRemoved(node: Node): void {
  // A copy, since callbacks may add or delete entries during the walk.
  for (const [element, listener] of [...listeners]) {
    if (node.contains(element)) {
      // Goes before the callbacks run, so that one of them can register the same element anew.
      listeners.delete(element);
      listener.run([]);
    }
  }
  stopWhenIdle();
}

function stopWhenIdle(): void {
  if (listeners.size === 0) {
    getObserver().disconnect();
  }
}

/** Runs the callback once, when the element has left the document. */
export function addDetachListener(element: Element, callback: () => void): void {
  if (listeners.size === 0) {
    getObserver().observe(document, { subtree: true, childList: true });
  }
  const listener = listeners.get(element) ?? new Listener();
  listener.add(callback);
  listeners.set(element, listener);
}

export function delDetachListener(element: Element, callback: () => void): void {
  const listener = listeners.get(element);
  listener?.del(callback);
  if (listener && !listener.any()) {
    listeners.delete(element);
    stopWhenIdle();
  }
}
