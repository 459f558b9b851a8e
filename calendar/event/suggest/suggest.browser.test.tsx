/*
 * Checks the choice of rows on plain arrays, then the whole picker with real keys and a real
 * pointer. openPicker mounts it in a form over useSuggestions, and a test may pass its own `load`
 * to decide when and in what order answers come. The drawn text carries the state: "> " before the
 * highlighted row, brackets round a marked chip, so comparing texts checks both.
 */
import { useState } from "react";
import { expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { mount } from "../../../mail/kit/mount.ts";
import { getNextEnabled, getOffered } from "./choice.ts";
import { Picker } from "./Picker.tsx";
import { useSuggestions } from "./useSuggestions.ts";

/**
 * A leading "!" makes a row that can't be chosen: "!Ann" becomes the text "Ann" with isDisabled
 * true.
 */
const toRows = (...texts: string[]) =>
  texts.map((text) => ({ text: text.replace("!", ""), isDisabled: text.startsWith("!") }));

// Without "@" the typed text is not compared at all: the first row that can be chosen is offered,
// or -1. With it, an equal address decides alone, and only when there is none does the first free
// row that begins with the text count.
test.each([
  ["a", ["Ann", "Bob"], 0],
  ["a", ["!Ann", "Bob"], 1],
  ["a", ["!Ann"], -1],
  ["", [], -1],
  ["Bob@x", ["ann@x", "bob@x.org"], 1],
  ["bob@x", ["ann@x", "carl@x"], -1],
  // The very address goes before a longer one, and is nobody else's when it can't be chosen.
  ["bob@x.co", ["bob@x.com", "bob@x.co"], 1],
  ["bob@x.co", ["!bob@x.co", "bob@x.com"], -1],
  ["bob@x", ["!bob@x.co", "bob@x.com"], 1],
])("for %s the list %j offers row %s", (typed, texts, index) => {
  expect(getOffered(toRows(...texts), typed)).toBe(index);
});

test("the arrow keys go round, past what can't be chosen", () => {
  const rows = toRows("!a", "b", "!c", "d", "!e");
  expect([1, 3, -1].map((from) => getNextEnabled(rows, from, 1))).toEqual([3, 1, 1]);
  // From -1 upwards the search starts as if at 0: row 4 is disabled, so 3 is next. From 1 it
  // passes 0 and 4 and ends at 3, too.
  expect([3, 1, -1].map((from) => getNextEnabled(rows, from, -1))).toEqual([1, 3, 3]);
  expect(getNextEnabled(toRows("!a", "!b"), 1, 1)).toBe(1);
});

const PEOPLE = ["Ann", "Anton", "Anna", "Bob"];
const findPeople = (text: string) =>
  PEOPLE.filter((name) => name.toLowerCase().startsWith(text.toLowerCase()));

/** The chosen, a taken "Anton", and a form that must not be submitted by the way. */
async function openPicker(
  load: (text: string) => Promise<string[]> | string[] = findPeople,
  { chosen = [] as string[], frozen = [] as string[] } = {},
) {
  // Submitting would load another page and end the test; the call is recorded all the same.
  const onSubmit = vi.fn((event: { preventDefault(): void }) => event.preventDefault());
  const onKeyOutside = vi.fn();
  function Field() {
    const [value, setValue] = useState(chosen);
    const [text, setText] = useState("");
    const [, redraw] = useState(0);
    const { suggestions, ask, clear } = useSuggestions(load);
    return (
      <form onSubmit={onSubmit} onKeyDown={({ key }) => onKeyOutside(key)}>
        <Picker
          value={value}
          onChange={setValue}
          inputValue={text}
          onInputChange={setText}
          renderItem={({ item, selected }) => <b>{selected ? `[${item}]` : item}</b>}
          freezeInitial={frozen}
          suggestions={suggestions}
          onSuggestionsUpdateRequested={ask}
          onSuggestionsClearRequested={clear}
          getSuggestionValue={(name) => name}
          getSuggestionIsDisabled={(name) => name === "Anton"}
          renderSuggestion={(name, isHighlighted) => (isHighlighted ? `> ${name}` : name)}
        />
        <button type="button" onClick={() => redraw(Math.random())} />
      </form>
    );
  }
  const { container } = mount(<Field />);
  const [input, button] = ["input", "button"].map(
    (tag) => container.querySelector<HTMLElement>(tag) ?? container,
  ) as [HTMLInputElement, HTMLButtonElement];
  // The pointer stays where the test before left it, so it is first moved away from where rows
  // will appear.
  await userEvent.hover(document.documentElement, { position: { x: 1, y: 500 } });
  await userEvent.click(input);
  return {
    input,
    onSubmit,
    onKeyOutside,
    // A click from script draws the field anew without taking the focus from the input or moving
    // the pointer.
    redraw: () => button.click(),
    getChosen: () => Array.from(container.querySelectorAll("b"), (chip) => chip.textContent),
    // Sought in the whole document, since a popup may be drawn outside the container.
    getRows: () => Array.from(document.querySelectorAll(".qa-Suggest-Item")),
    getTexts: () =>
      Array.from(document.querySelectorAll(".qa-Suggest-Item"), ({ textContent }) => textContent),
  };
}

test("keys and pointer choose; the focus stays, and nothing is submitted", async () => {
  const { input, getTexts, getRows, getChosen, onSubmit } = await openPicker();
  await userEvent.keyboard("an");
  await expect.poll(getTexts).toEqual(["> Ann", "Anton", "Anna"]);
  // Passes Anton, who can't be chosen, and goes from row 0 to row 2.
  await userEvent.keyboard("{ArrowDown}");
  // What a screen reader says.
  const spoken = document.getElementById(input.getAttribute("aria-activedescendant") ?? "");
  expect(spoken?.textContent).toBe("> Anna");
  await userEvent.keyboard("{Enter}");
  expect(getChosen()).toEqual(["Anna"]);
  expect([input.value, getTexts()]).toEqual(["", []]);

  await userEvent.keyboard("a");
  await expect.poll(getTexts).toHaveLength(3);
  const [ann, anton] = getRows();
  await userEvent.hover(ann ?? input);
  expect(getTexts()[0]).toBe("> Ann");
  await userEvent.hover(document.documentElement, { position: { x: 1, y: 500 } });
  expect(getTexts()[0]).toBe("Ann");
  // This row has no click handler, and the list prevents the default of the mousedown, which would
  // take the focus.
  await userEvent.click(anton ?? input);
  expect([getChosen(), input.value, document.activeElement]).toEqual([["Anna"], "a", input]);
  await userEvent.click(ann ?? input);
  expect([getChosen(), document.activeElement]).toEqual([["Anna", "Ann"], input]);

  // Nobody begins with "x", so Enter has nothing to choose, yet its default is prevented and the
  // form is not submitted.
  await userEvent.keyboard("x{Enter}");
  expect([getChosen().length, onSubmit.mock.calls]).toEqual([2, []]);
});

test("a list that opens under a resting pointer offers its first row", async () => {
  const { input, getTexts } = await openPicker();
  const { left, bottom } = input.getBoundingClientRect();
  // 80 pixels below the input, where the list is about to open.
  await userEvent.hover(document.documentElement, { position: { x: left + 20, y: bottom + 80 } });
  await userEvent.keyboard("an");
  await expect.poll(getTexts).toEqual(["> Ann", "Anton", "Anna"]);
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect(getTexts()[0]).toBe("> Ann");
});

test("a chip that comes under a resting pointer stays untouched until the pointer moves", async () => {
  const { input, getTexts, getChosen } = await openPicker();
  const { left, top } = input.getBoundingClientRect();
  const isChipTouched = () =>
    document.elementFromPoint(left + 10, top + 10)?.closest(".qa-Picker-Item") !== null;
  await userEvent.click(input, { position: { x: 10, y: 10 } });
  await userEvent.keyboard("an");
  await expect.poll(getTexts).toHaveLength(3);
  await userEvent.keyboard("{Enter}");
  expect(getChosen()).toEqual(["Ann"]);
  await new Promise((resolve) => setTimeout(resolve, 200));
  // elementFromPoint passes over elements that take no pointer events, so a chip can be drawn at
  // this point and still not be found.
  expect(isChipTouched()).toBe(false);
  await userEvent.hover(input);
  await expect.poll(isChipTouched).toBe(true);
});

test("nothing comes back after Escape, which closes nothing else", async () => {
  let answer = (_: string[]) => {};
  const load = vi.fn(
    () =>
      new Promise<string[]>((resolve) => {
        answer = resolve;
      }),
  );
  const { getTexts, onKeyOutside } = await openPicker(load);
  await userEvent.keyboard("a");
  await expect.poll(() => load).toHaveBeenCalledOnce();
  await userEvent.keyboard("{Escape}");
  // The answer comes after Escape has cleared the list and must not open it again; the key pressed
  // next gives it time to show.
  answer(["Ann"]);
  await userEvent.keyboard("{Shift}");
  expect(getTexts()).toEqual([]);
  // Escape is missing because Suggest stops its propagation.
  expect(onKeyOutside.mock.calls.flat()).toEqual(["a", "Shift"]);
});

test("only the newest question is answered, and asked once the text rests", async () => {
  const answers: [text: string, answer: (names: string[]) => void][] = [];
  const { getTexts } = await openPicker(
    (text) => new Promise((resolve) => answers.push([text, resolve])),
  );
  await userEvent.keyboard("a");
  await expect.poll(() => answers).toHaveLength(1);
  await userEvent.keyboard("nn");
  await expect.poll(() => answers).toHaveLength(2);
  // Answered in reverse: the late reply to "a" must not replace that to "ann".
  answers[1]?.[1](["Ann"]);
  answers[0]?.[1](["Anton", "Anna"]);
  await expect.poll(getTexts).toEqual(["> Ann"]);
  expect(answers.map(([text]) => text)).toEqual(["a", "ann"]);
});

test("Backspace marks the last chip, then removes it, unless it must stay", async () => {
  const { getChosen, redraw } = await openPicker(findPeople, {
    chosen: ["Ann", "Bob", "Anna"],
    frozen: ["Ann", "Bob"],
  });
  // Held to erase what was typed.
  await userEvent.keyboard("c{Backspace>5/}");
  // The first of five repeats erases the "c"; the others come from the same held key and leave the
  // chips alone.
  expect(getChosen()).toEqual(["Ann", "Bob", "Anna"]);
  await userEvent.keyboard("{Backspace}");
  redraw();
  await expect.poll(getChosen).toEqual(["Ann", "Bob", "[Anna]"]);
  await userEvent.keyboard("{ArrowLeft}");
  expect(getChosen()).toEqual(["Ann", "Bob", "Anna"]);
  await userEvent.keyboard("{Backspace}{Delete}");
  expect(getChosen()).toEqual(["Ann", "Bob"]);
  // Only Anna could go: Bob is frozen, so two presses change nothing.
  await userEvent.keyboard("{Backspace}{Backspace}");
  expect(getChosen()).toEqual(["Ann", "Bob"]);
});
