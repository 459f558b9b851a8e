/*
 * Drives calendar event pages in a phone browser, from opening and editing to replying and
 * deleting, and checks what the user sees against what reached the server and the host. A page
 * comes from openEvent, inside the calendar, or from openAlone, in a tab with nothing behind it.
 * Tests then change the network or the answers of the sample server, tap, and wait for the
 * outcome. What was requested is read with asked, what the host was told with sent, and the stored
 * result from the server's own calendar. Held or disturbed answers are set up before the tap that
 * needs them.
 */
import { expect, it, onTestFinished } from "vitest";
import { inApplication } from "../../../host/calendar/fillCalendar.ts";
import {
  type CalendarOptions,
  type LoadedCalendar,
  openCalendar,
} from "../../../host/calendar/openCalendar.ts";
import { copyOccurrence } from "../../../host/calendar/sample/KeptEvent.ts";
import { fromText } from "../../../host/calendar/sample/time.ts";
import { LoadedPage } from "../../../host/LoadedPage.ts";
import { getAddress, openTouch } from "../openTouch.fixture.ts";

const FORM = ".qa-TouchEventForm";
const NAME = ".qa-TouchEventNameField";
const SAVE = `${FORM} > header [aria-label=Save]`;
const PROGRAMME = "/event/1002?event_date=2026-06-15T11:00:00&applyToFuture=0";
/**
 * The title of event 1008 before an edit. An h1 with it shows that typed text was given up.
 */
const LIGHTING = "Lighting plan for the harbour stage";

/**
 * Resolves when the form is visible, so a test can tap at once.
 */
async function openEvent(path: string, options?: CalendarOptions): Promise<LoadedCalendar> {
  const page = await openTouch(path, options);
  await page.view.locator(FORM).waitFor();
  return page;
}

/** In a tab of its own, as the host and other people's links open it: nothing lies behind it. */
async function openAlone(path: string, options?: CalendarOptions): Promise<LoadedPage> {
  // The wait for the new tab starts in the same Promise.all as window.open, and before it: a
  // listener added afterwards could miss the tab. The void keeps the opened window from becoming
  // the result of evaluate.
  const { view } = await openCalendar("/manifest", { device: "phone", ...options });
  const [tab] = await Promise.all([
    view.context().waitForEvent("page"),
    view.evaluate((address) => void window.open(address), path),
  ]);
  const page = new LoadedPage(tab, await tab.context().newCDPSession(tab));
  // This page is built by hand around the new tab, so its errors are checked here, when the test
  // has ended.
  onTestFinished(() => expect(page.errors).toEqual([]));
  await tab.locator(FORM).waitFor();
  return page;
}

/**
 * Labels match by substring unless exact is set, so a longer label with "edit" in it would be
 * found as well.
 */
const edit = ({ view }: LoadedPage) => view.getByLabel("Edit", { exact: true }).tap();
/**
 * Tapping needs a single match, and first() gives one even if the form has several labels with
 * "Close" in them.
 */
const close = ({ view }: LoadedPage) => view.locator(FORM).getByLabel("Close").first().tap();

it("opens a meeting whose title was cut in the middle of an emoji", async () => {
  const { view } = await openEvent("/event/1002", {
    // An emoji beyond the basic plane takes two UTF-16 units. Here the title ends after the first
    // of them, which is no valid character and makes functions such as encodeURIComponent throw.
    // The meeting must still be drawn, down to its row for participants.
    prepare: ({ site }) => {
      const event = site.server.calendar.events.find(({ id }) => id === 1002);
      Object.assign(event ?? {}, { name: "Programme \uD83C" });
    },
  });
  await view.getByText("Email participants").waitFor();
});

