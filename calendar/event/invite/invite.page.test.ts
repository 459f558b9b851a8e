/*
 * Drives the whole invite page in a browser against a calendar server of the test's own: booking a
 * room by a click, moving between days and filtering by floor. Results are read from the address,
 * from the server's log and from what is on the page. Most steps are waited for, since the page
 * answers with a delay.
 */
import { expect, it } from "vitest";
import { type LoadedCalendar, openCalendar } from "../../../host/calendar/openCalendar.ts";

const POPUP = ".qa-NewEventPopup";

/**
 * Flattens path and query into one object, so that a test can name just the parts it cares about.
 */
const getQuery = ({ view }: LoadedCalendar) => {
  const { pathname, searchParams } = new URL(view.url());
  return { path: pathname, ...Object.fromEntries(searchParams) };
};

/** Clicks at an hour of a room's day, once the timeline has come to rest. */
async function book({ view }: LoadedCalendar, room: string, hours: number) {
  const name = await view.getByRole("link", { name: room, exact: true }).boundingBox();
  // The last match is taken, as the same number may also stand elsewhere on the page.
  const hour = await view.getByText("8", { exact: true }).last().boundingBox();
  const next = await view.getByText("9", { exact: true }).last().boundingBox();
  if (!name || !hour || !next) {
    throw new Error(`${room} is not shown`);
  }
  // The distance between 8 and 9 is the width of an hour. For 20.1 the click lands 12.1 such
  // widths right of the 8, at the height of the room's name.
  await view.mouse.click(hour.x + (hours - 8) * (next.x - hour.x), name.y + name.height / 2);
}

it.each([false, true])(
  "books the room and the time that were pointed at, also after the left column was folded, isOld: %s",
  async (isOld) => {
    const page = await openCalendar("/invite?corp=1&show_date=2026-06-11", {
      isOld,
      // There, new events last all day.
      prepare: ({ site }) => {
        site.server.calendar.settings.defaultView = "month";
      },
    });
    const { view, site } = page;
    await view.getByRole("link", { name: "Wren", exact: true }).waitFor({ timeout: 10_000 });
    // Folding the column changes the width of the timeline, so places measured before it would no
    // longer fit.
    await view.locator(".qa-Aside > button").last().click();
    await view.clock.runFor(1000);
    // Moving the clock runs timers; animations are waited for separately, or the click could hit a
    // timeline that is still moving.
    await view
      .locator(".qa-Aside")
      .evaluate((aside) =>
        Promise.all(aside.getAnimations({ subtree: true }).map(({ finished }) => finished)),
      );
    await view.clock.runFor(1000);
    await book(page, "Wren", 20.1);
    await view.locator(POPUP).waitFor({ timeout: 10_000 });
    // 20.1 hours is 20:06, which is booked as the quarter from 20:00 to 20:15.
    expect(getQuery(page)).toMatchObject({
      path: "/invite/create",
      show_date: "2026-06-11",
      startTs: "2026-06-11T20:00:00",
      endTs: "2026-06-11T20:15:00",
      resources: "wren@rooms.example.com",
    });
    await view.locator(`${POPUP} .qa-NameField input`).fill("Tasting");
    await view.locator(".qa-EventFormPopup-CreateButton").click();
    // The popup leads back to the invite page once the event is created, so the log is complete by
    // then.
    await expect.poll(() => getQuery(page).path).toBe("/invite");
    const created = site.server.log.filter(({ name }) => name === "create-event");
    expect(created.map(({ params }) => params)).toMatchObject([
      { start: "2026-06-11T20:00:00", attendees: ["wren@rooms.example.com"] },
    ]);
  },
);

it("goes from day to day, and shows the rooms of each", async () => {
  const page = await openCalendar("/invite?corp=1&show_date=2026-06-11&office=2");
  const { view } = page;
  await view.getByText("Thu, 11 Jun").waitFor({ timeout: 10_000 });
  await view.getByRole("button", { name: "Next period" }).last().click();
  await view.getByText("Fri, 12 Jun").waitFor();
  // The office has to survive the change of day.
  expect(getQuery(page)).toMatchObject({ path: "/invite", show_date: "2026-06-12", office: "2" });
});

it("keeps a chosen floor in sight when no room there has what is asked for", async () => {
  const { view } = await openCalendar("/invite?corp=1&show_date=2026-06-11");
  const rooms = view.locator("[class*=InvitePage__page] a");
  const floors = view.locator(".qa-Aside button", { hasText: /floor/i });
  await floors.click({ timeout: 10_000 });
  const first = view.getByRole("option", { name: "1 floor" });
  await first.click();
  await view.keyboard.press("Escape");
  await view.getByText("Projector").click();
  // The first floor has no room with a projector, so both filters together leave nothing.
  await expect.poll(() => rooms.count()).toBe(0);
  expect(await floors.innerText()).toBe("1 floor");
  await floors.click();
  // A second click takes the floor back. The projector is still asked for, so the two rooms are
  // those of other floors.
  await first.click();
  await expect.poll(() => rooms.allInnerTexts()).toEqual(["Nightingale", "Crane"]);
});
