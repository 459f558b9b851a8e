/*
 * Drives the calendar in a browser page and checks how a new event is typed, carried from the
 * small window to the full page, sent, and kept or given up. The test server's answers can be
 * held, delayed or spoiled, which has to be arranged before the press that sends the request. The
 * tests then compare what the user sees, the path of the page and the list of requests that the
 * server was asked. Waiting is done by polling, since the page answers in its own time.
 */
import { expect, it } from "vitest";
import { type LoadedCalendar, openCalendar } from "../../../host/calendar/openCalendar.ts";

/**
 * Matches in the small window and on the full page alike; put POPUP before it where the difference
 * matters.
 */
const TITLE = ".qa-NameField input";
const POPUP = ".qa-NewEventPopup";
/**
 * Its "No" keeps the form, its "Yes" leaves it.
 */
const QUESTION = ".qa-EventCreatingCancelDialog";
/**
 * One hour at noon on a fixed day, so the results don't hang on the clock of the machine.
 */
const DATES = "startTs=2026-06-12T12:00:00&endTs=2026-06-12T13:00:00&isAllDay=0";

/**
 * Returns only when the title field is there, so a test can type at once.
 */
async function open(path: string): Promise<LoadedCalendar> {
  const page = await openCalendar(path);
  await page.view.locator(TITLE).waitFor({ timeout: 10_000 });
  return page;
}

it("carries what was typed from the small window to the page, and still asks before it is lost", async () => {
  const page = await open(`/week/create?${DATES}`);
  const { view } = page;
  const question = view.locator(QUESTION);
  await view.locator(TITLE).fill("Lunch on the roof");
  // The second press of the double click must neither open another form nor cost the values, which
  // can be taken only once.
  await view.locator(".qa-EventFormPopup-MoreParams").dblclick();
  await expect.poll(() => page.path).toBe("/event");
  await expect.poll(() => view.locator(TITLE).inputValue()).toBe("Lunch on the roof");

  // Run inside the page, because the question holds this step back and there may be no navigation
  // to wait for.
  await view.evaluate(() => history.back());
  await question.getByText("No", { exact: true }).click();
  await expect.poll(() => question.isVisible()).toBe(false);
  await view.locator(".qa-EventForm-CreateButton").click();
  await expect.poll(() => page.path).toBe("/week");
  // An array must match in length too, so this also proves that a single request went out.
  expect(page.asked("create-event")).toMatchObject([
    {
      name: "Lunch on the roof",
      start: "2026-06-12T12:00:00",
      end: "2026-06-12T13:00:00",
      attendees: [],
    },
  ]);
  await expect.poll(() => view.getByText("Lunch on the roof").count()).toBe(1);
});

it("stays in the small window when the page's code doesn't come", async () => {
  const page = await open(`/week/create?${DATES}`);
  const { view } = page;
  // Set after the window has loaded, so it hits only code that is fetched later, which the full
  // page needs.
  await view.route(/\.js$/, (route) => route.abort());
  await view.locator(TITLE).fill("Lunch on the roof");
  await view.locator(".qa-EventFormPopup-MoreParams").click();
  await view.getByText("Something went wrong").waitFor();
  // The address stays as well: the change of path must not come before the code has arrived.
  expect(page.path).toBe("/week/create");
  expect(await view.locator(TITLE).inputValue()).toBe("Lunch on the roof");
});

it("makes one event when the small window has heard no answer, and the page goes on with it", async () => {
  const page = await open(`/week/create?${DATES}`);
  const { view, site } = page;
  // The event reaches the server, but the small window gets no answer and can't know whether it
  // was made.
  site.server.disturb("create-event", { isCut: true });
  // Two failures, one for each reader of the changes. The names in the list only say whose request
  // each is meant for; the loop doesn't use them.
  for (const _ of ["by the search", "by the week"]) {
    site.server.disturb("get-modified-events", { error: { name: "down" } });
  }
  await view.locator(TITLE).press("Enter");
  await view.getByText("Something went wrong").waitFor();
  await view.locator(".qa-EventFormPopup-MoreParams").click();
  const create = view.locator(".qa-EventForm-CreateButton");
  await create.waitFor();
  await view.locator(TITLE).fill("Lunch");
  await create.click();
  await expect.poll(() => page.path).toBe("/week");
  // The second press on the page sends no other creation, though the title has changed. The one
  // event then shows under the later name.
  expect(page.asked("create-event")).toHaveLength(1);
  await expect.poll(() => view.getByText("Lunch", { exact: true }).count()).toBe(1);
});