it("gives typed text up only after a yes, whichever way the user goes back", async () => {
  const page = await openEvent("/event/1008", inApplication);
  const { view } = page;
  const question = view.locator(".qa-TouchEventEditingCancelDialog");
  await edit(page);
  await view.locator(NAME).fill("Lights");
  // The first way back opens the question, the second one only closes it, and the third opens it
  // again. Neither that nor a "No" may touch the typed text.
  await page.call("calendar.goBack");
  await question.waitFor();
  await page.call("calendar.goBack");
  await question.waitFor({ state: "hidden" });
  await page.call("calendar.goBack");
  await question.getByText("No", { exact: true }).tap();
  await question.waitFor({ state: "hidden" });
  expect(await view.locator(NAME).inputValue()).toBe("Lights");

  // Nothing can be saved now. Afterwards the text is still there, and doesn't pass for saved.
  await page.call("calendar.setOnlineStatus", false);
  // The field really leaves the page while offline, so the text has to be kept outside of it to be
  // there again afterwards.
  await view.locator(NAME).waitFor({ state: "detached" });
  await page.call("calendar.setOnlineStatus", true);
  await view.locator(NAME).waitFor();
  expect(await view.locator(NAME).inputValue()).toBe("Lights");

  await view.locator(FORM).getByLabel("Close").first().tap();
  await question.getByText("Yes", { exact: true }).tap();
  await view.locator("h1", { hasText: LIGHTING }).waitFor();
  // The edit had the event itself to go back to, so the host must not be told to close.
  expect(await page.sent("close")).toEqual([]);
});

it("begins an edit after one that was given up with the first reminders and search for rooms", async () => {
  const page = await openEvent("/event/1008", {
    environment: { isCorp: true },
    dynamicConfig: { features: { autofit: true } },
    prepare: ({ site }) => void site.server.calendar.bookings.set(1008, [2]),
  });
  const { view } = page;
  const search = view.getByText("Looking for a meeting room in Old Granary");
  // Runs twice with the same expectations. If the first edit left its whole-day state behind, the
  // second tap on "All day" would switch it off and the reminder for 09:00 would not appear.
  const makeWholeDay = async () => {
    await search.waitFor();
    await edit(page);
    await view.getByLabel("All day").tap({ force: true });
    await view.getByText("At 09:00 on day of event").waitFor();
  };
  await makeWholeDay();
  await close(page);
  await view.getByText("Yes", { exact: true }).tap();
  await makeWholeDay();
});

it("goes on editing after a tunnel when only the server's search for a room was ended", async () => {
  const page = await openEvent("/event/1008", {
    ...inApplication,
    environment: { ...inApplication.environment, isCorp: true },
    prepare: ({ site }) => void site.server.calendar.bookings.set(1008, [2]),
  });
  const { view, site } = page;
  const search = view.getByText("Looking for a meeting room in Old Granary");
  const goThroughTunnel = async () => {
    await page.call("calendar.setOnlineStatus", false);
    // Waits until the page has reacted to the lost network. Without this, both changes of status
    // could pass before anything was drawn.
    await view.locator(SAVE).waitFor({ state: "detached" });
    await page.call("calendar.setOnlineStatus", true);
    await page.pause();
  };
  await search.waitFor();
  await edit(page);
  // An edit without changes is ended by the tunnel, which is why "Edit" has to be tapped again
  // after it.
  await goThroughTunnel();
  // Nothing was changed yet.
  await edit(page);
  // Removing the search is the only change made. It must count as one, so that the second tunnel
  // leads back to the edit and "Save" can be tapped there.
  await search.locator("..").getByLabel("Delete").tap();
  await goThroughTunnel();
  await view.locator(SAVE).tap();
  await expect.poll(() => site.server.calendar.bookings.get(1008)).toEqual([]);
});

it("hears no late answer for an edit that was given up: the next one goes on", async () => {
  const page = await openEvent("/event/1008");
  const { view, site } = page;
  const question = view.locator(".qa-TouchEventEditingCancelDialog");
  const cross = view.locator(FORM).getByLabel("Close").first();
  // Keeps the answer to the save back until release() is called, long after the edit that asked
  // for it was given up.
  const release = site.server.hold("update-event");
  await edit(page);
  await view.locator(NAME).fill("Lights");
  await page.pause();
  await view.locator(SAVE).tap();
  await expect.poll(() => page.asked("update-event")).toHaveLength(1);
  await view.clock.runFor(10_000);
  await cross.tap();
  await question.getByText("Yes", { exact: true }).tap();
  await view.locator("h1", { hasText: LIGHTING }).waitFor();

  await page.pause();
  await edit(page);
  await view.locator(NAME).fill("Sound");
  // The wait is set up before the release, because the events could otherwise be read back before
  // anyone listens for it.
  const isReadBack = view.waitForResponse(/=get-events$/);
  release();
  await isReadBack;
  // The late answer belongs to "Lights". If the second edit took it for its own, it would end, and
  // there would be neither a question nor the text "Sound".
  await cross.tap();
  await question.getByText("No", { exact: true }).tap();
  expect(await view.locator(NAME).inputValue()).toBe("Sound");
});

