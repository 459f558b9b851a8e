/*
 * Drives the page of an existing event in a browser against a sample server that keeps its events
 * in memory. A test usually opens an event, types, changes the server's copy as another user would
 * or spoils an answer, saves, and then compares the requests sent with what the server holds. Such
 * a change counts as another user's when the event's sequence goes up, for by that number the
 * server tells an outdated save. Arriving at "/week" is the sign that the form has closed.
 */
import { expect, it } from "vitest";
import { type LoadedCalendar, openCalendar } from "../../../host/calendar/openCalendar.ts";
import {
  copyOccurrence,
  type KeptEvent,
  makeEvent,
} from "../../../host/calendar/sample/KeptEvent.ts";
import { FAMILY, OWN } from "../../../host/calendar/sample/layers.ts";
import { nora } from "../../../host/calendar/sample/people.ts";
import { fromText, HOUR } from "../../../host/calendar/sample/time.ts";

const LIGHTING = "Lighting plan for the harbour stage";
const TITLE = ".qa-NameField input";
const SAVE = ".qa-EventForm-SaveButton";
const CLOSE = ".qa-EventForm-CancelButton";
const QUESTION = ".qa-EventEditingCancelDialog";

/**
 * Gives the server's own object, not a copy: assigning to it changes what the page reads next. The
 * search goes by the current name, so a renamed event has to be looked up by its new one.
 */
function find({ site }: LoadedCalendar, name: string): KeptEvent {
  const event = site.server.calendar.events.find((each) => each.name === name);
  if (!event) {
    throw new Error(`The sample has no event "${name}".`);
  }
  return event;
}

/** On the page of a meeting that the user has called. */
async function openLighting(changes: Partial<KeptEvent> = {}): Promise<LoadedCalendar> {
  const page = await openCalendar("/event/1008", {
    prepare: (loaded) => void Object.assign(find(loaded, LIGHTING), changes),
  });
  await page.view.locator(TITLE).waitFor({ timeout: 10_000 });
  return page;
}

/** The login has expired: the page comes back from the login page. */
async function logIn({ view, site }: LoadedCalendar): Promise<void> {
  // The status request is answered with a redirect, and the visibility event makes the page ask
  // for the status. Waiting for "load" starts before that event is sent, since the reload could
  // otherwise be over before anybody listens.
  site.server.disturb("get-user-status", { status: 302 });
  await Promise.all([
    view.waitForEvent("load"),
    view.evaluate(() => document.dispatchEvent(new Event("visibilitychange"))),
  ]);
  await view.locator(TITLE).waitFor();
}

it("invites everybody again whom the server has left out of its short lists", async () => {
  const people = (count: number) =>
    Object.fromEntries(
      Array.from({ length: count }, (_, place) => [`guest${place}@example.com`, "yes" as const]),
    );
  // Two groups without overlap: guests 0 to 29 must come, and of 45 made the last 15, guests 30 to
  // 44, are optional.
  const page = await openLighting({
    attendees: people(30),
    optionalAttendees: Object.fromEntries(Object.entries(people(45)).slice(30)),
  });
  const { view, site } = page;
  await expect.poll(() => page.asked("get-attendees")).toHaveLength(1);
  await view.locator(TITLE).fill("Lights");

  // The list of optional guests fails to come during the first save. Saving with the short list
  // would drop the others from the event, so no update may go out at all.
  site.server.disturb("get-optional-attendees", { error: { name: "unknown" } });
  await view.locator(SAVE).click();
  await view.getByText("Something went wrong").waitFor();
  expect(page.asked("update-event")).toEqual([]);

  // The failure was used up by the first attempt, and the second one gets its list.
  await view.locator(SAVE).click();
  await expect.poll(() => page.asked("update-event")).toHaveLength(1);
  const [sent] = page.asked("update-event");
  expect(sent.attendees).toHaveLength(30 + 1);
  expect(sent.optionalAttendees).toHaveLength(15);
  await expect.poll(() => page.path).toBe("/week");
});