it("shows the small window again on the way back from the page, and asks before Forward leaves it", async () => {
  const page = await open(`/week/create?${DATES}`);
  const { view } = page;
  await view.locator(".qa-EventFormPopup-MoreParams").click();
  await view.locator(".qa-EventForm-CreateButton").waitFor();
  await view.goBack();
  // Found through POPUP, since the title field of the full page would match TITLE alone.
  await view.locator(`${POPUP} ${TITLE}`).fill("Lunch", { timeout: 5000 });
  // Forward is asked for in the page, like Back above, as the question has to stop it.
  await view.evaluate(() => history.forward());
  await view.locator(QUESTION).getByText("No", { exact: true }).click();
  expect(await view.locator(`${POPUP} ${TITLE}`).inputValue()).toBe("Lunch");
});

// The organizer's row has no setting behind it: it shows because this organizer is not the user
// herself.
it("names the organizer whom the address has chosen", async () => {
  const page = await open(`/week/create?${DATES}&organizer=theo.lang`);
  await page.view.locator(`${POPUP} .qa-OrganizerField`).getByText("Theo Lang").waitFor();
});

it("offers no other form for an event that is being created", async () => {
  const page = await open(`/week/create?${DATES}`);
  const { view, site } = page;
  // The answer takes a second, which leaves time to press the link while the form is still
  // submitting.
  site.server.disturb("create-event", { wait: 1000 });
  await view.locator(TITLE).press("Enter");
  await expect.poll(() => page.asked("create-event")).toHaveLength(1);
  // The link is disabled by now. Without force, Playwright would wait until it is enabled and miss
  // the moment under test.
  await view.locator(".qa-EventFormPopup-MoreParams").click({ force: true });
  // The end is the week and not "/event", so the press had no effect.
  await expect.poll(() => page.path).toBe("/week");
});

it.each([
  ["desktop", "/embed/create-event", "Create"],
  ["phone", "/event", "Save"],
] as const)("creates nothing twice where the host closes the form (%s)", async (...row) => {
  // The device decides which form opens, and with it the path and the label of the button.
  const [device, path, name] = row;
  const page = await openCalendar(path, {
    device,
    environment: { appType: "android", isParlocamApp: true },
  });
  const { view } = page;
  const create = view.getByRole("button", { name });
  await create.waitFor({ timeout: 10_000 });
  // Measured before the press, because the later one goes to this spot by its coordinates. The
  // zeros only satisfy the type when there is no box.
  const { x, y } = (await create.boundingBox()) ?? { x: 0, y: 0 };
  await create.click();
  await expect.poll(() => page.sent("SUCCESS_CREATE_EVENT")).toHaveLength(1);
  // Two quick presses would count as one.
  await view.waitForTimeout(600);
  // A bare mouse press doesn't wait for the button to be ready, as a locator's click would. It
  // lands on the same place while the host is expected to close the form.
  await view.mouse.click(x + 9, y + 9);
  await view.waitForTimeout(600);
  expect(page.asked("create-event")).toHaveLength(1);
  // Where the form stays all the same, it makes the next event.
  await create.click();
  await expect.poll(() => page.asked("create-event")).toHaveLength(2);
});

it("leaves the panel open in which its user writes by the time it is created", async () => {
  const page = await open(`/week/create?${DATES}`);
  const { view, site } = page;
  // Holds the answer back until release is called, so the panel is opened while the event is still
  // being created.
  const release = site.server.hold("create-event");
  await view.locator(TITLE).press("Enter");
  await expect.poll(() => page.asked("create-event")).toHaveLength(1);
  await view.locator(".qa-AsideLayers_Layers-Layer", { hasText: "Family" }).hover();
  await view.locator(".qa-AsideLayers_Layers-LayerSettings:visible").first().click();
  const name = view.locator(".qa-LayerName input");
  await name.fill("Relatives");
  release();
  // The small window has closed by itself here. The panel beside it must survive that with its
  // text.
  await expect.poll(() => page.path).toBe("/week");
  expect(await name.inputValue()).toBe("Relatives");
});