it("lets a choice be ended without a network, and hides nothing of a new event", async () => {
  const page = await openEvent("/event?show_date=2026-07-01", inApplication);
  const { view } = page;
  const rule = view.locator(".qa-TouchRepetitionSettings");
  const settings = view.locator(".qa-TouchRepetitionSettings_customSettings");
  // The tags are typed as plain text and must be shown as such later, not turned into bold type.
  await view.locator(".qa-TouchEventDescriptionField").fill("Bring <b>cake</b>");
  await rule.tap();
  await view.getByText("Custom", { exact: true }).tap();
  await settings.locator("select").selectOption("4");
  // Before the event itself, a series can't end.
  await settings.locator("input[type=date]").fill("2026-06-20");
  await settings.getByText("Choose a date").waitFor();
  // Requests fail from here on, and the next line tells the page so. The open settings must still
  // take the choice.
  page.site.isDown = true;
  await page.call("calendar.setOnlineStatus", false);
  await settings.getByLabel("Save").tap();
  // The form gives way to the offline view only after the choice is saved. The text of the new
  // event is then still readable there, tags included.
  await view.locator(NAME).waitFor({ state: "detached" });
  await view.getByText("Repeats", { exact: true }).waitFor();
  await view.getByText("Bring <b>cake</b>").waitFor();
  page.site.isDown = false;
  await page.call("calendar.setOnlineStatus", true);
  // The 4 that was chosen before the network went has survived the offline view.
  await rule.getByText("Repeats every 4").waitFor();

  // A network that is back before the choice is made interrupts nothing.
  await rule.tap();
  await page.call("calendar.setOnlineStatus", false);
  await page.call("calendar.setOnlineStatus", true);
  await page.call("calendar.goBack");
  await rule.waitFor();
});

it("stays where it is while a long description is written", async () => {
  const { view } = await openEvent("/event");
  const text = view.locator(".qa-TouchEventDescriptionField");
  // Makes 101 lines, the last one empty, so the field is far taller than the screen.
  await text.fill("Line\n".repeat(100));
  const getTop = () => text.evaluate((field) => field.getBoundingClientRect().top);
  await text.press("x");
  await text.evaluate((field) => field.closest("form")?.scrollBy(0, 200));
  const top = await getTop();
  // Makes sure that the form is scrolled deep into the field. Near its top, a jump caused by the
  // next key might go unnoticed.
  expect(top).toBeLessThan(-1000);
  await text.press("y");
  expect(await getTop()).toBe(top);
  // The field has grown to its full text and has nothing to scroll within itself, so the position
  // depends on the form alone.
  expect(await text.evaluate((field) => field.scrollHeight - field.clientHeight)).toBe(0);
});

it("keeps all days of an event that begins on another one, and the hours below them", async () => {
  const { view } = await openEvent("/event");
  // Matches both date and datetime-local, as the inputs change their type with "All day".
  const dates = view.locator("form input[type^=date]");
  const getDates = () => dates.evaluateAll((all) => all.map((each) => Object(each).value));
  await dates.first().fill("2026-06-10T22:00");
  await dates.last().fill("2026-06-11T01:30");
  const isAllDay = view.locator("form div", { hasText: /^All day$/ }).locator("label");
  await isAllDay.tap();
  // The event runs from the 10th to the 11th. Moving its first day to the 20th must take the last
  // one along to the 21st, and the hours 22:00 and 01:30 must return when "All day" is switched
  // off.
  await dates.first().fill("2026-06-20");
  await expect.poll(getDates).toEqual(["2026-06-20", "2026-06-21"]);
  await isAllDay.tap();
  await expect.poll(getDates).toEqual(["2026-06-20T22:00", "2026-06-21T01:30"]);

  // One whole day has an end in hours, too.
  await isAllDay.tap();
  // With both dates on the 20th, the kept end of 01:30 would lie before the start at 22:00. The
  // end becomes 22:30 instead, half an hour after the start.
  await dates.last().fill("2026-06-20");
  await isAllDay.tap();
  await expect.poll(getDates).toEqual(["2026-06-20T22:00", "2026-06-20T22:30"]);
});