it("saves after others were quicker, with their changes and the user's", async () => {
  const page = await openLighting();
  const { view } = page;
  await view.locator(TITLE).fill("Lights");
  await view.getByText("Description", { exact: true }).click();
  await view.locator(".qa-DescriptionField textarea").fill("Bring salt");
  const conferenceUrl = "https://meetings.example.com/j/7";
  const event = find(page, LIGHTING);
  // Somebody else's save: a higher sequence, a field that the user hasn't touched, one that both
  // have changed, and one more guest.
  Object.assign(event, {
    sequence: event.sequence + 1,
    location: "On the pier",
    conferenceUrl,
    description: conferenceUrl,
    attendees: { ...event.attendees, "rosa.klein@example.com": "yes" },
  });
  // Taken after the change, so that the new guest is among those who have to survive the user's
  // save.
  const guests = Object.keys(event.attendees);

  await view.locator(SAVE).click();
  await view.getByText("Another user has already changed the event.").waitFor();
  expect(await view.locator(TITLE).inputValue()).toBe("Lights");
  await view.locator(SAVE).click();
  await expect.poll(() => page.path).toBe("/week");
  // The first request was refused as outdated; the second carries the merged values. The
  // description that both have changed keeps the user's text and gets the link after an empty
  // line.
  const [, sent] = page.asked("update-event");
  expect(sent).toMatchObject({
    name: "Lights",
    location: "On the pier",
    description: `Bring salt\n\n${conferenceUrl}`,
  });
  expect(sent.attendees).toEqual(expect.arrayContaining(guests));
});

it("brings typed text back from the login page, though others have moved the event meanwhile", async () => {
  const page = await openLighting();
  const { view } = page;
  const event = find(page, LIGHTING);
  // Moves the event by an hour on the server and then sends the page through the login, so each
  // call makes the stored form one version older than the event.
  const logInAfterMove = async () => {
    const { sequence, start, end } = event;
    Object.assign(event, { sequence: sequence + 1, start: start + HOUR, end: end + HOUR });
    await logIn(page);
  };
  // Kept from before the first move, as the event itself is changed in place. Two moves later the
  // saved start must lie two hours after it.
  const { start } = event;
  await logInAfterMove();
  const getTime = () => view.locator(".qa-DatesField input").first().inputValue();
  // Nothing was typed yet, so the page simply takes the new time.
  expect(await getTime()).toBe("15:00");

  await view.locator(TITLE).fill("Lights");
  await logInAfterMove();
  expect(await view.locator(TITLE).inputValue()).toBe("Lights");
  await view.locator(SAVE).click();
  // With typed text the form comes back from before the move. The server refuses its old sequence,
  // and only then does the time go on to 16:00, while the title stays as typed.
  await view.getByText("Another user has already changed the event.").waitFor();
  expect(await getTime()).toBe("16:00");
  await view.locator(SAVE).click();
  await expect.poll(() => page.path).toBe("/week");
  expect(event).toMatchObject({ name: "Lights", start: start + 2 * HOUR });
});

it("takes its own change, whose answer was lost, for saved", async () => {
  const page = await openLighting();
  const { view, site } = page;
  // The server carries out the update, but its answer is cut off. The page can't tell this from a
  // save that never arrived.
  site.server.disturb("update-event", { isCut: true });
  await view.locator(TITLE).fill("Lights");
  await view.locator(SAVE).click();
  await expect.poll(() => page.path, { timeout: 10_000 }).toBe("/week");
  // The repeated request meets a sequence that the first one has already raised. The page has to
  // recognize its own values there, and not blame another user.
  expect(page.asked("update-event")).toHaveLength(2);
  expect(await view.getByText("Another user has already changed the event.").count()).toBe(0);
});

