/*
 * Drives the touch event form in a browser, through the pickers of attendees and organizer, and
 * looks at what is shown and what is sent as update-event. Several tests hold back server answers
 * and release them later, so that the user's actions fall between a request and its answer. Such
 * an answer has to be held before the step that asks for it. Most waiting is done by polling or by
 * waiting for an element.
 */
import { expect, it } from "vitest";
import { inApplication } from "../../../../host/calendar/fillCalendar.ts";
import type { LoadedCalendar } from "../../../../host/calendar/openCalendar.ts";
import { openTouch } from "../../openTouch.fixture.ts";

const LIGHTING = 1008;

type Model = "get-attendees" | "find-users-and-resources";

/** The next answers come when the test wants them. */
function holdAnswers({ site }: LoadedCalendar, model: Model, count = 1) {
  // A placeholder until the promise below hands over its resolve function. That happens at once,
  // as a promise runs its executor synchronously.
  let release = () => {};
  const heldBy = new Promise<void>((resolve) => {
    release = resolve;
  });
  // One disturbance is registered for each answer, all with the same promise, so a single release
  // lets all of them go.
  for (let number = 0; number < count; number++) {
    site.server.disturb(model, { heldBy });
  }
  return () => release();
}

it("loses nobody of a long list: neither who comes late nor whom the user adds meanwhile", async () => {
  const guests = Array.from({ length: 30 }, (_, place) => `guest${place}@example.com`);
  // Filled in by prepare, which is where the loaded calendar can be reached before the page asks
  // for attendees.
  let release = () => {};
  const page = await openTouch(`/event/${LIGHTING}`, {
    ...inApplication,
    prepare(loaded) {
      const event = loaded.site.server.calendar.events.find(({ id }) => id === LIGHTING);
      Object.assign(event ?? {}, {
        attendees: Object.fromEntries(guests.map((email) => [email, "yes"])),
      });
      // It is asked for by the page, and again when editing begins.
      release = holdAnswers(loaded, "get-attendees", 2);
    },
  });
  const { view } = page;
  const picker = view.locator(".qa-TouchMembersPicker").first();
  const people = picker.locator(".qa-TouchMember");
  await view.getByLabel("Edit").tap();
  await view.locator(".qa-TouchEventMembersField_attendees").tap();
  // Only ten of the thirty guests are there while the whole list is held back.
  await expect.poll(() => people.count()).toBe(10);

  const input = picker.locator("input");
  await input.tap();
  await input.fill("nobody");
  await input.press("Enter");
  // A text that is no address is refused and marks the input as invalid, instead of becoming a
  // member.
  expect(await input.getAttribute("aria-invalid")).toBe("true");
  await input.fill("new@else.example");
  await input.press("Enter");
  await expect.poll(() => people.count()).toBe(11);
  // Takes away guest0, who is also missed in the request at the end. Both edits, this one and the
  // added address, are made before the whole list arrives.
  await people.first().getByLabel("Delete").tap();
  release();
  // Thirty guests, less the removed one, plus the added one, make thirty again. A list that simply
  // replaced the edited one would also count thirty, so the addresses are compared at the end.
  await expect.poll(() => people.count()).toBe(30);

  await page.call("calendar.setOnlineStatus", false);
  // The first step back asks the question, the second only takes the question away, and the third
  // asks again, so that "Yes" can be tapped. All this happens offline, and the picker still has to
  // close.
  const question = view.getByText("Save changes?");
  await page.call("calendar.goBack");
  await question.waitFor();
  await page.call("calendar.goBack");
  await question.waitFor({ state: "hidden" });
  await page.call("calendar.goBack");
  await view.getByRole("button", { name: "Yes" }).tap();
  await picker.waitFor({ state: "hidden" });
  await page.call("calendar.setOnlineStatus", true);
  const save = view.getByLabel("Save").first();
  const answer = view.getByText("New and deleted", { exact: true });
  await save.tap();
  await answer.waitFor();
  // The way back is no answer, and leads back to the form.
  await page.call("calendar.goBack");
  await answer.waitFor({ state: "hidden" });
  // Leaves time for a request that the way back might have set off. The count of exactly one below
  // would then fail.
  await page.pause();
  await save.tap();
  await answer.tap();
  await expect.poll(() => page.asked("update-event")).toHaveLength(1);
  const [{ attendees }] = page.asked("update-event");
  // Order doesn't matter here: the request has to name guest1 to guest29 and the new address. The
  // next line makes sure that guest0 didn't come back with the late answer.
  expect(attendees).toEqual(expect.arrayContaining([...guests.slice(1), "new@else.example"]));
  expect(attendees).not.toContain(guests[0]);
});