it("asks before the host closes a page that it has opened for a new event", async () => {
  const page = await openAlone("/event", inApplication);
  const question = page.view.locator(".qa-EventCreatingCancelDialog");
  await page.view.locator(NAME).fill("Tea");
  await page.call("calendar.goBack");
  await question.getByText("No", { exact: true }).tap();
  await question.waitFor({ state: "hidden" });
  // After a "No" the host has heard nothing. Only the "Yes" below may send the one message to
  // close.
  expect(await page.sent("close")).toEqual([]);
  await close(page);
  await question.getByText("Yes", { exact: true }).tap();
  await expect.poll(() => page.sent("close")).toHaveLength(1);
});

it("leads out of a page that was opened alone, also with entries ahead", async () => {
  const page = await openAlone(PROGRAMME, inApplication);
  await edit(page);
  await page.view.getByText("Only this event").tap();
  await page.view.getByText("Edit whole series").tap();
  await page.view.getByText("Edit only one event").waitFor();
  // Choosing one event and then the series has added steps to the way back. The check stands
  // before each tap, so the first two taps must send nothing and only the third may close the
  // page. The words in the list are not used.
  for (const _ of ["the edit", "the series", "the page"]) {
    expect(await page.sent("close")).toEqual([]);
    await page.pause();
    await close(page);
  }
  await expect.poll(() => page.sent("close")).toHaveLength(1);
});

it("asks about another time zone before the host's way back, and never again on it", async () => {
  // The zone in the settings and the one of the place differ, which brings up the question.
  const date = { timezoneId: "Europe/Berlin", timezoneOffset: -60, geoTimezoneId: "Asia/Tokyo" };
  const page = await openAlone("/event/1008", { ...inApplication, dynamicConfig: { date } });
  const question = page.view.getByText("Your time zone has changed");
  await question.waitFor();
  // The first way back is spent on the question. The next one has to lead out at once, without
  // asking again.
  await page.call("calendar.goBack");
  await question.waitFor({ state: "hidden" });
  expect(await page.sent("close")).toEqual([]);
  await close(page);
  await expect.poll(() => page.sent("close")).toHaveLength(1);
});

it("goes on editing after a lost login", async () => {
  const page = await openEvent("/event/1008");
  const { view, site } = page;
  await edit(page);
  await view.locator(NAME).fill("Lights");
  // Answers the save with a redirect, as for a user whose login has run out. The page then goes
  // through the login and has to come back with the edit and its text.
  site.server.disturb("update-event", { status: 302 });
  await page.pause();
  await view.locator(SAVE).tap();
  await expect.poll(() => site.requests.some((path) => path.startsWith("/login?"))).toBe(true);
  // Allows more time than usual, since the page is left and loaded again in between.
  await expect.poll(() => view.locator(NAME).inputValue(), { timeout: 15_000 }).toBe("Lights");
  await view.locator(SAVE).tap();
  await expect.poll(() => getAddress(page)).toMatch(/^\/day/);
  // The second save is answered normally, and the name must have arrived in the stored event, not
  // just on the page.
  expect(site.server.calendar.events.some(({ name }) => name === "Lights")).toBe(true);
});