it("takes it for saved, too, when the event is a whole day in another calendar by now", async () => {
  const page = await openLighting();
  const { view, site } = page;
  site.server.disturb("update-event", { isCut: true });
  // All of these alter how the event looks when it is read again: whole days, a video link,
  // another calendar. Comparing it with what was sent has to allow for that.
  await view.locator(".qa-DatesField-AllDay input").click();
  await view.getByText("Add video meeting").click();
  await view.locator(".qa-LayerField button").click();
  await view.locator(".qa-LayerField-Item").getByText("Family").click();
  await view.locator(SAVE).click();
  await expect.poll(() => page.path, { timeout: 10_000 }).toBe("/week");
  expect(page.asked("update-event")).toHaveLength(2);
  expect(find(page, LIGHTING)).toMatchObject({ isAllDay: true, layerIds: [FAMILY] });
});

// The user is neither organizer nor guest, and the event lies in no calendar, so the page offers a
// button to add it instead of saving.
it("says so when others were quicker and the event isn't in the user's calendar yet", async () => {
  const page = await openCalendar("/event/1008", {
    prepare: (loaded) =>
      void Object.assign(find(loaded, LIGHTING), {
        layerIds: [],
        organizer: "theo.lang@staff.example.com",
        attendees: {},
      }),
  });
  const { view } = page;
  const add = view.locator(".qa-EventForm-AttachButton");
  await add.waitFor({ timeout: 10_000 });
  // Raised after the page has read the event, so the first click sends an old sequence. The second
  // goes through because the refusal has brought the new one.
  find(page, LIGHTING).sequence += 1;
  await add.click();
  await view.getByText("Another user has already changed the event.").waitFor();
  await add.click();
  await expect.poll(() => page.path).toBe("/week");
  expect(find(page, LIGHTING).layerIds).toEqual([OWN]);
});

it("goes on when others have changed the very occurrence of a series", async () => {
  const page = await openCalendar("/event/1001?event_date=2026-06-11T09:30:00&applyToFuture=0");
  const { view, site } = page;
  await view.locator(TITLE).fill("Sit-down");
  const series = find(page, "Stand-up");
  const { calendar } = site.server;
  // The other user's save splits the day off the series as an event with its own id. The open form
  // still names the series and the date, and has to find its way to that new event.
  const theirs = copyOccurrence(series, calendar.makeId(), fromText("2026-06-11T09:30:00"));
  calendar.part(series, Object.assign(theirs, { description: "Bring chairs" }));
  series.sequence += 1;

  await view.locator(SAVE).click();
  const description = view.locator(".qa-DescriptionField textarea");
  // The untouched description takes over the others' text; the typed title stays.
  await expect.poll(() => description.inputValue()).toBe("Bring chairs");
  expect(await view.locator(TITLE).inputValue()).toBe("Sit-down");
  await view.locator(SAVE).click();
  await expect.poll(() => page.path).toBe("/week");
  // The id shows that the split-off day itself was saved, and no second copy made beside it. The
  // series keeps its name.
  expect(find(page, "Sit-down")).toMatchObject({ id: theirs.id, description: "Bring chairs" });
  expect(find(page, "Stand-up").id).toBe(series.id);
});

it.each([
  ["tells whoever has left the form that others were quicker", "event-modified", 1],
  ["is silent when only the answer was lost meanwhile", undefined, 0],
])("%s", async (_, name, count) => {
  const page = await openLighting();
  const { view, site } = page;
  // Holds the answer back until the returned function is called. A name makes it a refusal;
  // without one the update is carried out and only the answer gets lost.
  const answer = site.server.hold("update-event", name ? { error: { name } } : { isCut: true });
  await view.locator(TITLE).fill("Lights");
  await view.locator(SAVE).click();
  await expect.poll(() => page.asked("update-event")).toHaveLength(1);
  // The page's clock runs on while the answer is held, so the user leaves a save that has been
  // hanging for ten seconds.
  await view.clock.runFor(10_000);
  await view.locator(CLOSE).click();
  await expect.poll(() => page.path).toBe("/week");

  // Set up before the answer is let go, or the request that follows it could slip by. The end of
  // the pattern keeps out longer names that merely begin the same way.
  const isReread = view.waitForResponse(/=get-event$/);
  answer();
  await (await isReread).finished();
  await view.clock.runFor(100);
  const told = view.getByText("Another user has already changed the event.");
  // It goes by itself after a while.
  const isTold = told.waitFor({ timeout: 3_000 }).then(
    () => 1,
    () => 0,
  );
  // The message is waited for, not counted at one moment: 1 if it shows within three seconds, 0 if
  // the time runs out.
  expect(await isTold).toBe(count);
});