it("closes by Escape, which asks when something was typed, and belongs to the question then", async () => {
  const page = await open(`/week/create?${DATES}&show_date=2026-06-12`);
  const { view } = page;
  const question = view.locator(QUESTION);
  await view.locator(TITLE).fill("Lunch");
  await view.keyboard.press("Escape");
  await question.waitFor();
  // This Escape goes to the question alone; the form below stays, title and all.
  await view.keyboard.press("Escape");
  await expect.poll(() => question.isVisible()).toBe(false);
  expect(await view.locator(TITLE).inputValue()).toBe("Lunch");

  // Emptied, the title is as it was at the start, so the next Escape finds nothing to lose and
  // closes without a question.
  await view.locator(TITLE).fill("");
  await view.keyboard.press("Escape");
  await expect.poll(() => page.path).toBe("/week");
  // Closing drops the parameters of the event but keeps the day that the week shows.
  expect(new URL(view.url()).searchParams.get("show_date")).toBe("2026-06-12");
  expect(await view.locator(POPUP).count()).toBe(0);
});

it("invites those whom the address names, once, also when the user is quicker than the server", async () => {
  // The address names two attendees, and "invited" beside them adds nobody, hence the two below.
  const page = await openCalendar("/event?attendees=amira.nasser&attendees=theo.lang&invited=x", {
    prepare: ({ site }) => site.server.disturb("find-users-and-resources", { wait: 1500 }),
  });
  const { view } = page;
  await view.locator(TITLE).fill("Season");
  // Pressed while the search for the guests still has its 1500 ms to run. The creation has to wait
  // for it, or it would go out without them.
  await view.locator(".qa-EventForm-CreateButton").click();
  await expect.poll(() => page.path, { timeout: 5000 }).toBe("/week");
  expect(page.asked("create-event")).toHaveLength(1);
  expect(page.asked("create-event")[0].attendees).toHaveLength(2);
});

it("keeps a new event through a lost login, beside another tab, without those who were taken out of it", async () => {
  const page = await open(`/week/create?${DATES}&invited=amira.nasser&invited=theo.lang`);
  const { view, site } = page;
  const guests = view.locator(".qa-MembersField");
  await view.locator(TITLE).fill("Season");
  await guests.getByText("Theo Lang").waitFor();
  await guests.locator("input").focus();
  // Two presses take out Theo, the last guest. The address goes on naming him, which is what the
  // end of the test relies on.
  await view.keyboard.press("Backspace");
  await view.keyboard.press("Backspace");
  await expect.poll(() => guests.getByText("Theo Lang").count()).toBe(0);

  // Back from the login page, it must neither take this event for its own nor write over it.
  const otherTab = await view.context().newPage();
  await otherTab.goto(new URL(`/week/create?${DATES}&persistForm=1`, view.url()).href);
  await otherTab.locator(TITLE).waitFor();
  expect(await otherTab.locator(TITLE).inputValue()).toBe("");
  // Time for the other tab to save something of its own, if it did so, before it closes.
  await otherTab.waitForTimeout(500);
  await otherTab.close();

  // A redirect in place of an answer is how the page learns that the login is lost.
  site.server.disturb("create-event", { status: 302 });
  await view.locator(TITLE).press("Enter");
  await expect.poll(() => site.requests.some((path) => path.startsWith("/login?"))).toBe(true);
  // Amira is back from the kept form. Theo must not return, though the address is looked up again.
  await guests.getByText("Amira Nasser").waitFor();
  await view.locator(TITLE).press("Enter");
  await expect.poll(() => page.path).toBe("/week");
  // Index 0 is the request that met the redirect, index 1 the one after the return.
  expect(page.asked("create-event")[1]).toMatchObject({
    name: "Season",
    attendees: ["amira.nasser@staff.example.com"],
  });
}, 60_000);

