/*
 * Checks which element and ARIA attributes a link gets, how its text and icons are arranged, and
 * how it answers to the mouse and keys. The tables cover the combinations of address and disabled
 * state, and of text, icon and children. The last tests press real keys, since a span gets no
 * click from the browser for Enter or Space.
 */
import { expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { mount } from "../../../../mail/kit/mount.ts";
import { Icon } from "../Icon/Icon.tsx";
import { Link, type LinkProps } from "./Link.tsx";

function drawn(props: LinkProps): HTMLElement {
  const { container } = mount(<Link {...props} />);
  return container.querySelector<HTMLElement>(".link") ?? container;
}

// The expected list holds the tag name, then role, tabindex and aria-disabled; null means that the
// attribute is absent.
test.each<[string, LinkProps, (string | null)[]]>([
  ["with an address", { url: "#x" }, ["A", null, "0", null]],
  ["without one", {}, ["SPAN", "button", "0", null]],
  ["disabled, with an address", { url: "#x", disabled: true }, ["A", null, "-1", "true"]],
  ["disabled, without one", { disabled: true }, ["SPAN", "button", null, "true"]],
])("a link %s", (_, props, expected) => {
  const element = drawn(props);
  expect([
    element.tagName,
    ...["role", "tabindex", "aria-disabled"].map((name) => element.getAttribute(name)),
  ]).toEqual(expected);
});

test.each<[string, LinkProps, string]>([
  ["a text as it is", { text: "a" }, "a"],
  ["children in place of all else", { children: "b", text: "a", icon: <Icon id="i" /> }, "b"],
  ["a text beside an icon", { text: "a", icon: <Icon id="i" /> }, "<i>[a]"],
  ["children with an icon before them", { children: ["a", <Icon key="i" id="i" />] }, "<i>[a]"],
  ["all of a pseudo link as one", { pseudo: true, text: "a" }, "[a]"],
  ["an inner pseudo link as it is", { pseudo: true, inner: true, text: "a" }, "a"],
])("shows %s", (_, props, expected) => {
  // Markup is cut down to a short form: an icon becomes <i> and the inner span becomes square
  // brackets. Icons go first because the second pattern is greedy and would otherwise run on to
  // the closing tag of an icon that follows the text.
  const short = drawn(props)
    .innerHTML.replace(/<span id="i"[^>]*><\/span>/g, "<i>")
    .replace(/<span class="link__inner">(.*)<\/span>/, "[$1]");
  expect(short).toBe(expected);
});

test("what belongs beside a link finds its element", () => {
  const ref = vi.fn();
  const element = drawn({ ref, url: "#x" });
  expect(ref).toHaveBeenCalledWith(element);
});

test.each(["{Enter}", " "])(
  "what only looks like a link is pressed by the key '%s'",
  async (key) => {
    const onClick = vi.fn();
    drawn({ text: "a", onClick }).focus();
    await userEvent.keyboard(key);
    // Exactly one call: a key must not press the link both when it goes down and when it comes up.
    expect(onClick).toHaveBeenCalledTimes(1);
  },
);

test("a pseudo link acts in the page, and Space presses it without scrolling", async () => {
  const onClick = vi.fn();
  const element = drawn({ pseudo: true, url: "#elsewhere", text: "a", onClick });
  element.click();
  expect(onClick).toHaveBeenCalledTimes(1);
  // An empty hash shows that the click did not follow the address.
  expect(location.hash).toBe("");

  const onKeyDown = vi.fn<(event: KeyboardEvent) => void>();
  // The event reaches the document after the link's own handler has run, so defaultPrevented is
  // already settled when the calls are read. With once, the listener leaves after the first key
  // and does not outlive the test.
  document.addEventListener("keydown", onKeyDown, { once: true });
  element.focus();
  await userEvent.keyboard("{ >}");
  await vi.waitFor(() => expect(element.className).toContain("link_pressed_yes"));
  expect(onKeyDown.mock.calls[0]?.[0].defaultPrevented).toBe(true);
  await userEvent.keyboard("{/ }");
  await vi.waitFor(() => expect(element.className).not.toContain("link_pressed"));
});