it("leaves another occurrence's form alone when the one that was left before is refused at last", async () => {
  // Two days of one series share the event's id and differ only by date, so a late answer can be
  // mistaken for one to the other day's form.
  const toPath = (day: number) => `/event/1001?event_date=2026-06-${day}T09:30:00&applyToFuture=0`;
  const page = await openCalendar(toPath(11));
  const { view, site } = page;
  const refuse = site.server.hold("update-event", { error: { name: "event-modified" } });
  await view.locator(TITLE).fill("Sit-down");
  await view.locator(SAVE).click();
  await expect.poll(() => page.asked("update-event")).toHaveLength(1);
  await view.clock.runFor(10_000);
  await view.locator(CLOSE).click();
  await expect.poll(() => page.path).toBe("/week");

  // pushState alone tells the page nothing. Going back and forward again fires popstate, upon
  // which the router opens the new address without a reload, and the held request stays alive.
  await view.evaluate((path) => history.pushState(null, "", path), toPath(12));
  await view.goBack();
  await view.goForward();
  await view.locator(TITLE).fill("Walk");
  refuse();
  await view.getByText("Another user has already changed the event.").waitFor();
  // The late refusal belongs to June 11. The form of June 12 must keep both its day and its title.
  const day = view.locator(".qa-DatesField input").nth(1);
  expect(await day.inputValue()).toBe("06/12/2026");
  expect(await view.locator(TITLE).inputValue()).toBe("Walk");
});

it("keeps what was typed through a lost login, and saves it then", async () => {
  const page = await openLighting();
  const { view, site } = page;
  site.server.disturb("update-event", { status: 302 });
  await view.locator(TITLE).fill("Lights");
  await view.locator(SAVE).click();
  await expect.poll(() => site.requests.some((path) => path.startsWith("/login?"))).toBe(true);
  // While the page is on its way through the login there may be no field to read. The error then
  // counts as an empty text, and the poll goes on instead of failing.
  await expect
    .poll(() =>
      view
        .locator(TITLE)
        .inputValue()
        .catch(() => ""),
    )
    .toBe("Lights");
  await view.locator(SAVE).click();
  await expect.poll(() => page.path).toBe("/week");
  // The restored form must bring its guests along; saving with an empty list would have uninvited
  // them.
  expect(Object.keys(find(page, "Lights").attendees)).toHaveLength(2);
});

it("asks before typed text is lost, whichever way the user leaves, but for the button", async () => {
  const page = await openLighting();
  const { view } = page;
  const question = view.locator(QUESTION);
  const close = async () => {
    await view.locator(CLOSE).click();
    await expect.poll(() => page.path).toBe("/week");
  };
  // Leaving the untouched form raises no question. It also puts "/week" after the form in the
  // history, which the calls of forward below need.
  await close();
  await view.goBack();
  await view.locator(TITLE).fill("Lights");

  // Leaves by the browser's own history, which has already moved when the page asks. After "No"
  // both the address and the text must be back.
  await view.evaluate(() => history.forward());
  await question.getByText("No", { exact: true }).click();
  await expect.poll(() => question.isVisible()).toBe(false);
  expect(page.path).toBe("/event/1008");
  expect(await view.locator(TITLE).inputValue()).toBe("Lights");

  await view.evaluate(() => history.forward());
  await question.getByText("Yes", { exact: true }).click();
  await expect.poll(() => page.path).toBe("/week");

  await view.goBack();
  await view.locator(TITLE).fill("Lights");
  // The close button counts as a decision to drop the text, so it leads to the week with no
  // question.
  await close();
  expect(await question.isVisible()).toBe(false);
  expect(page.asked("update-event")).toEqual([]);
});