it("makes one event when the login is lost before the answer, and the form comes back", async () => {
  const page = await open(`/week/create?${DATES}`);
  const { view, site } = page;
  // Keeps the creation without an answer until the page that sent it is gone.
  const answer = site.server.hold("create-event");
  await view.locator(TITLE).fill("Season");
  await view.locator(TITLE).press("Enter");
  await expect.poll(() => page.asked("create-event")).toHaveLength(1);
  site.server.disturb("get-user-status", { status: 302 });
  // Waiting for the load starts before the event is sent, or a quick reload could be missed.
  // Becoming visible makes the page ask for the user's status, and the redirect above sends it
  // through the login.
  await Promise.all([
    view.waitForEvent("load"),
    view.evaluate(() => document.dispatchEvent(new Event("visibilitychange"))),
  ]);
  answer();
  await view.locator(TITLE).fill("Premiere");
  await view.locator(TITLE).press("Enter");
  await expect.poll(() => page.path).toBe("/week");
  // Enter was pressed twice, yet one request went out: the restored form takes up the event
  // already made and gives it the new title.
  expect(page.asked("create-event")).toHaveLength(1);
  await expect.poll(() => view.getByText("Premiere", { exact: true }).count()).toBe(1);
});

it("keeps the form after a refusal", async () => {
  const page = await open("/event");
  const { view, site } = page;
  // Spoils one request only, so the second press below succeeds.
  site.server.disturb("create-event", { error: { name: "spam-detected" } });
  await view.locator(TITLE).fill("Lunch");
  const create = view.locator(".qa-EventForm-CreateButton");
  await create.click();
  await expect.poll(() => page.asked("create-event")).toHaveLength(1);
  // The button has to come back after the refusal, or the user could not try again.
  await expect.poll(() => create.isEnabled()).toBe(true);
  expect(await view.locator(TITLE).inputValue()).toBe("Lunch");
  await create.click();
  await expect.poll(() => page.path).toBe("/week");
});

it("moves by its header, within the window, and shows the fields that the user wants", async () => {
  const page = await open(`/week/create?${DATES}`);
  const { view, site } = page;
  const popup = view.locator(POPUP);
  // Drags the window by its header to a point and returns its left and top edges afterwards.
  const drag = async (x: number, y: number) => {
    await popup.getByText("New event", { exact: true }).hover();
    await view.mouse.down();
    await view.mouse.move(x, y);
    await view.mouse.up();
    const box = await popup.boundingBox();
    return [box?.x, box?.y];
  };
  // Pulled towards the corner, the window stops at its limits and doesn't follow the mouse to the
  // end.
  expect(await drag(10, 10)).toEqual([245, 61]);
  // The right edge holds at 1280: with a width of 615, the left edge can go no further than 665.
  expect((await drag(5000, 300))[0]).toBe(1280 - 615);
  // A tablet that is turned: no finger can move the buttons back into sight.
  await view.setViewportSize({ width: 815, height: 1280 });
  // At a width of 615 a view of 815 leaves 200 pixels, and 100 is the middle.
  await expect.poll(async () => (await popup.boundingBox())?.x).toBe(100);
  // Beside another application.
  await view.setViewportSize({ width: 410, height: 1280 });
  // Narrower than the 615 from before, so the window begins at the edge and takes the whole width.
  await expect.poll(() => popup.boundingBox()).toMatchObject({ x: 0, width: 410 });

  // Waits until the server holds the new setting, not just until the switch has moved.
  const turn = async (isOn: boolean) => {
    await view.locator(".qa-Tumbler", { hasText: "Participants" }).click();
    await expect.poll(() => site.server.calendar.settings.grid_createPopupWithAttendees).toBe(isOn);
  };
  const guests = popup.locator(".qa-MembersField");
  // The first button in the header opens the switches.
  await popup.locator("header button").first().click();
  await turn(true);
  await guests.locator("input").fill("theo.lang");
  await view.keyboard.press("Enter");
  await guests.getByText("Theo Lang").waitFor();

  // Whoever is invited stays in sight.
  await turn(false);
  // The setting is off, but a guest in the current values keeps the row.
  expect(await guests.getByText("Theo Lang").isVisible()).toBe(true);
});

