/*
 * Draws the button in a real browser and checks what it shows, how it answers keys, mouse and
 * touch, and where it stands on the page. Most tests go through drawn, which mounts the button and
 * finds its element. The last two mount it inside a theme, because they measure sizes and places
 * that depend on the styles.
 */
import { createRef, type Ref } from "react";
import { expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { compose, composeU } from "../core/modifiers.tsx";
import { mount } from "../mount.ts";
import { cnTheme } from "../Theme/theme.ts";
import * as kit from "./index.ts";

/**
 * Every wrapper is put on once; which of them show is up to the props, so drawn({}) has the bare
 * class "Button2".
 */
const Button = compose(
  composeU(kit.withViewDefault, kit.withViewClear),
  composeU(kit.withSizeS, kit.withSizeM),
  kit.withTypeLink,
  kit.withWidthAuto,
  kit.withBaseline,
)(kit.Button);

function drawn(props: kit.ButtonProps) {
  const { container, draw } = mount(<Button {...props} />);
  // Falls back to the container when nothing has the class, as with Custom below, which passes no
  // class on.
  const element = container.querySelector<HTMLElement>(".Button2") ?? container;
  return { element, draw: (next: kit.ButtonProps) => draw(<Button {...next} />) };
}

/**
 * Shows the class it was given in the markup, so the tests can read on which side the button
 * placed the icon.
 */
const icon = (name: string) => (className: string) => <i className={className}>{name}</i>;

// Covers which children count as a label, and that a side is named only beside one. With both icon
// and iconLeft the latter wins, so "no" must not appear.
test.each<[string, kit.ButtonProps, string]>([
  ["the number 0", { children: 0 }, '<span class="Button2-Text">0</span>'],
  ["no label", { children: true }, ""],
  [
    "icons beside a label",
    { children: "x", icon: icon("no"), iconLeft: icon("l"), iconRight: icon("r") },
    '<i class="Button2-Icon Button2-Icon_side_left">l</i>' +
      '<i class="Button2-Icon Button2-Icon_side_right">r</i><span class="Button2-Text">x</span>',
  ],
  ["an icon alone", { iconLeft: icon("l") }, '<i class="Button2-Icon">l</i>'],
  [
    "an icon in the flow, between addons",
    { children: "x", icon: icon("i"), addonBefore: "<", addonAfter: ">" },
    '&lt;<i class="Button2-Icon">i</i><span class="Button2-Text">x</span>&gt;',
  ],
])("shows %s", (_, props, expected) => {
  expect(drawn(props).element.innerHTML).toBe(expected);
});

test("a busy button is disabled and says so", () => {
  const { element } = drawn({ progress: true, checked: false });
  expect(element).toHaveProperty("disabled", true);
  expect(element.getAttribute("aria-busy")).toBe("true");
  // Only the disabled prop sets this attribute; being busy sets the disabled property and
  // aria-busy.
  expect(element.getAttribute("aria-disabled")).toBeNull();
  expect(element.className).toBe("Button2 Button2_progress");
});

/**
 * A missing attribute reads as null, which the rows below use to say that it must be left out.
 */
const attributes = (element: Element) =>
  ["href", "rel", "tabindex", "type", "autocomplete"].map((name) => element.getAttribute(name));

// A link never gets type or autocomplete. A disabled one loses its address and leaves the tab
// order, and "noopener" is added only to a relation that was given.
test.each<[string, kit.ButtonProps, (string | null)[]]>([
  ["a link", { url: "#x", tabIndex: 2 }, ["#x", null, "2", null, null]],
  ["a disabled link", { url: "#x", disabled: true }, [null, null, "-1", null, null]],
  ["a new window", { url: "#x", target: "_blank" }, ["#x", null, null, null, null]],
  [
    "a new window with a relation",
    { url: "#x", target: "_blank", rel: "noreferrer" },
    ["#x", "noreferrer noopener", null, null, null],
  ],
])("type link: %s", (_, props, expected) => {
  const { element } = drawn({ ...props, type: "link" });
  expect(element.tagName).toBe("A");
  expect(attributes(element)).toEqual(expected);
});

test("a held key presses, and its release lets go", async () => {
  const { element } = drawn({ type: "link", url: "#x", view: "default", size: "s" });
  element.focus();
  // The sign > holds the key down, and a slash lets it go. Space does not press a link, only Enter
  // does.
  await userEvent.keyboard("{ >}");
  expect(element.className).not.toContain("pressed");
  await userEvent.keyboard("{/ }{Enter>}");
  expect(element.className).toBe(
    "Button2 Button2_pressed Button2_type_link Button2_size_s Button2_view_default",
  );
  await userEvent.keyboard("{/Enter}");
  expect(element.className).not.toContain("pressed");
});

test("a button that its key disabled comes back unpressed", async () => {
  const { element, draw } = drawn({});
  element.focus();
  await userEvent.keyboard("{ >}");
  expect(element.className).toContain("pressed");
  // Disabled while the key is down, the element never hears the release that follows.
  draw({ disabled: true });
  await userEvent.keyboard("{/ }");
  // Enabled again, it would still look pressed if the state had outlived the disabling.
  draw({});
  expect(element.className).toBe("Button2");
});

// On the way down a listed key is stopped only if it also presses the button; on the way up being
// listed is enough. So Escape gives false, then true.
test.each<[string, kit.ButtonProps, string, [down: boolean, up: boolean]]>([
  ["no press key", { prvntKeys: ["ESC"] }, "Escape", [false, true]],
  ["a press key", { prvntKeys: ["ENTER"] }, "Enter", [true, true]],
  ["a key that is not listed", {}, "Enter", [false, false]],
])("the page's own doing is stopped: %s", async (_, props, key, expected) => {
  const prevented: boolean[] = [];
  // The button runs its own handling before it calls these handlers, so they see whether it has
  // stopped the event.
  const note = (event: { defaultPrevented: boolean }) => prevented.push(event.defaultPrevented);
  drawn({ ...props, onKeyDown: note, onKeyUp: note }).element.focus();
  await userEvent.keyboard(`{${key}}`);
  expect(prevented).toEqual(expected);
});

test("the click moves the focus, the press does not", async () => {
  const onClick = vi.fn();
  const focused: unknown[] = [];
  const note = () => focused.push(document.activeElement);
  const { element } = drawn({ children: "x", onClick, onMouseDown: note, onMouseUp: note });
  await userEvent.click(element);
  // Both notes are taken before the click, when the page's body still has the focus.
  expect(focused).toEqual([document.body, document.body]);
  expect(document.activeElement).toBe(element);
  expect(onClick).toHaveBeenCalledTimes(1);
});

/**
 * A component gets the reference as innerRef, not as ref, and has to hand it to its element
 * itself.
 */
const Custom = ({ innerRef }: { innerRef?: Ref<HTMLElement> }) => <b ref={innerRef} />;

test("all references get the element, also through a component", () => {
  const [innerRef, controlRef] = [createRef<HTMLElement>(), createRef<HTMLElement>()];
  const { element } = drawn({ innerRef, controlRef });
  expect([innerRef.current, controlRef.current]).toEqual([element, element]);
  // The same reference is used again, so it now points to the element of the second button.
  drawn({ as: Custom, innerRef });
  expect(innerRef.current?.tagName).toBe("B");
});

test("a finger hits a small button beside its picture, too", () => {
  const { container } = mount(
    <div
      className={cnTheme({ root: "kw-light", color: "kw-light" })}
      style={{ position: "fixed", top: 100, left: 100 }}
    >
      <Button view="default" size="s" icon={icon("i")} />
    </div>,
  );
  const [button = container] = container.getElementsByClassName("Button2");
  const { left, top, width, height } = button.getBoundingClientRect();
  expect([width, height]).toEqual([32, 32]);
  // Each point lies 5 pixels outside one edge, at the middle of that side: 37 is 32 + 5, and 16 is
  // half of 32.
  for (const [x, y] of [
    [-5, 16],
    [37, 16],
    [16, -5],
    [16, 37],
  ] as const) {
    expect(document.elementFromPoint(left + x, top + y)).toBe(button);
  }
});

test("a label that may be cut stands on the line of the text around it", () => {
  const { container } = mount(
    <p
      className={cnTheme({ root: "kw-light", color: "kw-light" })}
      style={{ font: "14px/1 serif" }}
    >
      text
      <Button size="m" width="auto" baseline style={{ font: "inherit" }}>
        text
      </Button>
    </p>,
  );
  const [around, label] = [container.querySelector("p"), container.querySelector("span")].map(
    (element) => {
      const range = document.createRange();
      // Measures the letters themselves, not the boxes around them, whose padding would differ.
      // With the same font on both sides, equal bottoms mean one shared line.
      range.selectNodeContents(element?.firstChild ?? container);
      return range.getBoundingClientRect().bottom;
    },
  );
  expect(label).toBe(around);
});
