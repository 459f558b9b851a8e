/*
 * Exercises the composed text field in a real browser: where its props land, how hint, focus,
 * hover, label and cross behave, and that the owner alone decides on the text. The helpers look
 * the field up in the document at every call, so they expect one field at a time and stay right
 * after a redraw. States that settle after an event are polled rather than read at once.
 */
import { createRef, type MouseEvent, useState } from "react";
import { expect, onTestFinished, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { compose, composeU } from "../core/modifiers.tsx";
import { Icon } from "../Icon/Icon.tsx";
import { mount } from "../mount.ts";
import * as kit from "./index.ts";

/**
 * The two themes are alternatives of one property and so are joined by `composeU`; the other
 * wrappers are stacked.
 */
const Textinput = compose(
  kit.withHasClear,
  kit.withSizeM,
  composeU(kit.withThemeNormal, kit.withThemeWebsearch),
  kit.withViewDefault,
  kit.withViewMaterial,
)(kit.Textinput);

/**
 * `expect.fail` throws, so callers get an element and never null.
 */
const find = (selector: string) =>
  document.querySelector<HTMLElement>(selector) ?? expect.fail(`No ${selector}`);
const root = () => find(".Textinput");
const control = () => document.querySelector("input") ?? expect.fail("No input");
const hasMod = (mod: string) => root().classList.contains(`Textinput_${mod}`);

/** A field whose owner stores what it hears. */
function Stored({ value: first = "", onChange, ...rest }: kit.TextinputProps) {
  // The given `value` only sets the start; from then on the text follows what `onChange` reports.
  const [value, setValue] = useState(first);
  return (
    <Textinput
      {...rest}
      value={value}
      onChange={(event) => {
        setValue(event.target.value);
        onChange?.(event);
      }}
    />
  );
}

test("what a field is given goes to its root or to its input", () => {
  const [innerRef, controlRef] = [createRef<HTMLElement>(), createRef<HTMLInputElement>()];
  mount(
    <Textinput
      {...{ innerRef, controlRef }}
      view="default"
      size="m"
      state="error"
      className="own"
      title="t"
      placeholder="p"
      iconLeft={<Icon className="lens" />}
      addonBefore="("
      addonAfter=")"
      renderControl={(props, Control) => <Control {...props} data-drawn="1" />}
    />,
  );
  expect(innerRef.current).toBe(root());
  expect(controlRef.current).toBe(control());
  // Sorted, so that the order of the class names doesn't matter.
  expect(root().className.split(" ").sort()).toEqual([
    "Textinput",
    "Textinput_iconLeft",
    "Textinput_size_m",
    "Textinput_state_error",
    "Textinput_view_default",
    "own",
  ]);
  // The addons are bare text, so they show up in `textContent` but not among the child elements
  // below.
  expect(root().textContent).toBe("()");
  expect([...root().children].map((child) => child.className)).toEqual([
    "Icon Textinput-Icon Textinput-Icon_side_left lens",
    "Textinput-Control",
    "Textinput-Box",
  ]);
  // The empty `title` shows that it went to the root alone, and `autocomplete` is off without
  // being asked for.
  const { placeholder, autocomplete, ariaInvalid, dataset, title } = control();
  expect([placeholder, autocomplete, ariaInvalid, dataset.drawn, title]).toEqual([
    "p",
    "off",
    "true",
    "1",
    "",
  ]);
});

test("a hint describes the field and leaves with an animation", async () => {
  const hint = () => document.querySelector(".Textinput-Hint");
  const toField = (text: string) => <Textinput hint={text} />;
  const { draw } = mount(toField("first"));
  expect(hint()?.id).toMatch(/^hint-/);
  expect(control().getAttribute("aria-describedby")).toBe(hint()?.id);
  // An emptied hint stays for a while with its last text, marked as leaving.
  draw(toField(""));
  expect([hint()?.className, hint()?.textContent]).toEqual([
    "Textinput-Hint Textinput-Hint_leave",
    "first",
  ]);
  // A new hint that comes during the leave takes over the element and ends the leaving.
  draw(toField("second"));
  expect([hint()?.className, hint()?.textContent]).toEqual(["Textinput-Hint", "second"]);
  draw(toField(""));
  await expect.poll(hint).toBeNull();
  // Once the hint is gone the input must not point at an id that no longer exists.
  expect(control().hasAttribute("aria-describedby")).toBe(false);
});

test("a field shows focus and hover until it is disabled", async () => {
  const handlers = { onFocus: vi.fn(), onMouseDown: vi.fn(), onMouseEnter: vi.fn() };
  const getCalls = () => Object.values(handlers).map(({ mock }) => mock.calls.length);
  const { draw } = mount(<Textinput {...handlers} />);
  // The right click comes first and the left one finds the field already focused and under the
  // pointer. Two presses still give one call of `onMouseDown`, and focus and entry count once
  // each.
  await userEvent.click(control(), { button: "right" });
  await userEvent.click(control());
  expect(getCalls()).toEqual([1, 1, 1]);
  expect([hasMod("focused"), hasMod("hovered")]).toEqual([true, true]);

  draw(<Textinput {...handlers} disabled />);
  // Disabling takes both marks off at once, though the pointer hasn't moved.
  expect([hasMod("focused"), hasMod("hovered"), hasMod("disabled")]).toEqual([false, false, true]);
  await userEvent.unhover(root());
  // Forced, because the click would otherwise wait for the input to become enabled. The counts
  // must stay as they were.
  await userEvent.click(control(), { force: true });
  expect(getCalls()).toEqual([1, 1, 1]);
});

test("the property `hovered` turns the hover on, the pointer turns it off", async () => {
  const { draw } = mount(<Textinput hovered />);
  // Taking the property back doesn't end the hover; only the pointer's leaving does, as the next
  // steps show.
  draw(<Textinput hovered={false} />);
  expect(hasMod("hovered")).toBe(true);
  await userEvent.hover(control());
  await userEvent.unhover(control());
  await expect.poll(() => hasMod("hovered")).toBe(false);
});

test.each(["default", "material"] as const)(
  "the property `focused` moves the focus, though not at first: view %s",
  (view) => {
    const isFocused = () => document.activeElement === control();
    const { draw } = mount(<Textinput view={view} focused />);
    // The first entry is read right after mounting with `focused` set, and it is false: only a
    // later change moves the focus.
    const seen = [isFocused()];
    for (const focused of [false, true, false]) {
      draw(<Textinput view={view} focused={focused} />);
      seen.push(isFocused());
    }
    expect(seen).toEqual([false, false, true, false]);
  },
);

test("a field keeps the focus that its window loses", async () => {
  mount(<Textinput view="material" label="Subject" />);
  control().focus();
  await expect.poll(() => hasMod("focused")).toBe(true);
  // Imitates a window that lost the focus, in which the input is still the document's active
  // element.
  vi.spyOn(document, "hasFocus").mockReturnValue(false);
  onTestFinished(() => void vi.restoreAllMocks());
  // `blur` doesn't bubble and `focusout` does, and React builds `onBlur` from the latter, so both
  // are sent as a browser would.
  control().dispatchEvent(new FocusEvent("blur"));
  control().dispatchEvent(new FocusEvent("focusout", { bubbles: true }));
  await expect.poll(() => hasMod("focused")).toBe(false);
  // The mark is gone but the input is still active, so the field didn't take the window's loss as
  // a reason to blur itself.
  expect(document.activeElement).toBe(control());
});

test("the cross empties the field and leaves the focus in it", async () => {
  const [onBlur, onClearClick] = [vi.fn(), vi.fn()];
  mount(<Stored hasClear view="default" size="m" {...{ onBlur, onClearClick }} />);
  // The cross is in the document even while the field is empty, so its display is read instead of
  // its presence.
  const isShown = () => getComputedStyle(find(".Textinput-Clear")).display !== "none";
  expect(isShown()).toBe(false);
  await userEvent.type(control(), "text");
  expect([control().value, isShown()]).toEqual(["text", true]);
  await userEvent.click(find(".Textinput-Clear"));
  await expect.poll(() => control().value).toBe("");
  expect(isShown()).toBe(false);
  expect(document.activeElement).toBe(control());
  // The click must not take the focus away even for a moment, or the owner would hear a blur.
  expect(onBlur).not.toHaveBeenCalled();
  expect(onClearClick).toHaveBeenCalledTimes(1);
});

test("the cross leaves the text to the owner", () => {
  const seen: unknown[] = [];
  const onClearClick = vi.fn();
  const toField = (onChange: kit.TextinputProps["onChange"]) => (
    <Textinput hasClear value="text" {...{ onChange, onClearClick }} />
  );
  const { draw } = mount(
    toField((event) => {
      // Nothing is stored here, so the owner refuses the change. It sees an empty value on the
      // input although the event is the click on the cross.
      event.preventDefault();
      seen.push(event.target.value, event.currentTarget === control(), event.type);
    }),
  );
  find(".Textinput-Clear").click();
  expect(seen).toEqual(["", true, "click"]);
  // With the change not stored, the old text is back in the input.
  expect(control().value).toBe("text");

  // The click is prevented on its way down, before the cross gets it. Then there is neither a
  // change nor a move of the focus, yet `onClearClick` is still called, its second time. The new
  // `span` at the top also makes React mount a fresh field, so the focus of the first one doesn't
  // carry over.
  draw(
    <span onClickCapture={(event: MouseEvent) => event.preventDefault()}>
      {toField(() => expect.fail("A prevented click changes nothing"))}
    </span>,
  );
  find(".Textinput-Clear").click();
  expect(document.activeElement).not.toBe(control());
  expect(onClearClick).toHaveBeenCalledTimes(2);
});

// The theme `websearch` draws a different cross under the view `default` than without a view.
test.each<[kit.TextinputProps, string]>([
  [{ view: "default", theme: "websearch" }, "Icon_glyph_x-sign"],
  [{ theme: "websearch" }, "Icon_type_cross-websearch"],
  [{ theme: "normal", size: "m" }, "Icon_type_cross"],
])("a field of %j has the cross %s", (props, expected) => {
  mount(<Textinput hasClear {...props} />);
  expect(find(".Textinput-Clear").classList.contains(expected)).toBe(true);
});

test("a label names its field and makes room for the text", async () => {
  mount(<Stored view="material" size="m" label="Subject" variant="outlined" hint="Short" />);
  const isFloated = () => find("label").classList.contains("Textinput-Label_floated");
  const field = page.getByLabelText("Subject");
  // Empty and without focus, the label lies in the place of the text.
  expect([isFloated(), hasMod("variant_outlined")]).toEqual([false, true]);
  await field.click();
  expect(isFloated()).toBe(true);
  control().blur();
  // With no text to make room for, the label goes back when the focus leaves.
  await expect.poll(isFloated).toBe(false);
  await field.fill("text");
  control().blur();
  await expect.poll(() => hasMod("focused")).toBe(false);
  // Now there is text, so the label stays up without the focus.
  expect(isFloated()).toBe(true);
  expect(control()).toHaveAccessibleDescription("Short");
  // In this view the hint is drawn outside the root element.
  expect(find(".Textinput-Hint").parentElement).not.toBe(root());
});

test("a field shows nothing that its owner refuses", async () => {
  const onChange = vi.fn();
  mount(<Textinput value="1" onChange={onChange} />);
  // The key is reported, but the owner keeps handing in "1", so the input returns to it.
  await userEvent.type(control(), "a");
  expect(onChange).toHaveBeenCalled();
  await expect.poll(() => control().value).toBe("1");
});
