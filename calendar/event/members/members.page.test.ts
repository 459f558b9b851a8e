/*
 * Follows a mistyped name through the whole event page, from the input to the request that creates
 * the event. Saving is tried by button and by keys, and the server's log shows whether anything
 * was sent.
 */
import { expect, test } from "vitest";
import { openCalendar } from "../../../host/calendar/openCalendar.ts";

test("an event is not saved as long as somebody who was typed would be missing in it", async () => {
  const { view, site } = await openCalendar("/event");
  const row = view.locator(".qa-MembersField");
  const input = row.locator("input").first();
  const isFocused = () => input.evaluate((node) => node === document.activeElement);
  const create = view.locator(".qa-EventForm-CreateButton");
  const getCreated = () => site.server.log.filter((request) => request.name === "create-event");

  await input.pressSequentially("theo.lnag");
  await create.click();
  await row.getByText("Enter a suitable email address").waitFor();
  await expect.poll(isFocused).toBe(true);
  // Both keys have the name looked up once more, and it must survive both.
  await view.keyboard.press("Control+Enter");
  await view.keyboard.press("Tab");
  await expect.poll(() => input.inputValue()).toBe("theo.lnag");
  await create.click();
  await expect.poll(isFocused).toBe(true);
  expect(getCreated()).toEqual([]);

  await input.fill("theo.lang");
  await create.click();
  await expect.poll(getCreated).toHaveLength(1);
  // The login was typed, but the address of the person found is sent.
  expect(getCreated()[0]?.params).toMatchObject({ attendees: ["theo.lang@staff.example.com"] });
});
