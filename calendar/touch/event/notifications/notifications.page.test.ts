/*
 * Drives the touch event form in a page opened as inside the host application, and follows
 * reminders through three rounds: one added and abandoned, one added and saved, one changed and
 * abandoned. The rounds build on each other, since the second leaves the reminder that the third
 * edits.
 */
import { expect, it } from "vitest";
import { inApplication } from "../../../../host/calendar/fillCalendar.ts";
import { openTouch } from "../../openTouch.fixture.ts";

it("adds and changes reminders, and undoes that on the way back", async () => {
  const page = await openTouch("/event", inApplication);
  const { view } = page;
  const rows = view.locator(".qa-TouchEventForm .qa-TouchNotificationsFieldItem");
  const sheet = view.locator(".qa-TouchNotificationSettings");
  const selects = sheet.locator("select");
  const add = view.locator(".qa-TouchNotificationsField_add");
  const goBack = async () => {
    await page.call("calendar.goBack");
    await sheet.waitFor({ state: "hidden" });
  };
  // Whatever reminder the event starts with is the baseline for the later comparisons.
  const [first = ""] = await rows.allInnerTexts();

  await add.tap();
  await sheet.getByText("1 hour before").waitFor();
  await goBack();
  // Polled, because the row may vanish a moment after the sheet does.
  await expect.poll(() => rows.allInnerTexts()).toEqual([first]);

  await add.tap();
  await sheet.getByText("Custom").tap();
  // The last select holds the unit, the first the amount: 60 with 2 reads "2 hours before".
  await selects.last().selectOption("60");
  await selects.first().selectOption("2");
  await sheet.getByText("by CalDAV").tap();
  await sheet.getByLabel("Save").tap();
  await sheet.waitFor({ state: "hidden" });
  const both = [first, "2 hours before by CalDAV"];
  expect(await rows.allInnerTexts()).toEqual(both);

  await rows.last().locator("button").first().tap();
  // Passing through "at time of event" drops the amount of 2, so coming back to minutes starts
  // from 15.
  await selects.last().selectOption({ label: "at time of event" });
  await selects.last().selectOption({ label: "N minutes before" });
  await sheet.getByText("by email").tap();
  expect(await selects.first().inputValue()).toBe("15");
  await goBack();
  expect(await rows.allInnerTexts()).toEqual(both);
});
