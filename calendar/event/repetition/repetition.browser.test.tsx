/*
 * Runs the repetition field in a real browser against a form with its own store. The tests click
 * and type as a user would, or dispatch form changes directly, and then compare the form's values
 * with the text on the page. The form's start falls on a Wednesday, which the expected day names
 * rest on.
 */
import { expect, test } from "vitest";
import { userEvent } from "vitest/browser";
import { SAMPLE_NOW } from "../../../host/calendar/sampleConfig.ts";
import { DAY, getFields } from "../../core/dates/dates.ts";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import { change, initialize } from "../../core/forms/actions.ts";
import { drawForm } from "../suggest/drawForm.fixture.tsx";
import { EventRepetition } from "./EventRepetition.tsx";

const find = (selector: string) => document.querySelector<HTMLElement>(selector);
const popup = () => find(".popup2_visible_yes");
/**
 * Waits for the element first, since a popup or calendar may be drawn a moment after the click
 * that opens it.
 */
const click = async (selector: string) => {
  await expect.poll(() => find(selector)).toBeTruthy();
  await userEvent.click(find(selector) ?? document.body);
};

async function draw(values: Partial<EventFormValues> = {}, disabled = false) {
  const drawn = await drawForm(
    ({ form }) => (
      <>
        <p id="outside">Outside</p>
        <EventRepetition form={form} disabled={disabled} />
      </>
    ),
    values,
  );
  // The text is read at each call, so that it can be polled while the description is still on its
  // way.
  return { ...drawn, getText: () => drawn.container.textContent };
}

test("a rule without days is none, and the start's day comes back", async () => {
  const { getValues, getText } = await draw();
  await click(".qa-DatesField-Repetition input");
  expect(getValues()?.repeat).toBe(true);
  await expect.poll(getText).toContain("every week (Wednesday). Edit");
  const days = () => [...(popup()?.querySelectorAll<HTMLElement>(".checkbox") ?? [])];
  expect(days().map(({ textContent }) => textContent)).toEqual([
    ..."Mo Tu We Th Fr Sa Su".split(" "),
  ]);
  // Friday and Monday are ticked; Wednesday was on from the start, so its click takes it off. The
  // days stand in the order of clicking, hence "fri,mon".
  for (const day of [4, 0, 2]) {
    await userEvent.click(days()[day]?.querySelector("input") ?? document.body);
  }
  expect(getValues()?.repetition.weekly.weeklyDays).toBe("fri,mon");
  // Now no day is left. The popup stays open in this state, and the rule is dropped once it is
  // closed.
  for (const day of [0, 4]) {
    await userEvent.click(days()[day]?.querySelector("input") ?? document.body);
  }
  expect(popup()).toBeTruthy();
  await click("#outside");
  expect(popup()).toBeNull();
  expect(getValues()).toMatchObject({
    repeat: false,
    repetition: { weekly: { weeklyDays: "wed" } },
  });
});

test("the last day is chosen without closing the popup, and counts are numbers", async () => {
  const { getValues } = await draw();
  await click(".qa-DatesField-Repetition input");
  await click(".popup2_visible_yes .react-datepicker__input-container input");
  await click(".react-datepicker__day--025");
  expect(getFields(Number(getValues()?.repetition.dueDate)).day).toBe(25);
  expect(popup()).toBeTruthy();
  const count = popup()?.querySelector("input:not([type=checkbox])") ?? document.body;
  await userEvent.click(count);
  // The letter is refused, and the zero typed in front does not stay: 12 remains.
  await userEvent.keyboard("12a{Home}0");
  expect(count).toHaveProperty("value", "12");
  expect(getValues()?.repetition.weekly.each).toBe(12);
  // An emptied count may stand empty while the popup is open, and closing it then does not stop
  // the repetition.
  await userEvent.clear(count);
  expect(count).toHaveProperty("value", "");
  await userEvent.keyboard("{Escape}");
  expect(popup()).toBeNull();
  expect(getValues()?.repeat).toBe(true);
});

test("beside one event of a series stands the rule of the series", async () => {
  const { store, form, getText, getValues } = await draw({ repeat: true }, true);
  // The start goes to Thursday, yet the disabled field keeps "wed": the rule belongs to the
  // series, not to this one event.
  store.dispatch(change(form, "start", SAMPLE_NOW + DAY));
  await expect.poll(getText).toContain("every week (Wednesday).");
  expect(getText()).not.toContain("Edit");
  expect(getValues()?.repetition.weekly.weeklyDays).toBe("wed");
  expect(find(".qa-DatesField-Repetition input")).toHaveProperty("disabled", true);
});

test("a weekly rule goes with its start, also when the event is read again below it", async () => {
  const { store, form, getValues } = await draw({ repeat: true });
  const getDays = () => getValues()?.repetition.weekly.weeklyDays;
  const first = getValues();
  store.dispatch(change(form, "start", SAMPLE_NOW + DAY));
  await expect.poll(getDays).toBe("thu");
  // The state after a second reading: the start is still the moved one, but the rule is the old
  // one with "wed". The start does not change here, so the day has to be put right because the
  // initial values did.
  const current = { ...getValues(), repetition: first?.repetition };
  store.dispatch(initialize(form, { ...first }, { keepDirty: true, current }));
  await expect.poll(getDays).toBe("thu");
});