it("invites whom the user has typed, also when he saves the list at once", async () => {
  const { view } = await openTouch("/event", inApplication);
  await view.locator(".qa-TouchEventMembersField_attendees").tap();
  const picker = view.locator(".qa-TouchMembersPicker").first();
  const input = picker.locator("input");
  await input.fill("Nobody");
  // Saves without pressing Enter first, so the picker itself has to take up the text that is still
  // in the input. As it names nobody, the picker stays open with an error.
  await picker.getByLabel("Save").tap();
  expect(await input.getAttribute("aria-invalid")).toBe("true");
  await input.fill("new@else.example");
  await picker.getByLabel("Save").tap();
  await picker.waitFor({ state: "hidden" });
  await view.locator(".qa-TouchEventForm .qa-TouchMember", { hasText: "new" }).waitFor();

  await view.locator(".qa-TouchEventMembersField_attendees").tap();
  // The same address with a capital letter. It is accepted, as the emptied input shows, but the
  // list still has one member.
  await input.fill("New@else.example");
  await input.press("Enter");
  await expect.poll(() => input.inputValue()).toBe("");
  expect(await picker.locator(".qa-TouchMember").count()).toBe(1);
});

it("sends nothing once the user turns back while somebody is still looked up", async () => {
  const page = await openTouch(`/event/${LIGHTING}`, inApplication);
  const { view } = page;
  await view.getByLabel("Edit").tap();
  await view.locator(".qa-TouchEventNameField").fill("Lights");
  await view.locator(".qa-TouchEventMembersField_attendees").tap();
  const picker = view.locator(".qa-TouchMembersPicker").first();
  // Held before the address is typed, so that the lookup is still open when the picker and then
  // the form are saved.
  const release = holdAnswers(page, "find-users-and-resources");
  await picker.locator("input").fill("new@else.example");
  await picker.getByLabel("Save").tap();
  await picker.waitFor({ state: "hidden" });
  await page.pause();
  const form = view.locator(".qa-TouchEventForm");
  // Save has to wait for the lookup, and Close comes while it waits. "Yes" confirms that the user
  // leaves the form, and only then is the answer let go.
  await form.getByLabel("Save").first().tap();
  await form.getByLabel("Close").first().tap();
  await view.getByText("Yes", { exact: true }).tap();
  release();
  await view.getByLabel("Edit").waitFor();
  // That nothing is sent can't be polled for: the check would pass at once. The pause gives a late
  // request time to show up.
  await view.waitForTimeout(300);
  expect(page.asked("update-event")).toEqual([]);
});

it("keeps the last choice of an organizer when more is found out about an earlier one", async () => {
  const page = await openTouch("/event", inApplication);
  const { view } = page;
  const picker = view.locator(".qa-TouchOrganizerPicker");
  const organizer = view.locator(".qa-TouchEventForm .qa-TouchMember").first();
  // Opens the picker from the organizer's row, enters an address and waits until the picker is
  // gone, so that the next choice starts from a closed one.
  const choose = async (email: string) => {
    await organizer.locator("button").first().tap();
    await picker.locator("input").fill(email);
    await picker.locator("input").press("Enter");
    await picker.waitFor({ state: "hidden" });
  };
  // Only one answer is held, that of the first lookup. Theo's details therefore arrive after Amira
  // has been chosen and shown.
  const release = holdAnswers(page, "find-users-and-resources");
  await choose("theo.lang@staff.example.com");
  await choose("amira.nasser@staff.example.com");
  await organizer.getByText("Amira Nasser").waitFor();
  // The picker is opened again before the release, to see that the late answer doesn't close it
  // either.
  await organizer.locator("button").first().tap();
  release();
  await view.waitForTimeout(300);
  expect(await picker.isVisible()).toBe(true);
  // A search that led to nobody doesn't wait for the next time.
  await picker.locator("input").fill("Theo");
  await page.call("calendar.goBack");
  await picker.waitFor({ state: "hidden" });
  expect(await picker.locator("input").inputValue()).toBe("");
  expect(await organizer.innerText()).toMatch("Amira Nasser");
});

it("folds a list only as long as there is a button to unfold it", async () => {
  const guests = Array.from({ length: 10 }, (_, place) => `guest${place}@example.com`);
  // The array turns into a comma-separated list inside the address of the page.
  const { view } = await openTouch(`/event?attendees=${guests}`);
  const people = view.locator(".qa-TouchEventForm .qa-TouchMember");
  await view.getByText("5 more participants").waitFor();
  await people.first().locator("button").first().tap();
  const input = view.locator(".qa-TouchOrganizerPicker input");
  await input.fill(guests[0] ?? "");
  await input.press("Enter");
  // Five of the guests are folded away at first. After one of them has become the organizer, ten
  // rows have to be visible without a tap on any button.
  await expect.poll(() => people.count()).toBe(10);
});
