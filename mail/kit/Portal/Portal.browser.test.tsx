/*
 * Mounts one Portal and redraws it with changing props, then looks in the document for where its
 * content landed: nowhere, in the body, in place, or in an element given by reference.
 */
import { expect, test } from "vitest";
import { mount } from "../mount.ts";
import { Portal } from "./Portal.tsx";

const content = () => document.getElementById("content");
const child = <i id="content" />;

test("content comes with the first show and stays", () => {
  const { container, draw } = mount(<Portal>{child}</Portal>);
  expect(content()).toBeNull();
  draw(<Portal visible>{child}</Portal>);
  const shown = content();
  expect(shown?.parentNode).toBe(document.body);
  draw(<Portal>{child}</Portal>);
  // Being the very same node shows that hiding keeps the content mounted instead of drawing it
  // anew.
  expect(content()).toBe(shown);
  draw(<Portal keepMounted={false}>{child}</Portal>);
  // With `keepMounted` off, hiding removes even what was shown before.
  expect(content()).toBeNull();
  draw(
    <Portal visible scope="inplace">
      {child}
    </Portal>,
  );
  expect(content()?.parentNode).toBe(container);
});

test("a scope takes the content, an empty one leaves it out", async () => {
  const scope = { current: document.createElement("div") };
  const { draw } = mount(
    <Portal visible scope={scope}>
      {child}
    </Portal>,
  );
  await expect.poll(() => scope.current.innerHTML).toBe('<i id="content"></i>');
  draw(<Portal visible>{child}</Portal>);
  await expect.poll(() => content()?.parentNode).toBe(document.body);
  // A reference that holds no element gives the content nowhere to go, so it isn't drawn at all.
  mount(
    <Portal visible scope={{ current: null }}>
      <i id="lost" />
    </Portal>,
  );
  await expect.poll(() => document.getElementById("lost")).toBeNull();
});
