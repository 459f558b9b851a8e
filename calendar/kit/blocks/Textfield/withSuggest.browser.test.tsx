/*
 * Checks the field with suggestions from the user's side: what the input holds, which items are
 * listed and which is current. An Owner keeps the text, and a mocked dataprovider answers at once
 * with three rooms unless a case brings its own. The cases compare this picture after keys, clicks
 * and changes of focus, and count the requests where asking again would be wrong.
 */
import { useState } from "react";
import { expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { mount } from "../../../../mail/kit/mount.ts";
import { Textinput } from "./Textinput.tsx";
import type { ChangeDetail, DataProvider, SuggestItem, TextinputProps } from "./types.ts";

/**
 * A plain string is an item's text; the pair adds a type, which ends up in the class name of the
 * item, here "full".
 */
const ROOMS: SuggestItem[] = ["Oslo", ["full", "Paris"], "Rome"];

/** Reads like what a user sees: the field's text, then the items, with the current one starred. */
function drawn(props: TextinputProps = {}) {
  const onChange = vi.fn<(text: string, detail?: ChangeDetail) => void>();
  const dataprovider = vi.fn<DataProvider>((_url, _text, reply) => reply(ROOMS));
  function Owner() {
    const [text, setText] = useState("");
    return (
      <Textinput
        suggest
        hasClear
        dataprovider={dataprovider}
        {...props}
        text={text}
        onChange={(next, _, ...detail) => {
          // The props argument is dropped here, so the expectations can name just the text and the
          // detail.
          onChange(next, ...detail);
          setText(next);
        }}
      />
    );
  }
  const input =
    mount(<Owner />).container.querySelector("input") ?? document.createElement("input");
  // Looks through the whole document, not just the mounted container.
  const items = () => [...document.querySelectorAll<HTMLElement>(".textinput__suggest-item")];
  const look = () => [
    input.value,
    ...items().map(
      (item) => (item.className.includes("hovered") ? "*" : "") + (item.textContent ?? ""),
    ),
  ];
  // Waits until the picture matches: ("o", "Oslo", "*Paris") means "o" in the field and two items,
  // the second being current.
  const shows = (...expected: string[]) => vi.waitFor(() => expect(look()).toEqual(expected));
  return { input, items, shows, onChange, dataprovider };
}

test("the arrow keys try the items, and leaving the list gives back what was typed", async () => {
  const { input, shows, onChange } = drawn();
  await userEvent.type(input, "o");
  await shows("o", "Oslo", "Paris", "Rome");
  // With no item current, Up goes to the last one, index 2. Its text enters the field, yet the
  // list stays as it was for "o".
  await userEvent.keyboard("{ArrowUp}");
  await shows("Rome", "Oslo", "Paris", "*Rome");
  expect(onChange).toHaveBeenLastCalledWith("Rome", { source: "suggest", itemIndex: 2 });
  // Down from the last item leaves the list instead of going on to the first: no star, and the
  // typed "o" is back.
  await userEvent.keyboard("{ArrowDown}");
  await shows("o", "Oslo", "Paris", "Rome");
  // Down now reaches "Oslo", and Enter takes it and hides the list. The final report carries
  // byKeyboard in place of an index.
  await userEvent.keyboard("{ArrowDown}{Enter}");
  await shows("Oslo");
  expect(onChange).toHaveBeenLastCalledWith("Oslo", { source: "suggest", byKeyboard: true });
});

test("without updateOnEnter only Enter changes the text", async () => {
  const { input, shows, onChange } = drawn({ updateOnEnter: false });
  await userEvent.click(input);
  await shows("", "Oslo", "Paris", "Rome");
  await userEvent.keyboard("{ArrowDown}");
  await shows("", "*Oslo", "Paris", "Rome");
  // Up from the first item leaves the list, just as Down does from the last.
  await userEvent.keyboard("{ArrowUp}");
  await shows("", "Oslo", "Paris", "Rome");
  expect(onChange).not.toHaveBeenCalled();
});

test("a choice by mouse leaves the focus in the field and asks for nothing more", async () => {
  const { input, items, shows, onChange, dataprovider } = drawn();
  await userEvent.click(input);
  await shows("", "Oslo", "Paris", "Rome");
  expect(items()[1]?.className).toContain("textinput__suggest-item_type_full");
  await userEvent.click(items()[1] ?? input);
  await shows("Paris");
  expect(onChange).toHaveBeenLastCalledWith("Paris", { source: "suggest" });
  expect(document.activeElement).toBe(input);
  // The one request is that of the opening click; the change of the text to "Paris" makes no
  // second.
  expect(dataprovider).toHaveBeenCalledTimes(1);
});

test.each<[string, () => void | Promise<void>]>([
  ["Escape", () => userEvent.keyboard("{Escape}")],
  ["another focus", () => (document.activeElement as HTMLElement).blur()],
])("%s hides the list", async (_, leave) => {
  const { input, shows } = drawn();
  await userEvent.click(input);
  await shows("", "Oslo", "Paris", "Rome");
  // Either way the list goes; the field was empty, so an empty text alone remains.
  await leave();
  await shows("");
});

test("the cross asks for no suggestions", async () => {
  const { input, shows, dataprovider } = drawn({ showListOnFocus: true });
  await userEvent.type(input, "o");
  input.blur();
  // Forgets the requests made by typing, so that the last expectation covers the cross alone.
  dataprovider.mockClear();
  // A scripted click has no mouse press before it, and the field has lost the focus, so the cross
  // itself must bring the focus back. That must not count as a reason to ask, even with
  // showListOnFocus.
  document.querySelector<HTMLElement>(".textinput__clear")?.click();
  await shows("");
  expect(document.activeElement).toBe(input);
  expect(dataprovider).not.toHaveBeenCalled();
});

test("only the answer to the last request counts, and only while the field has the focus", async () => {
  // Answers are held back here, so the case can give them late and out of order.
  const replies: ((items: SuggestItem[]) => void)[] = [];
  const { input, shows } = drawn({ dataprovider: (_url, _text, reply) => replies.push(reply) });
  await userEvent.click(input);
  await userEvent.type(input, "ab");
  // Request 0 came from the click, 1 from "a" and 2 from "ab". The newest is answered first, and
  // the late answer to "a" must not replace its list.
  replies[2]?.(["ab"]);
  replies[1]?.(["a"]);
  await shows("ab", "ab");
  await userEvent.type(input, "c");
  input.blur();
  // This answers the latest request, but after the blur: the text "abc" stays and no item appears.
  replies.at(-1)?.(["abc"]);
  await shows("abc");
});