it("asks, too, before whoever has typed something won't come", async () => {
  const page = await openLighting({
    organizer: "theo.lang@staff.example.com",
    attendees: { [nora.email]: "undecided" },
    participantsCanEdit: true,
  });
  const { view } = page;
  // Refuses the invitation for this event and answers the question about the typed text with the
  // given word.
  const refuse = async (answer: string) => {
    await view.locator(".qa-EventDecision-ButtonNo").click();
    await view.locator(".qa-EventDecision-RejectThisEvent").click();
    await view.locator(QUESTION).getByText(answer, { exact: true }).click();
    await expect.poll(() => view.locator(QUESTION).isVisible()).toBe(false);
  };
  await view.locator(TITLE).fill("Lights");
  await refuse("No");
  expect(await view.locator(TITLE).inputValue()).toBe("Lights");
  // "No" has to stop the refusal before it is sent, not merely keep the form open.
  expect(page.asked("handle-reply")).toEqual([]);
  // Nothing is being saved yet while a typed guest is looked for.
  page.site.server.hold("find-users-and-resources");
  await view.locator(".qa-MembersField input").first().fill("theo.lang");
  // The search for the typed guest is held, so this save hangs before any update goes out. The
  // text is still unsaved, and refusing must ask once more.
  await view.locator(SAVE).click();
  await refuse("Yes");
  await expect.poll(() => page.path).toBe("/week");
  expect(page.asked("handle-reply")).toMatchObject([{ decision: "no" }]);
});

it("asks twice for a changed occurrence that its series names, and edits that one", async () => {
  const page = await openCalendar("/event/1001?event_date=2026-06-10T09:30:00");
  const { view, site } = page;
  await view.locator(TITLE).fill("Sit-down");
  // Only a day that was split off its series has an instanceStart, which tells it from the series
  // in the list.
  const changed = site.server.calendar.events.find(({ instanceStart }) => instanceStart !== null);
  expect(page.path).toBe(`/event/${changed?.id}`);
  // The first question names the series and the date. The answer points to the changed day, which
  // is then asked for by its own id, and the address follows.
  expect(page.asked("get-event")).toHaveLength(2);
  await view.locator(SAVE).click();
  await expect.poll(() => page.path).toBe("/week");
  expect(changed?.name).toBe("Sit-down");
  // The series must still repeat: the save went to the one day.
  expect(find(page, "Stand-up").repetition).not.toBeNull();
});

it("asks only once for the refusal that a letter's link has begun", async () => {
  const { view } = await openCalendar("/event/1002?event_date=2026-06-15T11:00:00&action=decline");
  await view.locator(".qa-EventDecision-Cancel").click();
  // The address that began the refusal has done its work once. After a reload the buttons come
  // back, but no popup may open by itself.
  await view.reload();
  await view.locator(".qa-EventDecision-ButtonDecision").waitFor();
  expect(await view.locator(".qa-EventDecision-Popup").count()).toBe(0);
});

it("shows no form when the event doesn't come, whatever was open before", async () => {
  const page = await openLighting();
  const { view, site } = page;
  await view.locator(CLOSE).click();
  await expect.poll(() => page.path).toBe("/week");
  site.server.disturb("get-event", { error: { name: "unknown" } });
  // Reaches the second event without a reload, so whatever the store still holds of the first one
  // could show up in its place.
  await view.evaluate(() => history.pushState(null, "", "/event/1009"));
  await view.goBack();
  await view.goForward();
  await view.getByText("Something went wrong").waitFor();
  expect(await view.locator(TITLE).count()).toBe(0);
  // One request for the event opened first and one for the event that fails; no further attempt
  // follows.
  expect(page.asked("get-event")).toHaveLength(2);
});

