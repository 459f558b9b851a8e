/*
 * Draws the kit's components in a real browser and checks their classes, computed styles and
 * reactions to clicks. A real browser is needed because masks, transforms and the native state of
 * inputs are part of what is checked. The tests go through `drawn`, which returns the root element
 * of what was mounted.
 */
import { expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { mount } from "../../../mail/kit/mount.ts";
import { Button } from "./Button.ts";
import { Icon } from "./Icon/Icon.ts";
import { withGlyphArrowShortBack } from "./Icon/moreGlyphs.tsx";
import { Link } from "./Link/index.ts";
import { Corner, MessageBox } from "./MessageBox/index.ts";
import { RadioButton } from "./RadioButton/index.ts";
import { TabsPanes } from "./TabsPanes.tsx";
import { Text } from "./Text.ts";

/**
 * Gives null when nothing was drawn, hence the optional chaining in the tests.
 */
const drawn = (node: React.ReactNode) => mount(node).container.firstElementChild;

test("every look has its class, in the kit's order", () => {
  // The whole string is compared, so a change in the order of the modifiers fails too.
  expect(
    drawn(<Button baseline pin="brick-round" size="m" theme="action" width="max" view="default" />)
      ?.className,
  ).toBe(
    "Button2 Button2_baseline Button2_pin_brick-round Button2_size_m Button2_theme_action " +
      "Button2_width_max Button2_view_default",
  );
  const text = drawn(<Text typography="caption-l" weight="bold" />)?.classList;
  // Sorted first: for the text only the set of classes counts, not their order.
  expect(text?.value.split(" ").sort()).toEqual([
    "Text",
    "Text_typography_caption-l",
    "Text_weight_bold",
  ]);
});

test("a glyph takes the place of what the icon held; an unknown one leaves it", () => {
  const arrow = drawn(
    <Icon glyph="type-arrow" size="xs" direction="left">
      text
    </Icon>,
  );
  expect(arrow?.textContent).toBe("");
  // 11 is the width of "type-arrow" in `smallDrawings`; the one in `drawings` is 13 wide.
  expect(arrow?.querySelector("svg")?.getAttribute("width")).toBe("11");
  expect(getComputedStyle(arrow ?? document.body).transform).not.toBe("none");
  // Names of glyphs are matched by case, so "Type-Arrow" counts as unknown.
  expect(drawn(<Icon glyph="Type-Arrow">text</Icon>)?.textContent).toBe("text");
  const Back = withGlyphArrowShortBack(Icon);
  expect(drawn(<Back glyph="arrow-short-back" />)?.className).toContain("Icon_hasGlyph");
});

test.each(["arrow", "close", "cross", "cross-websearch", "filter"])(
  "a glyph lies whole over the picture of type %s",
  (type) => {
    const icon = drawn(<Icon type={type} glyph="x-sign" />) ?? document.body;
    // A mask on the icon itself would cut the glyph as well, so the picture of the type has to be
    // masked on `::before`.
    expect(getComputedStyle(icon).maskImage).toBe("none");
    expect(getComputedStyle(icon, "::before").maskImage).toContain("svg");
  },
);

test("a pseudo link goes nowhere, a disabled one keeps its address", async () => {
  // Checked inside the handler: the default must already be prevented when the owner hears of the
  // click.
  const onClick = vi.fn((event: React.MouseEvent) => expect(event.defaultPrevented).toBe(true));
  const pseudo = drawn(
    <Link pseudo theme="pseudo" href="#away" onClick={onClick}>
      x
    </Link>,
  );
  await userEvent.click(pseudo ?? document.body);
  expect(onClick).toHaveBeenCalledOnce();
  expect(location.hash).toBe("");
  const disabled = drawn(<Link disabled href="#away" />);
  expect(disabled?.outerHTML).toBe(
    '<a href="#away" tabindex="-1" aria-disabled="true" class="Link"></a>',
  );
  // Without an address there is no anchor at all.
  expect(drawn(<Link />)?.tagName).toBe("SPAN");
});

test("the radio button reports the option, and shows what its owner says", async () => {
  const onChange = vi.fn();
  const options = [
    { value: "zoom", children: "Zoom" },
    { value: "none", children: "No" },
  ];
  // `value` stays "none" whatever `onChange` reports, which stands for an owner that refuses the
  // change.
  const group = drawn(
    <RadioButton view="default" size="m" options={options} value="none" onChange={onChange} />,
  );
  const zoom = group?.querySelector<HTMLInputElement>('[value="zoom"]');
  await userEvent.click(zoom ?? document.body);
  expect(onChange.mock.calls[0]?.[0].target.value).toBe("zoom");
  // The click checks the native input at once, so the test waits until it is put back.
  await vi.waitFor(() => expect(zoom?.checked).toBe(false));
  expect(group?.querySelector(".RadioButton-Radio_checked")?.textContent).toBe("No");
});

test("of two panes with one id the first is shown; without one, none", () => {
  const panes = [
    { id: "a", content: "first" },
    { id: "a", content: "second" },
  ];
  expect(drawn(<TabsPanes panes={panes} activePane="a" />)?.textContent).toBe("first");
  // The outer element must still be there: if it were missing, this would be undefined and not 0.
  expect(drawn(<TabsPanes panes={panes} activePane="b" />)?.childElementCount).toBe(0);
});

test("a message has its cross and its buttons only when they do something", () => {
  const plain = drawn(
    <MessageBox corner={<Corner side="bottom-right" width={10} height={20} />} />,
  );
  expect(plain?.querySelector("button, .MessageBox-Buttons")).toBeNull();
  // Only the side, width and height are passed in; the two offsets come from `Corner`.
  expect(plain?.querySelector("span")?.style.cssText).toBe(
    "width: 10px; height: 20px; bottom: -6px; right: -3px;",
  );
  const onClose = vi.fn();
  drawn(<MessageBox onClose={onClose} />)
    ?.querySelector("button")
    ?.click();
  expect(onClose).toHaveBeenCalledOnce();
});
