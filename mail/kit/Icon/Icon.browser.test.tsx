/*
 * Checks the markup an icon draws and the escaping of its picture's address.
 */
import { expect, test } from "vitest";
import { mount } from "../mount.ts";
import { Icon } from "./Icon.tsx";

test("an icon hides from screen readers and keeps wrappers' properties to itself", () => {
  const { container } = mount(
    <Icon aria-hidden={false} type="cross" glyph="check" size="s" className="x" title="t" />,
  );
  expect(container.innerHTML).toBe(
    '<span aria-hidden="true" title="t" class="Icon Icon_size_s x"></span>',
  );
});

test("any address shows its picture", () => {
  // The address holds quotes, a backslash and a line break. Unescaped, they would break the quoted
  // `url()`, and the browser would drop the whole background.
  const url = "data:image/svg+xml,<svg id='it\\\n'/>";
  const { container } = mount(<Icon url={url} style={{ color: "red" }} />);
  const { style } = container.getElementsByTagName("span")[0] ?? container;
  expect(style.backgroundImage).toContain("svg id='it");
  expect(style.color).toBe("red");
});
