/*
 * Checks the one-line and the long field in a real browser, with real typing, clicks and focus.
 * Most cases go through drawn, which mounts an Owner that holds the text in state, as a controlled
 * field needs. The last case mounts a Textarea whose text never changes, to see what is reported
 * apart from what is kept.
 */
import { useState } from "react";
import { expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { mount } from "../../../../mail/kit/mount.ts";
import { Button2 } from "../Button2/Button2.tsx";
import { Textarea } from "./Textarea.tsx";
import { Textinput } from "./Textinput.tsx";
import type { ChangeDetail, TextareaProps, TextinputProps } from "./types.ts";

/** An owner that keeps the text, unless it refuses it. */
function Owner({ text: first = "", onChange, accepts = () => true, ...props }: OwnerProps) {
  // The `text` property is just the starting value; later texts come from the field's own reports.
  const [text, setText] = useState(first);
  return (
    <Textinput
      {...props}
      text={text}
      onChange={(next, ...rest) => {
        // The caller hears of a text before it is accepted or refused, so refused texts are
        // reported too.
        onChange?.(next, ...rest);
        if (accepts(next)) {
          setText(next);
        }
      }}
    />
  );
}

interface OwnerProps extends TextinputProps {
  accepts?: (text: string) => boolean;
}

function drawn(props: OwnerProps) {
  const { container } = mount(<Owner {...props} />);
  // The spare input satisfies the type and isn't in the document, so a field that failed to appear
  // makes the expectations fail instead of throwing here.
  const input = container.querySelector("input") ?? document.createElement("input");
  const find = (name: string) => container.querySelector<HTMLElement>(`.textinput__${name}`);
  return { element: container.firstElementChild ?? container, input, find };
}

test("a field goes back to its text when the owner refuses another", async () => {
  // From "1", typing 2 gives "12"; "12a" doesn't match the digits and is refused, so the field
  // shows "12" again and 3 makes it "123".
  const { input } = drawn({ text: "1", accepts: (text) => /^\d*$/.test(text) });
  await userEvent.type(input, "2a3");
  expect(input.value).toBe("123");
});

test("the cross empties the field, says so, and leaves the focus in it", async () => {
  const onChange = vi.fn<(text: string, props: TextinputProps, detail?: ChangeDetail) => void>();
  const onBlur = vi.fn();
  const { input, find } = drawn({ hasClear: true, text: "a", onChange, onBlur });
  await userEvent.type(input, "b");
  // A typed change comes without a detail argument at all, not with an undefined one.
  expect(onChange.mock.lastCall).toHaveLength(2);
  await userEvent.click(find("clear") ?? input);
  expect(input.value).toBe("");
  expect(onChange.mock.lastCall?.[2]).toEqual({ source: "clear" });
  expect(document.activeElement).toBe(input);
  // Pressing the mouse on the cross is prevented from moving the focus while the field has it, so
  // there is no blur to be followed by a new focus.
  expect(onBlur).not.toHaveBeenCalled();
  // The cross remains in the document when the text is empty, so its computed style is checked and
  // not its absence.
  expect(getComputedStyle(find("clear") ?? input).display).toBe("none");
});

test("the owner can keep the text from the cross", async () => {
  const { input, find } = drawn({
    hasClear: true,
    text: "a",
    // The field looks at this same click event after calling the owner, and skips the empty text
    // if its default was prevented. The focus has been set by then, which is why it is still
    // expected below.
    onClearClick: (event) => event.preventDefault(),
  });
  await userEvent.click(find("clear") ?? input);
  expect(input.value).toBe("a");
  expect(document.activeElement).toBe(input);
});

test.each<[string, TextinputProps, boolean]>([
  ["with its property", { hasClear: true }, true],
  ["without it", {}, false],
  ["when it can only be read", { hasClear: true, controlAttrs: { readOnly: true } }, false],
  ["in a search", { theme: "websearch" }, true],
])("a field has a cross: %s", (_, props, expected) => {
  // Asks whether the cross is rendered at all; with no text given it would be there but not
  // visible.
  expect(Boolean(drawn(props).find("clear"))).toBe(expected);
});

test.each<[string, TextinputProps]>([
  ["its own property", { autoFocus: true }],
  ["an attribute of the native field", { controlAttrs: { autoFocus: true } }],
])("a field that appears later takes the focus by %s", async (_, props) => {
  const { input } = drawn(props);
  // The focus is set in an effect, which may run after mount has returned.
  await vi.waitFor(() => expect(document.activeElement).toBe(input));
});

test("attributes of the native field win over its own", async () => {
  const onChange = vi.fn();
  const onInput = vi.fn();
  const { input, element } = drawn({
    type: "number",
    onChange,
    controlAttrs: { onChange: onInput, maxLength: 5 },
  });
  await userEvent.type(input, "1");
  // The native onChange replaces the field's own handler instead of running beside it, so the
  // owner isn't told of the text.
  expect(onInput).toHaveBeenCalled();
  expect(onChange).not.toHaveBeenCalled();
  expect(element.className).toContain("textinput_type_number");
});

test("a key is reported once", async () => {
  const onKeyDown = vi.fn();
  await userEvent.type(drawn({ onKeyDown }).input, "a");
  // The key handler is put on the native input and withheld from the element around it; on both,
  // one bubbling key would count twice.
  expect(onKeyDown).toHaveBeenCalledTimes(1);
});

test("an icon at a side leaves room for it, and loses its own place", () => {
  const { input, find } = drawn({
    size: "m",
    hasClear: true,
    iconRight: <Button2 theme="clear" mix="elsewhere" />,
  });
  // The icon's own mix is replaced by its place in the field, not added to it.
  expect(find("icon_side_right")?.className).not.toContain("elsewhere");
  // The room is made by the right border of the input, here for an icon and a cross together.
  expect(getComputedStyle(input).borderRightWidth).toBe("64px");
});

test("the long field reports what is typed and what is cleared", async () => {
  const onChange = vi.fn<(text: string, props: TextareaProps, detail?: ChangeDetail) => void>();
  const { container } = mount(<Textarea text="a" hasClear onChange={onChange} />);
  const area = container.querySelector("textarea") ?? document.createElement("textarea");
  await userEvent.type(area, "{End}b");
  await userEvent.click(container.querySelector(".textarea__clear") ?? area);
  // Leaves out the props in the middle of each call, keeping the text and the source of the
  // change.
  expect(onChange.mock.calls.map(([text, , detail]) => [text, detail?.source])).toEqual([
    ["ab", undefined],
    ["", "clear"],
  ]);
  // No owner took the reports: "ab" went back to "a" after typing, and the cross could not empty
  // it either.
  expect(area.value).toBe("a");
});
