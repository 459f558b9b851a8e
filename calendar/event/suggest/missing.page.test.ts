/*
 * Runs the calendar in a page against a played server and watches what becomes of text in the
 * people and room inputs that has not turned into a person or a room. The server's log tells
 * whether an event was really created, and its delayed or held answers set the order in which
 * searches, clicks and the closing of the form meet.
 */
import { expect, test } from "vitest";
import { openCalendar } from "../../../host/calendar/openCalendar.ts";

test("an event is not saved without the people and rooms that were typed", async () => {
  const { view, site } = await openCalendar("/event");
  const create = view.locator(".qa-EventForm-CreateButton");
  const getCreated = () => site.server.log.filter((request) => request.name === "create-event");
  // For each field: where it is, a text that can't be taken, the explanation, and what replaces
  // it. The organizer is simply emptied.
  const inputs = [
    [".qa-OrganizerField", "An", "Enter a suitable email address", ""],
    [".qa-MembersField", "theo.lnag", "Enter a suitable email address", "theo.lang"],
    [".qa-ResourcesField-Row", "wrn", "No such meeting rooms", "wren"],
  ] as const;

  for (const [row, wrong, explanation, right] of inputs) {
    const input = view.locator(`${row} input`).last();
    const isFocused = () => input.evaluate((node) => node === document.activeElement);
    await input.pressSequentially(wrong);
    // Slow enough for the answer to come before the button is released.
    await create.click({ delay: 300 });
    await view.locator(row).getByText(explanation).waitFor();
    await expect.poll(isFocused).toBe(true);
    await view.keyboard.press("Control+Enter");
    // A create request sent late would be in the log by now: the wait is twice the 500 ms of
    // LONGEST_PRESS in missing.ts.
    await view.waitForTimeout(1000);
    expect(await input.inputValue()).toBe(wrong);
    expect(getCreated()).toEqual([]);
    await input.fill(right);
  }
  await create.click();
  await expect.poll(getCreated).toHaveLength(1);
  expect(getCreated()[0]?.params).toMatchObject({
    attendees: ["theo.lang@staff.example.com", "wren@rooms.example.com"],
  });
});

test("a typed room is found, though the search for another one begins at once", async () => {
  const { view, site } = await openCalendar("/event");
  await view.getByText("Add one more room").click();
  const rooms = view.locator(".qa-ResourcesField-Row");
  for (const _ of ["while it is typed", "when it is left", "for the other row"]) {
    site.server.disturb("find-available-resources", { wait: 800 });
  }
  await rooms.first().locator("input").last().pressSequentially("Wren");
  // Focus in the other row starts its own search while the answer for the first is still under
  // way.
  await rooms.last().locator("input").last().click();
  await rooms.first().getByText("Wren").waitFor({ timeout: 5000 });
});

test("a form that was closed while its saving was stopped stops no later one", async () => {
  const { view, site } = await openCalendar("/week");
  const open = view.getByText("Create event");
  const create = view.locator(".qa-EventForm-CreateButton");
  const organizer = view.locator(".qa-OrganizerField input").last();
  await open.click();
  const answer = site.server.hold("find-users-and-resources");
  await view.locator(".qa-MembersField input").first().fill("theo.lang");
  await organizer.pressSequentially("An");
  await create.click();
  await expect.poll(() => organizer.inputValue()).toBe("An");
  await view.goBack();
  await create.waitFor({ state: "detached" });
  // The answer is let go only after the form is gone, so whatever waited for it ends without its
  // inputs.
  answer();
  await open.click();
  await create.click();
  await expect
    .poll(() => site.server.log.filter(({ name }) => name === "create-event"))
    .toHaveLength(1);
});
