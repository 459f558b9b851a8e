/*
 * Checks in a real page that mounted components follow changes made from outside them. One test
 * writes to a state from `createGlobalState` while its readers come and go; the other hands
 * `RenderOverrideProvider` new render functions and looks at the input node that results.
 */
import { flushSync } from "react-dom";
import { expect, test } from "vitest";
import { mount } from "../mount.ts";
import { createGlobalState } from "./createGlobalState.ts";
import { type RenderFunction, RenderOverrideProvider } from "./renderOverride.tsx";

const useShared = createGlobalState("a");
const Reader = () => <i>{useShared()[0]}</i>;

test("all who use a shared state hear of a change, also who comes later", () => {
  const { container, draw } = mount([<Reader key="1" />, <Reader key="2" />]);
  // `flushSync` makes React draw before the next line reads the text.
  flushSync(() => useShared.setState("b"));
  expect(container.textContent).toBe("bb");
  // Key 1 leaves, key 2 stays and key 3 mounts after the change to "b", so "cc" needs both an old
  // and a late reader to hear of "c".
  draw([<Reader key="2" />, <Reader key="3" />]);
  flushSync(() => useShared.setState("c"));
  expect(container.textContent).toBe("cc");
});

interface PartProps {
  name: string;
}
const Part = ({ name }: PartProps) => <input defaultValue={name} />;

test("a part is drawn by the caller's function and stays mounted when that changes", () => {
  const host = (render?: RenderFunction<PartProps>) => (
    <RenderOverrideProvider component={Part} render={render}>
      {(Renderer) => <Renderer name="part" />}
    </RenderOverrideProvider>
  );
  const { container, draw } = mount(host());
  const input = container.querySelector("input");
  expect(input?.value).toBe("part");

  draw(host((props, Component) => <Component {...props} name="other" />));
  const overridden = container.querySelector("input");
  overridden?.setAttribute("value", "typed");
  draw(host((props, Component) => <Component {...props} name="third" />));
  // `toBe` compares the nodes themselves: a remount would have put a new input here, even one that
  // looks the same.
  expect(container.querySelector("input")).toBe(overridden);
});