it("promises to stop only what is not sent yet", async () => {
  // An empty function until prepare replaces it. That must happen before the page opens, since the
  // search starts with it.
  let tellWhoTheoIs = () => {};
  const page = await openCalendar(`/week/create?${DATES}&invited=theo.lang`, {
    prepare({ site }) {
      tellWhoTheoIs = site.server.hold("find-users-and-resources");
    },
  });
  const { view, site } = page;
  const question = view.locator(QUESTION);
  // Once called, it answers the held request with an error.
  const refuse = site.server.hold("create-event", { error: { name: "unknown" } });
  const create = () => view.locator(TITLE).press("Enter");
  await view.locator(TITLE).fill("Lunch");
  // Nothing is sent yet: the submission waits for the guest, and Escape comes in between.
  await create();
  await view.keyboard.press("Escape");
  await question.waitFor();
  tellWhoTheoIs();
  await view.locator(".qa-MembersField").getByText("Theo Lang").waitFor();
  // Time enough for the request to slip out. While the question is open, the found guest must not
  // set it going.
  await view.waitForTimeout(200);
  expect(page.asked("create-event")).toEqual([]);

  await question.getByText("No", { exact: true }).click();
  await question.waitFor({ state: "hidden" });
  // "No" means going on, so the waiting submission is sent now, without another Enter.
  await expect.poll(() => page.asked("create-event")).toHaveLength(1);
  // This time the request is on its way. The refusal settles the matter, and the question has to
  // go away by itself.
  await view.keyboard.press("Escape");
  refuse();
  await view.getByText("Something went wrong").waitFor();
  await question.waitFor({ state: "hidden" });
  // The user goes on where he was.
  await view.locator(`${TITLE}:focus`).waitFor();
  // Typed without a click, which proves that the focus is back with the cursor behind "Lunch".
  await view.keyboard.type(" outside");
  expect(await view.locator(TITLE).inputValue()).toBe("Lunch outside");
});

it("can be left when the server doesn't answer; a late answer leaves the next event alone", async () => {
  const page = await open(`/week/create?${DATES}`);
  const { view, site } = page;
  const question = view.locator(QUESTION);
  const title = view.locator(TITLE);
  const release = site.server.hold("create-event");
  await title.fill("Lunch");
  await title.press("Enter");
  await expect.poll(() => page.asked("create-event")).toHaveLength(1);
  await view.keyboard.press("Escape");
  // Lets ten seconds pass on the page's clock without waiting for them; no question is up
  // afterwards.
  await view.clock.runFor(10_000);
  expect(await question.isVisible()).toBe(false);
  await title.press("Enter");
  await view.keyboard.press("Escape");
  // The request is still held, and leaving must be possible all the same.
  await question.getByText("Yes", { exact: true }).click();
  await expect.poll(() => page.path).toBe("/week");

  await view.goBack();
  await title.fill("Supper");
  // The answer for "Lunch" arrives while "Supper" is being typed into a new form.
  release();
  await view.locator(".qa-GridEvent", { hasText: "Lunch" }).waitFor();
  await view.keyboard.press("Escape");
  await question.getByText("No", { exact: true }).click();
  // The late answer may draw its event in the week, but it must neither close this form nor empty
  // it.
  expect([await title.inputValue(), page.path]).toEqual(["Supper", "/week/create"]);
  // Enter was pressed twice for "Lunch", but that made no second request.
  expect(page.asked("create-event")).toHaveLength(1);
});

it("leaves nothing in the week when no event can be made now", async () => {
  const { view } = await openCalendar("/event", {
    prepare: ({ site }) => Object.assign(site.server.calendar.status, { readOnly: true }),
  });
  const events = view.locator(".qa-GridEvent");
  // An event of the calendar's own shows that the week is drawn; before that, a count of zero
  // would prove nothing.
  await events.filter({ hasText: "Open studio" }).waitFor({ timeout: 10_000 });
  expect(await events.filter({ hasText: "New event" }).count()).toBe(0);
});
