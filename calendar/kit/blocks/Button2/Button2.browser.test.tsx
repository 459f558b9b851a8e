/*
 * Checks the button in a real browser through what it leaves in the page: class names, attributes,
 * focus and the order of its content. The helpers mount a button, redraw it with new properties
 * and boil its state down to short lists or strings that the tables can compare. States that
 * settle after an event are waited for, since React may draw them a little later.
 */
import { createRef, type ReactNode } from "react";
import { expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { mount } from "../../../../mail/kit/mount.ts";
import { Icon } from "../Icon/Icon.tsx";
import { Button2, type Button2Props } from "./Button2.tsx";

function drawn(props: Button2Props) {
  const { container, draw } = mount(<Button2 {...props} />);
  const element = container.querySelector<HTMLElement>(".button2") ?? container;
  return { element, draw: (next: Button2Props) => draw(<Button2 {...next} />) };
}

/**
 * Reads states from classes such as "button2_pressed_yes" and keeps their order. Hovering is left
 * out, because it depends on where the mouse happens to rest.
 */
const stateOf = (element: Element) =>
  [...element.classList]
    .map((name) => /^button2_(\w+)_yes$/.exec(name)?.[1])
    .filter((state) => state !== undefined && state !== "hovered");

const icon = (id: string) => <Icon id={id} />;

/** What a button holds, in short: icons by their ids and sides, texts in quotes. */
function contentOf(element: Element): string {
  return [...element.children]
    .map((child) => {
      // An icon without a side is the only content.
      const side = /icon_side_(\w+)/.exec(child.className)?.[1] ?? "alone";
      return child.classList.contains("button2__text")
        ? `'${child.textContent}'`
        : `${child.id} ${side}`;
    })
    .join(", ");
}

// The strings follow the order in the page, where icons come before the text, so "text, then an
// icon" still reads "a right, 'text'". The case with 0 shows that a zero counts as text and isn't
// dropped.
test.each<[string, Button2Props & { children?: ReactNode }, string]>([
  ["an icon alone", { children: icon("a") }, "a alone"],
  ["an icon, then a text", { children: [icon("a"), "text"] }, "a left, 'text'"],
  ["a text, then an icon", { children: ["text", icon("a")] }, "a right, 'text'"],
  ["an absent icon, then another", { children: [null, icon("a"), "x"] }, "a left, 'x'"],
  ["several texts", { children: ["a", 0], text: "b" }, "'a0b'"],
  [
    "icons as properties",
    { text: "x", iconRight: icon("r"), iconLeft: { mods: { id: "l" } } },
    "l left, r right, 'x'",
  ],
])("holds %s", (_, props, expected) => {
  expect(contentOf(drawn(props).element)).toBe(expected);
});

/**
 * Returns false when a handler has prevented the default, as `dispatchEvent` does.
 */
const press = (element: Element, button = 0) =>
  element.dispatchEvent(new MouseEvent("mousedown", { bubbles: true, cancelable: true, button }));

test("a press ends wherever the mouse is let go, and leaves the focus where it is", async () => {
  const onMouseDown = vi.fn();
  const { element } = drawn({ onMouseDown });
  // Preventing the default of the press is what keeps the browser from moving the focus.
  expect(press(element)).toBe(false);
  await vi.waitFor(() => expect(stateOf(element)).toEqual(["pressed"]));
  document.dispatchEvent(new MouseEvent("mouseup"));
  await vi.waitFor(() => expect(stateOf(element)).toEqual([]));
  // Another mouse button doesn't reach the handler, so the count stays at the one call from
  // before.
  press(element, 2);
  expect(onMouseDown).toHaveBeenCalledTimes(1);
});

test("a button that was disabled while it was pressed comes back at rest", async () => {
  const { element, draw } = drawn({ text: "Save" });
  element.focus();
  // The trailing ">" holds the key down until "{/Enter}" lets it go.
  await userEvent.keyboard("{Enter>}");
  await vi.waitFor(() => expect(stateOf(element)).toEqual(["focused", "pressed"]));
  draw({ text: "Save", progress: true });
  expect(stateOf(element)).toEqual(["progress", "disabled"]);
  expect(element).toHaveProperty("disabled", true);
  // The key is let go while the button is disabled, so the press must have been dropped by then,
  // or it would show again after the next draw.
  await userEvent.keyboard("{/Enter}");
  draw({ text: "Save" });
  expect(stateOf(element)).toEqual([]);
});

test("a key that moves the focus away does not stay pressed", async () => {
  // The click comes while Enter is down, so after the blur the release of the key no longer
  // reaches the button.
  const { element } = drawn({ onClick: () => element.blur() });
  element.focus();
  await userEvent.keyboard("{Enter}");
  await vi.waitFor(() => expect(stateOf(element)).toEqual([]));
});

// The pairs are the value of `aria-pressed` after the first and the second click: a check button
// goes back, a radio button stays on, and a plain one never turns on.
test.each<[Button2Props["type"], boolean[]]>([
  ["button", [false, false]],
  ["check", [true, false]],
  ["radio", [true, true]],
])("type %s after one click and after two", async (type, expected) => {
  const { element, draw } = drawn({ type });
  for (const checked of expected) {
    element.click();
    await vi.waitFor(() => expect(element.getAttribute("aria-pressed")).toBe(String(checked)));
  }
  // The property still sets the state from outside, whatever the clicks have made of it.
  draw({ type, checked: true });
  expect(stateOf(element)).toContain("checked");
});

const attributes = (element: Element) =>
  ["href", "rel", "tabindex", "type", "aria-disabled"].map((name) => element.getAttribute(name));

// The values follow the order of names in `attributes`, and null means that the attribute is
// absent. A disabled link loses its `href` and gets a `tabindex` of -1, while a disabled button
// has no `tabindex` at all.
test.each<[string, Button2Props, (string | null)[]]>([
  ["a button", {}, [null, null, "0", "button", "false"]],
  ["a disabled button", { disabled: true }, [null, null, null, "button", "true"]],
  ["a submit button", { type: "submit" }, [null, null, "0", "submit", "false"]],
  ["a link", { type: "link", url: "#x" }, ["#x", null, "0", null, "false"]],
  [
    "a disabled link",
    { type: "link", url: "#x", disabled: true },
    [null, null, "-1", null, "true"],
  ],
  [
    "a link to a new window",
    { type: "link", url: "#x", target: "_blank", rel: "help" },
    ["#x", "help noopener", "0", null, "false"],
  ],
])("%s has its attributes", (_, props, expected) => {
  expect(attributes(drawn(props).element)).toEqual(expected);
});

test("the native input of a check button follows the clicks", async () => {
  const { element } = drawn({
    hasControl: true,
    type: "check",
    name: "all",
    control: { type: "checkbox" },
  });
  const input = element.querySelector("input");
  // The name belongs to the input alone; on the outer element it would stand twice.
  expect(element.getAttribute("name")).toBeNull();
  element.click();
  await vi.waitFor(() => expect(input?.checked).toBe(true));
  // The keyboard reaches the input itself.
  input?.click();
  // The click on the input bubbles to the button and must toggle it once, not twice.
  await vi.waitFor(() => expect(element.getAttribute("aria-pressed")).toBe("false"));
  expect(input?.checked).toBe(false);
});

test("gives its element away, and the focus when it is told to", () => {
  const innerRef = createRef<HTMLElement>();
  const { element, draw } = drawn({ innerRef });
  expect(innerRef.current).toBe(element);
  // The focus moves on a redraw here, not at the first mount.
  draw({ innerRef, focused: true });
  expect(document.activeElement).toBe(element);
});