it("edits a changed day as it is, also when a link to its series has led there", async () => {
  const page = await openEvent("/event/1001?event_date=2026-06-10T09:30:00&applyToFuture=1");
  const { view } = page;
  await edit(page);
  await view.getByText("Only this event").tap();
  await view.getByText("You are editing an exception").waitFor();
  await view.locator(NAME).fill("Stand-up with cake");
  await view.locator(SAVE).tap();
  await expect.poll(() => page.asked("update-event")).toHaveLength(1);
  // The link names 09:30, the time by the series, but this day was moved to 10:30. Saving must
  // send the day's own start, or the change of name would move it back.
  expect(page.asked("update-event")[0]).toMatchObject({ start: "2026-06-10T10:30:00" });
});

it("changes one event of a series or all, and writes a rule only when it is saved", async () => {
  const page = await openEvent("/event/1001?event_date=2026-06-11T09:30:00&applyToFuture=0");
  const { view } = page;
  const rule = view.locator(".qa-TouchRepetitionSettings");
  await edit(page);
  await view.getByText("Only this event").tap();
  await view.locator(NAME).fill("Short stand-up");
  // A rule belongs to the series, so it can't be changed while only one event is edited.
  expect(await rule.isDisabled()).toBe(true);
  // What was typed is meant for the series, too.
  await view.getByText("Edit whole series").tap();
  await expect.poll(() => rule.isEnabled()).toBe(true);
  expect(await view.locator(NAME).inputValue()).toBe("Short stand-up");

  await rule.tap();
  const settings = view.locator(".qa-TouchRepetitionSettings_customSettings");
  const openSettings = async () => {
    await view.getByText("Edit", { exact: true }).tap();
    await page.pause();
  };
  await openSettings();
  // The settings lie on top of the form now. By useInputLayer, the inputs of a layer below get a
  // tabindex of -1.
  expect(await view.locator(NAME).getAttribute("tabindex")).toBe("-1");
  await settings.locator("select").selectOption("3");
  await settings.getByText("Friday").tap();
  // Leaves the settings by the way back, without saving. The row must still show the old rule,
  // with all five days.
  await settings.locator("header button").first().tap();
  await view
    .getByText("Repeats every week (Monday, Tuesday, Wednesday, Thursday, Friday)")
    .last()
    .waitFor();
  await openSettings();
  // Nothing is chosen on this second visit. The three weeks and the missing Friday come from the
  // first one: the settings keep them as a draft, and only "Save" writes them to the form.
  await settings.getByLabel("Save").tap();
  await expect.poll(() => rule.innerText()).toMatch(/^Repeats every 3 weeks .*Thursday\)$/);

  await page.pause();
  await view.locator(SAVE).tap();
  await expect.poll(() => page.asked("update-event")).toHaveLength(1);
  // The name was typed while one event was edited, yet it is sent for the whole series, together
  // with the new rule.
  expect(page.asked("update-event")[0]).toMatchObject({
    name: "Short stand-up",
    applyToFuture: true,
    repetition: { type: "weekly", each: 3, weeklyDays: "mon,tue,wed,thu" },
  });
});

it("declines one event after an edit of its series was given up", async () => {
  const page = await openEvent("/event/1002");
  const { view } = page;
  await edit(page);
  await view.getByText("All events in series").tap();
  await page.pause();
  // Nothing was typed, so no question comes. The choice of the whole series must be forgotten with
  // the edit, or the reply below would decline all events.
  await close(page);
  await view.getByText("Not going").tap();
  await page.pause();
  await view.getByText("Not going this time").tap();
  await expect.poll(() => page.asked("handle-reply")).toMatchObject([{ applyToAll: false }]);
});

it.each([
  ["one day", "/event/1002?event_date=2026-06-15T11:00:00", 1002],
  [
    "a changed day",
    "/event/77?event_date=2026-06-22T11:00:00&applyToFuture=1&recurrenceAsOccurrence=1",
    77,
  ],
])("declines %s of a series that a link has named", async (_day, path, eventId) => {
  const page = await openEvent(path, {
    prepare({ site }) {
      const { calendar } = site.server;
      // Splits the event of 22 June off its series under the id 77, which the second link names.
      // The first link stays with 1002 and a date.
      for (const series of calendar.events.filter(({ id }) => id === 1002)) {
        calendar.part(series, copyOccurrence(series, 77, fromText("2026-06-22T11:00:00")));
      }
    },
  });
  await page.view.getByText("Not going").tap();
  await page.pause();
  await page.view.getByText("Not going this time").tap();
  // The day expected in the reply is taken from the link itself: 15 June with the id 1002, or 22
  // June with 77.
  const instanceStartTs = new URL(path, page.view.url()).searchParams.get("event_date");
  await expect
    .poll(() => page.asked("handle-reply"))
    .toMatchObject([{ eventId, instanceStartTs, applyToAll: false }]);
});

