/*
 * Checks that ids follow the order of first renders and remain the same when the tree is drawn
 * again. Each component prints its id into the page, and `ids` reads them back from the text.
 */
import { expect, test } from "vitest";
import { mount } from "../mount.ts";
import { SSRProvider, useUniqId } from "./ids.tsx";
import { useUniqId as usePrefixedId } from "./useUniqId.ts";

/**
 * The space after the id keeps neighbours apart for the split in `ids`.
 */
const Numbered = ({ custom }: { custom?: string }) => <i>{useUniqId(custom)} </i>;
const Prefixed = ({ prefix }: { prefix: string }) => <i>{usePrefixedId(prefix)} </i>;

/** The scope and the number of each id, in the order of the page. */
const ids = (container: Element) => container.textContent?.trim().split(" ");

test("ids count by first render and stay", () => {
  const tree = (prefix: string) => (
    <SSRProvider>
      <Numbered />
      <Numbered custom="own" />
      <Prefixed prefix={prefix} />
    </SSRProvider>
  );
  const { container, draw } = mount(tree("hint"));
  // The component with its own id still uses up number 2, so the next one gets 3.
  const first = ["xuniq-0-1", "own", "hint-0-3"];
  expect(ids(container)).toEqual(first);
  draw(tree("other"));
  expect(ids(container)).toEqual(first);
  // A new mount makes a new provider, whose count starts over.
  expect(ids(mount(tree("")).container)).toEqual(["xuniq-0-1", "own", "xuniq-0-3"]);
});

test("a provider within another counts by itself", () => {
  const { container } = mount(
    <SSRProvider>
      <SSRProvider>
        <Numbered />
      </SSRProvider>
      <SSRProvider>
        <Numbered />
      </SSRProvider>
    </SSRProvider>,
  );
  // Each inner provider raises the outer scope's `id`, giving 1 and 2, and starts its own `value`
  // at 0, so both first ids end in 1.
  expect(ids(container)).toEqual(["xuniq-1-1", "xuniq-2-1"]);
});

test("the page's own scope never gives a number twice", () => {
  // Other renders may have raised the page's counter already, so only the step between the two
  // numbers is compared.
  const [a, b] = ids(mount([<Numbered key="a" />, <Numbered key="b" />]).container) ?? [];
  const numbers = [a, b].map((id) => Number(id?.replace("xuniq-0-", "")));
  expect(numbers[1]).toBe((numbers[0] ?? 0) + 1);
});
