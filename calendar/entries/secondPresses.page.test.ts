/*
 * Checks in a real browser what quick further presses do when the first one has changed what lies
 * under the finger or pointer. The tests work out a spot once and press there again without
 * looking up the control, as a hand that stays in place would. Some expect the later presses to be
 * ignored, others that they count, because the control has stayed or the user means the next one.
 * Where nothing may happen, a short wait gives a late effect time to show.
 */
import type { Locator } from "playwright";
import { expect, it } from "vitest";
import { inApplication } from "../../host/calendar/fillCalendar.ts";
import { type LoadedCalendar, openCalendar } from "../../host/calendar/openCalendar.ts";
import { FAMILY } from "../../host/calendar/sample/layers.ts";

/** Where a finger or the pointer stays, whatever comes there. */
async function getSpot(control: Locator) {
  await control.page().locator(".splashScreen").waitFor({ state: "hidden" });
  // Scrolling comes first, because the box is measured against the visible window and would be out
  // of date afterwards.
  await control.scrollIntoViewIfNeeded();
  // The middle of the control: a box at x 100 with a width of 40 gives 120. boundingBox is null
  // for a control that isn't visible, and the spot is then 0, 0.
  const { x = 0, y = 0, width = 0, height = 0 } = (await control.boundingBox()) ?? {};
  return { x: x + width / 2, y: y + height / 2 };
}

async function tapRepeatedly(page: LoadedCalendar, control: Locator, count: number) {
  const spot = await getSpot(control);
  await page.hurry();
  for (let tap = 0; tap < count; tap++) {
    // Taps a point and not the control, so later taps land on whatever has appeared there.
    await page.tap(spot);
    await page.view.waitForTimeout(150);
  }
}

it("answers no question that has just come under the finger", async () => {
  const page = await openCalendar("/event/1008", {
    device: "phone",
    ...inApplication,
    prepare({ site }) {
      const event = site.server.calendar.events.find(({ id }) => id === 1008);
      Object.assign(event ?? {}, { description: "Line\n".repeat(40) });
    },
  });
  await tapRepeatedly(page, page.view.locator(".qa-TouchEventFormDelete"), 3);
  await page.view.locator(".qa-TouchEventDeleteDialog").waitFor();
  // The dialog alone proves little: a tap on its answer would send the request a little later, so
  // the list is read after a pause.
  await page.view.waitForTimeout(300);
  expect(page.asked("delete-event")).toEqual([]);
});

it("leads from the form back to its event, not out of it", async () => {
  const page = await openCalendar("/event/1008", { device: "phone", ...inApplication });
  const edit = page.view.getByLabel("Edit", { exact: true });
  await edit.tap();
  await page.pause();
  // The first tap closes the form; the second falls on the event that comes back in its place and
  // must not close that as well.
  await tapRepeatedly(page, page.view.getByLabel("Close").first(), 2);
  await edit.waitFor();
});

it("saves no form with further taps on the check of its list of people", async () => {
  const page = await openCalendar("/event", { device: "phone", ...inApplication });
  await page.view.locator(".qa-TouchEventMembersField_attendees").tap();
  const picker = page.view.locator(".qa-TouchMembersPicker").first();
  await picker.locator("input").fill("new@else.example");
  await picker.locator("input").press("Enter");
  // The new person has to be in the list before the taps begin, so that the check has something to
  // confirm.
  await picker.locator(".qa-TouchMember").waitFor();
  // One tap is enough to close the list. The other three fall on the form beneath, where a save
  // would show as a "create-event" request.
  await tapRepeatedly(page, picker.getByLabel("Save"), 4);
  await picker.waitFor({ state: "hidden" });
  await page.view.waitForTimeout(300);
  expect(page.asked("create-event")).toEqual([]);
});