// The last two columns are gathered into "sent", the mailToAll of the first and of the second
// save.
it.each([
  ["All", true, true],
  ["New and deleted", false, undefined],
])("asks once whom to write to when only the guests are others: %s", async (answer, ...sent) => {
  const page = await openLighting();
  const { view, site } = page;
  await view.locator(".qa-MembersField input").first().fill("theo.lang");
  await view.keyboard.press("Enter");
  await view.locator(".qa-MembersField").getByText("Theo Lang").waitFor();
  // Lets the first save fail, so that the same form can be saved again and show what becomes of
  // the answer given.
  site.server.disturb("update-event", { error: { name: "unknown" } });
  await view.locator(SAVE).click();
  await view.locator(".qa-EventMailToAllDialog").getByText(answer, { exact: true }).click();
  await view.getByText("Something went wrong").waitFor();

  // This is news for those who stay, too.
  await view.locator(".qa-DatesField-AllDay input").click();
  await view.locator(SAVE).click();
  await expect.poll(() => page.path).toBe("/week");
  // "New and deleted" sends false at first. Once the event has turned into a whole day the old
  // answer no longer fits, and the second request leaves the field out.
  expect(page.asked("update-event").map(({ mailToAll }) => mailToAll)).toEqual(sent);
  expect(Object.keys(find(page, LIGHTING).attendees)).toHaveLength(3);
});

/**
 * Puts another event into the rooms of the series on June 18, from 9:30 to 10:30. June 17 is thus
 * the last day on which the series can have them.
 */
function takeRoomLater(page: LoadedCalendar): void {
  const start = fromText("2026-06-18T09:30:00");
  const { rooms } = find(page, "Stand-up");
  page.site.server.calendar.add(
    makeEvent({ id: 1, name: "Taken", start, end: start + HOUR, rooms }),
  );
}

it("takes to one event neither the new calendar of its series nor who is free for all of it", async () => {
  const page = await openCalendar("/event/1001?event_date=2026-06-11T09:30:00&applyToFuture=0", {
    prepare: takeRoomLater,
  });
  const { view } = page;
  const limit = view.locator(".qa-Picker-Info", { hasText: "Available until June 17" });
  // Asked for the whole series, the rooms carry a limit; the single day of June 11 has none.
  await view.getByText("Edit whole series").click();
  await limit.waitFor();
  await view.locator(".qa-LayerField button").click();
  await view.locator(".qa-LayerField-Item").getByText("Family").click();
  // Both the limit and the calendar chosen for the series must be dropped here.
  await view.getByText("Edit only one event").click();
  await limit.waitFor({ state: "hidden" });
  await view.locator(TITLE).fill("Sit-down");
  await view.locator(SAVE).click();
  await expect.poll(() => page.path).toBe("/week");
  // Had the choice been kept, one day's save would have carried the Family calendar along.
  expect(page.asked("update-event")).toMatchObject([{ applyToFuture: false, layerId: OWN }]);
});

it("ends a series before its room is taken, when the user wants the room", async () => {
  const page = await openCalendar("/event/1001?event_date=2026-06-11T09:30:00&applyToFuture=1", {
    prepare: takeRoomLater,
  });
  const { view } = page;
  const question = view.locator(".qa-EventRepetitionLimitDialog");
  await view.locator(TITLE).fill("Sit-down");
  await view.locator(SAVE).click();
  const agree = question.getByRole("button", { name: "Reserve until June 17" });
  await agree.waitFor();
  // The button opens up only after the user has confirmed that the series will end.
  expect(await agree.isDisabled()).toBe(true);
  await question.getByText("I understand").click();
  await agree.click();
  await expect.poll(() => page.path).toBe("/week");
  // The second request holds the limit, the day before the room is taken.
  expect(page.asked("update-event")[1].repetition.dueDate).toBe("2026-06-17");
});

