/*
 * Checks that a storage calls back once per subscription, stays silent when no value changes, and
 * leaves the record it was built from untouched.
 */
import { expect, test, vi } from "vitest";
import { ReactiveStorage } from "./ReactiveStorage.tsx";

test("a change is told once to every subscription, and only when it changes something", () => {
  const initial = { isShown: false, text: "a" };
  const storage = new ReactiveStorage(initial);
  // Unsubscribing during the call replaces the subscriber list, while the running loop in notify
  // still walks the old one and reaches both later entries.
  const once = vi.fn(() => storage.unsubscribe(once));
  const twice = vi.fn();
  storage.subscribe(once);
  storage.subscribe(twice);
  storage.subscribe(twice);

  storage.setState({ text: "a" });
  expect(twice).not.toHaveBeenCalled();
  storage.setState({ isShown: true, text: "a" });
  expect(twice).toHaveBeenCalledTimes(2);
  storage.unsubscribe(twice);
  storage.setState({ text: "b" });
  expect([once.mock.calls.length, twice.mock.calls.length]).toEqual([1, 2]);
  expect(storage.getState()).toEqual({ isShown: true, text: "b" });
  expect(initial).toEqual({ isShown: false, text: "a" });
});
