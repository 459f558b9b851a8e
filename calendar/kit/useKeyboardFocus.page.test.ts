/*
 * Checks in a browser where the focus goes when parts of the calendar open and close. The table of
 * cases covers opening by key, the first Tab inside and the return by Escape; the tests after it
 * cover a popup that keeps Tab within itself, opening or leaving by mouse, and a date field whose
 * calendar must not catch Tab. Waiting for elements comes before the checks of focus, and polling
 * covers focus that moves a little later.
 */
import type { Locator } from "playwright";
import { expect, it } from "vitest";
import { openCalendar } from "../../host/calendar/openCalendar.ts";

// Each case names the page, the control that opens something, the key to press on it, and the
// control that the first Tab must then reach.
it.each([
  ["/week", ".qa-GridEvent", "Enter", ".qa-EventFormPreview-Title"],
  ["/week", ".qa-Header-Settings", "Enter", ".qa-TabsItem_active"],
  ["/event", ".qa-DatesField-Repetition input", "Space", ".select2__button"],
  ["/event", ".qa-ResourcesField-Filter [role=button]", "Enter", ".popup2_visible_yes input"],
  ["/event/1008", ".qa-EventFormDelete-Button", "Enter", ".qa-EventFormDelete-ModalButtonCancel"],
])(
  "at %s, goes on by keys in what %s has opened by %s, and back with Escape",
  async (path, opener, key, next) => {
    const { view } = await openCalendar(path);
    const control = view.locator(opener).first();
    const isFocused = (selector: string) =>
      view.evaluate((wanted) => document.activeElement?.matches(wanted), selector);
    // By then a form has led the focus to its first field.
    await view.locator(".splashScreen").waitFor({ state: "detached" });
    // Playwright focuses the control before it presses the key, so this control is the one to
    // which the focus has to return.
    await control.press(key);
    await view.locator(next).first().waitFor();
    // The opened box itself is focused first. Its tabindex of -1 keeps it out of the Tab order,
    // yet Tab goes on from it to the first control inside.
    await expect.poll(() => isFocused("[tabindex='-1']")).toBe(true);
    await view.keyboard.press("Tab");
    expect(await isFocused(next)).toBe(true);
    await view.keyboard.press("Escape");
    await expect.poll(() => control.evaluate((each) => each === document.activeElement)).toBe(true);
  },
);

it("stays in a question by Tab, and by Escape goes back to the preview that has asked it", async () => {
  const page = await openCalendar("/week");
  const { view } = page;
  const isFocused = (control: Locator) =>
    control.evaluate((each) => each === document.activeElement);
  const refusal = view.locator(".qa-EventFormPreview .qa-EventDecision-ButtonNo");
  const reason = view.locator(".qa-EventDecision-Popup textarea");
  await view.locator(".qa-GridEvent", { hasText: "Sponsors' tour" }).press("Enter");
  await refusal.press("Enter");
  // The text field has the focus itself here, not the box around it.
  await expect.poll(() => isFocused(reason)).toBe(true);
  await reason.fill("Ill");
  // Going back from the field leads to the button for rejecting this event, and Tab from there
  // returns to the field, so the focus goes round within the popup.
  await view.keyboard.press("Shift+Tab");
  await expect.poll(() => isFocused(view.locator(".qa-EventDecision-RejectThisEvent"))).toBe(true);
  await view.keyboard.press("Tab");
  await expect.poll(() => isFocused(reason)).toBe(true);

  await view.keyboard.press("Escape");
  await reason.waitFor({ state: "hidden" });
  await expect.poll(() => isFocused(refusal)).toBe(true);
  await page.pause();
  await refusal.press("Enter");
  // The typed reason outlives the closing of the popup.
  expect(await reason.inputValue()).toBe("Ill");
});

it("leaves the focus to who has clicked, and to the field that he goes on with", async () => {
  const { view } = await openCalendar("/event");
  const repeat = view.locator(".qa-DatesField-Repetition input");
  const title = view.locator(".qa-NameField input").first();
  const rule = view.locator(".popup2_visible_yes", { hasText: "Repeats weekly" });
  await repeat.press("Space");
  await rule.waitFor();
  // A click elsewhere closes the popup, but the focus is then in the title and must not be pulled
  // back to the checkbox.
  await title.click();
  await rule.waitFor({ state: "hidden" });
  expect(await title.evaluate((each) => each === document.activeElement)).toBe(true);

  await view.locator(".qa-Header-Settings").click();
  await view.locator(".qa-Settings-TabCommon").waitFor();
  // The settings were opened by mouse, so their box must not have taken the focus.
  expect(await view.evaluate(() => document.activeElement?.matches("[tabindex='-1']"))).toBe(false);
});

it("goes past a day of the settings by Tab, whose calendar closes", async () => {
  const { view } = await openCalendar("/week?sidebar=settings");
  await view.locator(".qa-Settings-TabNotifications").click();
  await view.getByText("June 11", { exact: true }).focus();
  await view.locator(".react-datepicker-popper").waitFor();
  // Focusing the day has opened its calendar; Tab must pass over that and land on the next date.
  await view.keyboard.press("Tab");
  await expect.poll(() => view.evaluate(() => document.activeElement?.textContent)).toBe("June 25");
});