it("declines with a word to the organizer that a closed question doesn't lose", async () => {
  const page = await openTouch("/day?show_date=2026-06-10", inApplication);
  const { view } = page;
  await view.locator("[aria-hidden=false] .qa-TouchGridEvent", { hasText: "Sponsors' tour" }).tap();
  const refuse = view.locator(".qa-TouchEventDecision").getByText("Not going").first();
  // A second tap, before the first one is answered, is none.
  page.site.server.disturb("handle-reply", { wait: 500 });
  // The answer takes half a second, so the second tap of the double one falls into the wait and
  // must not send another reply.
  await view.locator(".qa-TouchEventDecision").getByText("Maybe").dblclick();
  await view.getByText("Invitation accepted.").waitFor();
  expect(page.asked("handle-reply")).toHaveLength(1);

  await refuse.tap();
  const reason = view.getByPlaceholder("Comment for organizer");
  await reason.fill("On the ferry");
  // The reason has to outlast three things: the network going away, "Cancel", and a reply that
  // fails.
  await page.call("calendar.setOnlineStatus", false);
  await refuse.waitFor({ state: "detached" });
  await page.call("calendar.setOnlineStatus", true);
  await refuse.waitFor();
  await view.getByText("Cancel", { exact: true }).tap();
  await reason.waitFor({ state: "hidden" });
  await refuse.tap();
  expect(await reason.inputValue()).toBe("On the ferry");
  const send = () => view.getByText("Not going").last().tap();
  // Makes the next reply fail. The one after it is expected to get through and to lead back to the
  // day.
  page.site.server.disturb("handle-reply", { error: { name: "unknown" } });
  await send();
  await view.getByText("Something went wrong").waitFor();
  await refuse.tap();
  expect(await reason.inputValue()).toBe("On the ferry");
  await send();
  await expect.poll(() => getAddress(page)).toBe("/day?show_date=2026-06-10");
  // Looks at the last request, since "Maybe" and the failed reply were recorded before it.
  expect(page.asked("handle-reply").at(-1)).toMatchObject({
    decision: "no",
    reason: "On the ferry",
  });
});

it("deletes a meeting of many people only for one who is aware of them, each time anew", async () => {
  // Fifty people, guest0 to guest49, who have all accepted.
  const guests = Array.from({ length: 50 }, (_, place) => [`guest${place}@example.com`, "yes"]);
  const page = await openEvent("/event/1008", {
    prepare: ({ site }) => {
      const event = site.server.calendar.events.find(({ name }) => name === LIGHTING);
      Object.assign(event ?? {}, { attendees: Object.fromEntries(guests) });
    },
  });
  const { view, site } = page;
  const question = view.locator(".qa-TouchEventDeleteDialog");
  const yes = question.getByRole("button", { name: "Yes" });
  const remove = view.locator(".qa-TouchEventFormDelete");
  await remove.tap();
  expect(await yes.isDisabled()).toBe(true);
  await question.getByRole("checkbox").check();
  expect(await yes.isEnabled()).toBe(true);
  await question.getByText("Cancel").tap();
  await question.waitFor({ state: "hidden" });
  await remove.tap();
  // The tick from before "Cancel" must not count any more: each time the question opens, it has to
  // be set again.
  expect(await yes.isDisabled()).toBe(true);
  await question.getByRole("checkbox").check();
  await yes.tap();
  await expect.poll(() => getAddress(page)).toMatch(/^\/day/);
  expect(site.server.calendar.events.some(({ name }) => name === LIGHTING)).toBe(false);
});