it("takes one person with a double click, and each press of what stays where it is", async () => {
  const { view } = await openCalendar(`/week?sidebar=editLayer&sidebarLayerId=${FAMILY}`, {
    prepare({ site }) {
      const layer = site.server.calendar.layers.find(({ id }) => id === FAMILY);
      const [first] = layer?.participants ?? [];
      const emails = ["a@x.example", "b@x.example", "c@x.example"];
      // Copies of the first participant that differ in their address alone, so there are three
      // rows to remove from, whatever the sample holds.
      Object.assign(layer ?? {}, { participants: emails.map((email) => ({ ...first, email })) });
    },
  });
  await view.locator(".qa-EditLayer-TabAccess").click();
  const people = view.locator(".qa-LayerParticipants-Row");
  await people.first().waitFor();
  const cross = await getSpot(people.first().locator("button").first());
  // The first click removes a row and the next one moves up under the pointer, where the second
  // click lands.
  await view.mouse.dblclick(cross.x, cross.y, { delay: 50 });
  await view.waitForTimeout(200);
  // 3 - 1 = 2; had both clicks counted, one person would be left.
  expect(await people.count()).toBe(2);

  const option = view.locator(".checkbox", { hasText: "Notify me" });
  const box = option.locator("input");
  const isChecked = await box.isChecked();
  const label = await getSpot(option.locator("label"));
  // An odd number of presses ends on the opposite value: off, on, off, on. If one of them were
  // dropped, the box would be back where it began.
  for (let press = 0; press < 3; press++) {
    await view.mouse.click(label.x, label.y);
  }
  expect(await box.isChecked()).toBe(!isChecked);
});

it("opens one event after another, however quickly they are clicked down a month's day", async () => {
  const { view } = await openCalendar("/month");
  const first = await getSpot(view.locator(".qa-GridEvent", { hasText: "Read proposals" }).first());
  await view.mouse.click(first.x, first.y);
  await view.locator(".qa-EventFormPreview-Title", { hasText: "Read proposals" }).waitFor();
  // 14 pixels further down lies the next event of the same day. It is another target, so this
  // click must count although it follows at once.
  await view.mouse.click(first.x, first.y + 14);
  await view.locator(".qa-EventFormPreview-Title", { hasText: "Stand-up" }).waitFor();
});

it("switches the next calendar, too, that the wheel brings under the pointer", async () => {
  const page = await openCalendar();
  const { view } = page;
  // A low window, so that the list of calendars has room to scroll.
  await view.setViewportSize({ width: 1280, height: 500 });
  const boxes = view.locator(".qa-AsideLayers_Layers li input");
  const [first, second] = [boxes.nth(0), boxes.nth(1)];
  const spot = await getSpot(first);
  const { y } = await getSpot(second);
  await page.hurry();
  await view.mouse.click(spot.x, spot.y);
  // Scrolls by the distance between the two boxes: if they lie at 200 and 232, by 32, which puts
  // the second where the first was.
  await view.mouse.wheel(0, y - spot.y);
  // The wheel takes effect with a delay, so the click waits until the second box has reached the
  // spot.
  await expect.poll(() => getSpot(second)).toEqual(spot);
  await view.mouse.click(spot.x, spot.y);
  // Both calendars were on, so two values of false mean that each click has switched its own box.
  await expect
    .poll(() => Promise.all([first.isChecked(), second.isChecked()]))
    .toEqual([false, false]);
});

it.each([
  ["/week", { x: 116, y: 652 }],
  ["/month", { x: 756, y: 540 }],
])(
  "leaves the focus in the form that a click on free room has opened: %s",
  async (path, position) => {
    const page = await openCalendar(path);
    const { view } = page;
    const title = view.locator(".qa-NameField input");
    const hasFocus = () => title.evaluate((field) => field === document.activeElement);
    const press = () => view.locator("main").click({ position });
    await view.locator(".qa-GridEvent").first().waitFor();
    await page.hurry();
    await press();
    await expect.poll(hasFocus).toBe(true);
    // These presses fall on the same free place while the form is open; neither may take the focus
    // out of its name field.
    await press();
    await press();
    expect(await hasFocus()).toBe(true);
  },
);

it.each([
  ["/week", ".qa-GridEvent"],
  ["/schedule", "[class*=ScheduleEvent__event]"],
])("leaves the event open that is double-clicked in %s", async (path, events) => {
  const { view } = await openCalendar(path);
  // The first click opens the event. The delay is the time for which the button is held down in
  // each of the two clicks.
  await view.locator(events, { hasText: "Read proposals" }).first().dblclick({ delay: 50 });
  const title = view.locator(".qa-EventFormPreview-Title", { hasText: "Read proposals" });
  await title.waitFor();
  // If the second click closed the event again, it would be gone by the end of this wait.
  await view.waitForTimeout(300);
  expect(await title.isVisible()).toBe(true);
});
