/*
 * Checks the ways of filling several references from one: merged in the same commit, copied a
 * frame later, and merged with a stable identity between renders. Callback and object references
 * are mixed, and empty ones must be skipped.
 */
import { createRef } from "react";
import { expect, test, vi } from "vitest";
import { mount } from "../mount.ts";
import { mergeAllRefs, mergeRefs, useForkRef } from "./refs.ts";

/**
 * Frame callbacks run in the order they were requested, so a copy requested earlier is done when
 * this resolves.
 */
const nextFrame = () => new Promise(requestAnimationFrame);

test("merged references get the element together and lose it together", () => {
  const callback = vi.fn();
  const record = { current: null };
  const { container, draw } = mount(<i ref={mergeAllRefs(callback, null, record, undefined)} />);
  const element = container.firstChild;
  expect(record.current).toBe(element);
  // Unmounting calls the merged callback with null, which it hands to every part.
  draw(null);
  expect(record.current).toBeNull();
  expect(callback.mock.calls).toEqual([[element], [null]]);
});

test("copied references get the element one frame later", async () => {
  const source = { current: document.body };
  const target = createRef<HTMLElement>();
  expect(mergeRefs(source, target, null)).toBe(source);
  expect(target.current).toBeNull();
  await nextFrame();
  expect(target.current).toBe(document.body);
});

/**
 * These live outside the component, so each draw passes the same two references and the memo
 * holds.
 */
const callback = vi.fn();
const record = createRef<HTMLElement>();
const forks: unknown[] = [];
function Forked({ isEmpty }: { isEmpty?: boolean }) {
  const ref = useForkRef(isEmpty ? null : callback, isEmpty ? undefined : record);
  forks.push(ref);
  return <i ref={ref} />;
}

test("a forked reference stays the same while its parts do", () => {
  const { draw } = mount(<Forked />);
  draw(<Forked />);
  // A new callback at the second draw would be called again, with null for the old one and the
  // element for the new.
  expect(callback).toHaveBeenCalledTimes(1);
  expect(forks[1]).toBe(forks[0]);
  draw(<Forked isEmpty />);
  // With both parts empty there is nothing to fill, so the hook gives null instead of a callback.
  expect(forks[2]).toBeNull();
});
