/*
 * Drives the touch form in a real page to check how rooms are chosen, changed, searched for and
 * restricted. The site behind it is a fixture that can be taken down or made to hold back an
 * answer. Within a test each step goes on from the form that the last one left, so their order
 * matters.
 */
import { expect, it } from "vitest";
import { inApplication } from "../../../../host/calendar/fillCalendar.ts";
import { openTouch } from "../../openTouch.fixture.ts";

const atWork = {
  ...inApplication,
  environment: { ...inApplication.environment, isCorp: true },
};

it("keeps the room and office that were chosen last, whatever comes late or is looked at", async () => {
  const page = await openTouch("/event", atWork);
  const { view, site } = page;
  const rooms = view.locator(".qa-TouchEventForm .qa-TouchResource");
  const picker = view.locator(".qa-TouchResourcesPicker");
  const input = picker.locator("input");
  const add = view.locator(".qa-TouchEventResourcesField_add");
  // Waits for the name first, because Enter chooses from the rooms already listed. "Wren" is typed
  // as "REN", which covers both the ignored case and the match in the middle of a name.
  const choose = async (name: string) => {
    await picker.getByText(name).waitFor();
    await input.fill(name.toUpperCase().slice(1));
    await input.press("Enter");
    await picker.waitFor({ state: "hidden" });
  };
  const organizer = view.locator(".qa-TouchEventForm .qa-TouchMember button").first();
  // The first button of the row opens the room's card, and the action to change it stands there.
  const change = async () => {
    await rooms.locator("button").first().tap();
    await view.getByText("Choose another room").tap();
  };

  // It is saved with the event, and so it stays in sight.
  await view.locator(".qa-TouchEventLocationField").tap();
  await view.locator(".qa-TouchLocationPicker input").fill("Pier 4");
  await page.call("calendar.goBack");

  // Left without a choice, there is no room.
  site.isDown = true;
  await add.tap();
  await picker.waitFor();
  await page.call("calendar.setOnlineStatus", false);
  // It is asked for three times before it is given up.
  const isSearch = (path: string) => path.includes("find-available-resources");
  await expect.poll(() => site.requests.filter(isSearch).length).toBe(3);
  await view.waitForTimeout(100);
  site.isDown = false;
  // Nothing is typed from here until the room appears: being online again is enough to repeat the
  // search.
  await page.call("calendar.setOnlineStatus", true);
  await picker.getByText("Wren").waitFor();
  // Leaving the picker removes the slot that never got a room. The button has this text only while
  // there are no slots, so it proves the removal.
  await page.call("calendar.goBack");
  await view.getByText("Add meeting room").waitFor();

  // Holds back the details of Wren until Heron has taken its row, so that they come too late.
  const release = site.server.hold("get-user-or-resource-info");
  await add.tap();
  await choose("Wren");
  await change();
  await choose("Heron");
  release();
  await rooms.getByText("Berlin, Spree Yard").waitFor();
  await view.locator(".qa-TouchEventForm").getByText("Pier 4").waitFor();
  // Rooms are booked in the name of the organizer: who he is can be read, but not changed.
  await organizer.tap();
  await view.locator(".qa-TouchMemberCard").waitFor();
  await page.call("calendar.goBack");
  // Exactly one row, still Heron: the late answer has neither renamed it nor brought Wren back.
  expect(await rooms.allInnerTexts()).toEqual([expect.stringMatching(/^Heron/)]);

  // Another office is looked at and left without a choice. The next opening has to show the office
  // of the room that was kept.
  await change();
  await picker.getByText("Spree Yard, Berlin").tap();
  await view.getByText("Rua da Luz").tap();
  await picker.getByText("Azulejo").waitFor();
  await page.call("calendar.goBack");
  await picker.waitFor({ state: "hidden" });
  await change();
  await picker.getByText("Spree Yard, Berlin").waitFor();
});

it("asks for no room that the server is looking for by itself", async () => {
  const page = await openTouch("/event/1008", {
    ...atWork,
    prepare: ({ site }) => void site.server.calendar.bookings.set(1008, [2, 3]),
  });
  const { view } = page;
  const searches = view.getByText("Looking for a meeting room in");
  // The reading view names both offices in one sentence; the form shown after "Edit" has a row for
  // each.
  await view.getByText("Looking for a meeting rooms in").waitFor();
  await view.getByLabel("Edit").tap();
  await searches.first().waitFor();
  // A slot added by hand does open the picker, unlike the two that are being searched for. Leaving
  // it removes that slot alone.
  await view.getByText("Add one more room").tap();
  await view.locator(".qa-TouchResourcesPicker").waitFor();
  await page.call("calendar.goBack");
  await view.locator(".qa-TouchResourcesPicker").waitFor({ state: "hidden" });
  expect(await searches.allInnerTexts()).toEqual([
    "Looking for a meeting room in Old Granary",
    "Looking for a meeting room in Rua da Luz",
  ]);
});

it("offers no desk to those who may only invite: it would take the place of everybody", async () => {
  const { view, site } = await openTouch("/event", atWork);
  const meeting = site.server.calendar.events.find(({ rooms }) =>
    rooms.includes("lantern@rooms.example.com"),
  );
  const picker = view.locator(".qa-TouchResourcesPicker");
  const lookForDesks = async () => {
    await view.locator(".qa-TouchEventResourcesField_add").tap();
    await picker.getByText("Spree Yard, Berlin").tap();
    await view.getByText("Spree Yard, desks", { exact: true }).tap();
  };
  // First a new event, where the user may edit: the desk must appear, or the empty list below
  // would prove nothing.
  await lookForDesks();
  await picker.getByText("Desk 1.01").waitFor();

  await view.goto(`https://calendar.test/event/${meeting?.id}`);
  await view.getByLabel("Edit").tap();
  await lookForDesks();
  // The same steps in a meeting where the user may just invite end with an empty list and this
  // message.
  await picker.getByText("There are no free meeting rooms at that time").waitFor();
});