it("saves an event for which only the server is to find a room", async () => {
  const page = await openCalendar("/event/1009", {
    environment: { isCorp: true },
    dynamicConfig: { features: { autofit: true } },
  });
  const { view } = page;
  // Nothing else in the form changes, so this switch alone has to make it worth saving.
  await view.getByText("Book automatically").click();
  await view.locator(SAVE).click();
  await expect.poll(() => page.path).toBe("/week");
  await expect.poll(() => page.asked("update-event-resources-booking")).toHaveLength(1);
});

it.each<[string, boolean | string[]]>([
  ["until it has told of it", true],
  ["when it shows that only to others", ["jana.vogel"]],
])("leaves the server's search for rooms alone %s", async (_, autofit) => {
  const page = await openCalendar("/event/1009", {
    environment: { isCorp: true },
    dynamicConfig: { features: { autofit } },
    // The server is already searching for a room, and its answer about that is held. The page must
    // not take its own ignorance for a wish to end the search.
    prepare: ({ site: { server } }) => {
      server.calendar.bookings.set(1009, [1]);
      server.hold("get-event-resources-booking");
    },
  });
  const { view } = page;
  await view.locator(TITLE).fill("Ferry");
  await view.locator(SAVE).click();
  await expect.poll(() => page.path).toBe("/week");
  // The week asks for its to-dos last.
  await expect.poll(() => page.asked("get-uncompleted-todo-items")).not.toEqual([]);
  // A request that isn't sent can only be checked once the page has come to rest, hence the wait
  // for the week's last one.
  expect(page.asked("update-event-resources-booking")).toEqual([]);
});

it("knows through a lost login and others' changes whether the server's search for rooms is to end", async () => {
  const page = await openCalendar("/event/1009", {
    environment: { isCorp: true },
    dynamicConfig: { features: { autofit: true } },
    prepare: ({ site }) => void site.server.calendar.bookings.set(1009, [1]),
  });
  const { view, site } = page;
  const cancel = view.getByText("Cancel automatically book");
  await cancel.waitFor();
  await logIn(page);
  // Coming back from the login without a change leaves nothing to save: the running search must
  // not look like one.
  expect(await view.locator(SAVE).isDisabled()).toBe(true);
  await cancel.click();
  // Now the cancelling is the only change, and it has to outlast the login and then a refused
  // save.
  await logIn(page);
  find(page, "Call the ferry company").sequence += 1;
  await view.locator(SAVE).click();
  await view.getByText("Another user has already changed the event.").waitFor();
  await view.locator(SAVE).click();
  // An empty list means that the server was told to stop searching; the booking set at the start
  // is gone.
  await expect.poll(() => site.server.calendar.bookings.get(1009)).toEqual([]);
});

it("counts a series as saved that was edited from its changed first day, though the answer was lost", async () => {
  const page = await openCalendar("/event/77", {
    prepare: (loaded) => {
      const series = find(loaded, "Stand-up");
      // The first day is split off with the id 77 and the same start as the series. Going by start
      // alone, one could be taken for the other.
      loaded.site.server.calendar.part(series, copyOccurrence(series, 77, series.start));
    },
  });
  const { view, site } = page;
  await view.getByText("Edit whole series").click();
  await view.getByText("Edit only one event").waitFor();
  await view.locator(TITLE).fill("Sit-down");
  // The series is saved but the answer lost. To see its own change, the page has to read the
  // series again, and not event 77 from which the editing began.
  site.server.disturb("update-event", { isCut: true });
  await view.locator(SAVE).click();
  await expect.poll(() => page.path).toBe("/week");
});
