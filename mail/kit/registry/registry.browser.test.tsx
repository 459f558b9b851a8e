/*
 * Checks which part a block gets when several registries hold one under the same name, and when
 * that choice is made. Most tests wrap `Block` in providers, mount it and compare the text, where
 * each part prints its own mark. The others look at a registry's record directly, at a provider
 * whose value changes, and at the error for an id that nobody provides.
 */
import { Component, type ComponentType, type ReactNode } from "react";
import { expect, test } from "vitest";
import { mount } from "../mount.ts";
import {
  Registry,
  RegistryConsumer,
  registryContext,
  useRegistry,
  withRegistry,
} from "./registry.tsx";

type Parts = Record<string, ComponentType | undefined>;

const part = (text: string) => () => <>{text}</>;
const registry = (parts: Record<string, ComponentType>, overridable = true) =>
  new Registry({ id: "Menu", overridable }).fill(parts);

/** Draws the parts "Item" and "Text" that it finds. */
function Block() {
  // Either part may be missing, since registries fill only the names that they have; a missing one
  // draws nothing.
  const { Item, Text } = useRegistry<Parts>("Menu");
  return (
    <>
      {Item && <Item />}
      {Text && <Text />}
    </>
  );
}

const above = registry({ Item: part("above") });
const text = (...wrappers: ReturnType<typeof withRegistry>[]) => {
  // Folding from the right makes the first wrapper the outermost: `text(a, b)` mounts a(b(Block)),
  // so arguments further left stand further up.
  const Whole = wrappers.reduceRight<ComponentType>((inner, wrap) => wrap(inner), Block);
  return mount(<Whole />).container.textContent;
};

test.each([
  [
    "a part from above wins, the others stay",
    registry({ Item: part("own"), Text: part("+text") }),
    "above+text",
  ],
  ["a block that is not overridable wins", registry({ Item: part("own") }, false), "own"],
])("%s", (_, own, expected) => {
  // An overridable `own` lays the parts from above over its own, so "own" gives way to "above" and
  // "+text" stays. With `false` the merge goes the other way and "own" remains.
  expect(text(withRegistry(above), withRegistry(own))).toBe(expected);
});

test("among registries given together the first wins", () => {
  const [a, b] = [registry({ Item: part("a") }), registry({ Item: part("b"), Text: part("+b") })];
  // `a` is put in first. Then `b`, being overridable, merges what is present over itself: Item
  // comes from `a`, and Text, which `a` lacks, from `b`.
  expect(text(withRegistry(a, b))).toBe("a+b");
});

test("overloads wrap the part they meet, the upper one outermost", () => {
  const overload = (sign: string) =>
    new Registry({ id: "Menu" }).extends("Item", (Item: ComponentType) => () => (
      <>
        {sign}
        <Item />
      </>
    ));
  const own = registry({ Item: part("own") });
  // The middle provider joins the two overloads into one that applies "1" and then "2". The lowest
  // one runs it on the real part: "own" becomes "1own", then "21own".
  expect(text(withRegistry(overload("2")), withRegistry(overload("1")), withRegistry(own))).toBe(
    "21own",
  );
});

test("a part set later shows, a copy stays apart", () => {
  const source = registry({ Item: part("old") });
  const copy = source.merge();
  // The snapshot is the registry's own record, so the later `set` shows in it, while `merge()`
  // without an argument has copied the entries into a new one.
  const parts = source.snapshot();
  source.set("Item", part("new"));
  expect(parts.Item).toBe(source.get("Item"));
  expect(copy.get("Item")).not.toBe(source.get("Item"));
});

test("a mounted block keeps its first parts", () => {
  const Own = withRegistry(registry({ Item: part("own") }))(Block);
  const provide = (registries: Record<string, Registry>) => (
    <registryContext.Provider value={registries}>
      <Own />
    </registryContext.Provider>
  );
  const { container, draw } = mount(provide({ Menu: above }));
  // `WithRegistry` merges in a `useState` initializer, so the emptied value from above reaches
  // only blocks that mount later.
  draw(provide({}));
  expect(container.textContent).toBe("above");
});

class Boundary extends Component<{ children: ReactNode }> {
  /**
   * React merges this into the state after a child throws; `render` then shows the message instead
   * of the children. The empty string at the start stands for no error.
   */
  static getDerivedStateFromError = (error: unknown) => ({ error: String(error) });
  override state = { error: "" };
  override render() {
    return this.state.error || this.props.children;
  }
}

test("an unknown registry is an error at once", () => {
  const consumer = <RegistryConsumer id="None">{() => "no error"}</RegistryConsumer>;
  expect(mount(<Boundary>{consumer}</Boundary>).container.textContent).toContain('"None"');
});
