/*
 * Works the reminder fields in a real browser and compares the offset strings in the form with
 * what the controls show. A test draws a form with email reminders, acts through helpers that find
 * controls by class name, and reads the offsets back. Changes from outside, such as a switch to
 * whole days, are dispatched to the same store.
 */
import { useSelector } from "react-redux";
import { expect, test } from "vitest";
import { userEvent } from "vitest/browser";
import type { EventFormValueSelector } from "../../core/eventForm/selectors.ts";
import type { EventNotification } from "../../core/events/EventData.ts";
import { change } from "../../core/forms/actions.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { drawForm } from "../suggest/drawForm.fixture.tsx";
import { NotificationsField } from "./NotificationsField.tsx";

/**
 * Falls back to the body, so a control that is absent can still be compared: the last test knows
 * by this that the button is gone.
 */
const find = (selector: string) => document.querySelector<HTMLElement>(selector) ?? document.body;
/**
 * Finds the first match, so with several reminders it is the control of the first row.
 */
const part = (name: string, tag = "") => find(`.qa-NotificationsFieldItem-${name} ${tag}`);

/**
 * Reads isAllDay from the store, so that a dispatched change reaches the field.
 */
function Reminders({ selector }: { selector: EventFormValueSelector }) {
  const isAllDay = useSelector((state: CalendarState) => selector(state, "isAllDay"));
  return <NotificationsField isAllDay={isAllDay ?? false} />;
}

async function draw(...offsets: string[]) {
  const notifications = offsets.map((offset): EventNotification => ({ channel: "email", offset }));
  const drawn = await drawForm((field) => <Reminders {...field} />, { notifications });
  const getOffsets = () => drawn.getValues()?.notifications.map(({ offset }) => offset);
  return { ...drawn, getOffsets };
}

/**
 * The click opens the list first; items are then sought only in the visible popup, by their exact
 * text.
 */
async function choose(button: HTMLElement, text: string) {
  await userEvent.click(button);
  const items = [...document.querySelectorAll(".popup2_visible_yes .menu__item")];
  await userEvent.click(items.find(({ textContent }) => textContent === text) ?? document.body);
}

test("a number stays as it is typed, and without one it is the event's own time", async () => {
  const { getOffsets } = await draw("-15m");
  const number = part("Offset", "input");
  await userEvent.click(number);
  // The zero put in front of 60 does not stay, and the 60 minutes do not turn into 1 hour.
  await userEvent.keyboard("60{Home}0");
  expect(number).toHaveProperty("value", "60");
  expect(part("Unit").textContent).toBe("minutes");
  expect(getOffsets()).toEqual(["-60m"]);
  await userEvent.clear(number);
  // The form has the event's own time at once, but the input remains until the focus leaves it.
  expect(getOffsets()).toEqual(["0m"]);
  expect(number.isConnected).toBe(true);
  await userEvent.tab();
  expect(number.isConnected).toBe(false);
  expect(part("Unit").textContent).toBe("at time of event");
  await choose(part("Unit", "button"), "hours");
  // The count starts again at 1, and 1 hour is 60 minutes.
  expect(getOffsets()).toEqual(["-60m"]);
});

test("an emptied number leaves time to choose another", async () => {
  const { getOffsets } = await draw("-15m");
  await userEvent.clear(part("Offset", "input"));
  await choose(part("Offset", "input"), "2 days");
  // 2 days of 1440 minutes each.
  expect(getOffsets()).toEqual(["-2880m"]);
  expect(part("Unit").textContent).toBe("days");
});

test("reminders turn over with whole days, also those behind a deleted one", async () => {
  const { store, form, getOffsets } = await draw("-15m", "-30m", "-90m");
  await userEvent.click(part("Delete"));
  expect(getOffsets()).toEqual(["-30m", "-90m"]);
  // The row that is now first shows its own number, not that of the deleted one.
  expect(part("Offset", "input")).toHaveProperty("value", "30");
  store.dispatch(change(form, "isAllDay", true));
  await expect.poll(() => part("Unit").textContent).toBe("on day of event");
  // 540 minutes are 9 hours into the day of the event.
  expect(getOffsets()).toEqual(["540m", "540m"]);
  await userEvent.click(part("Time", "input"));
  await userEvent.keyboard("1030");
  await choose(part("Unit", "button"), "days");
  // 10:30 is minute 630 of the day, and a day earlier makes 630 - 1440 = -810.
  expect(getOffsets()).toEqual(["-810m", "540m"]);
  store.dispatch(change(form, "isAllDay", false));
  await expect.poll(() => part("Unit").textContent).toBe("minutes");
  // The timed offsets return as they were, untouched by what was chosen for whole days.
  expect(getOffsets()).toEqual(["-30m", "-90m"]);
});

test("five are the most", async () => {
  const { getOffsets } = await draw("-5m", "-5m", "-5m", "-5m");
  const add = () => find(".qa-NotificationsField-Add");
  await userEvent.click(add());
  expect(getOffsets()).toHaveLength(5);
  await expect.poll(add).toBe(document.body);
  await userEvent.click(part("Delete"));
  expect(add().textContent).toBe("Add one more notification");
});
