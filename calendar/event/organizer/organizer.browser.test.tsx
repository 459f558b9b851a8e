/*
 * Hands an event over in a drawn form with a sample server behind it. Each test starts with the
 * input clicked and then compares up to three things that can differ for a while: the organizer in
 * the form, the text in the field and the values submitted. Held answers make it possible to look
 * in between and to let an early answer come late.
 */
import { expect, test } from "vitest";
import { userEvent } from "vitest/browser";
import { findRoom } from "../../../host/calendar/sample/offices.ts";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import { submit } from "../../core/forms/Form.tsx";
import { drawForm } from "../suggest/drawForm.fixture.tsx";
import { EventOrganizerField } from "./EventOrganizerField.tsx";

async function openOrganizer(values: Partial<EventFormValues> = {}) {
  const drawn = await drawForm((field) => <EventOrganizerField {...field} />, values);
  const { container, server, getValues, onSubmit } = drawn;
  // The focus takes the old organizer out of the field, so typing can begin at once.
  await userEvent.click(container.querySelector("input") ?? container);
  return {
    ...drawn,
    getOrganizer: () => getValues()?.organizer?.name,
    /** The chip, and what else the field says. */
    getShown: () => container.querySelector(".qa-Picker")?.textContent,
    // Undefined until the form has been submitted, which is why it is polled.
    getSubmitted: () => onSubmit.mock.lastCall?.[0].organizer?.name,
    holdAnswer: () => server.hold("find-users-and-resources"),
  };
}

test("whoever only looks changes nothing", async () => {
  const { getShown, getSent, getOrganizer } = await openOrganizer();
  expect(getShown()).toBe("");
  await userEvent.keyboard("{Tab}");
  expect(getShown()).toContain("Nora Lind");
  // Leaving an empty field must not even ask the server.
  expect([getOrganizer(), getSent("find-users-and-resources")]).toEqual(["Nora Lind", []]);
});

// A login gets its full name from the server; an outside address goes by the part before the @.
test.each([
  ["theo.lang", "Theo Lang"],
  ["someone@else.example", "someone"],
])("%s takes the event over, and saving waits for him", async (text, name) => {
  const { form, holdAnswer, getSubmitted, getShown, onSubmit } = await openOrganizer();
  const release = holdAnswer();
  await userEvent.keyboard(`${text}{Tab}`);
  submit(form);
  // Until it is known who he is, it is still hers.
  expect(getShown()).toContain("Nora Lind");
  // Submitted while the lookup is held, the form waits instead of saving the old organizer.
  expect(onSubmit).not.toHaveBeenCalled();
  release();
  await expect.poll(getSubmitted).toBe(name);
  expect(getShown()).toContain(name);
});

test("half a name organizes nothing", async () => {
  const { getShown, getOrganizer } = await openOrganizer();
  // Two letters are enough to be looked up, but they lead to no address.
  await userEvent.keyboard("An{Tab}");
  await expect.poll(getShown).toContain("Enter a suitable email address");
  expect(getShown()).toContain("Nora Lind");
  expect(getOrganizer()).toBe("Nora Lind");
});

test("the last choice holds, whichever answer comes last", async () => {
  const { container, holdAnswer, getOrganizer, getSent } = await openOrganizer();
  // Holds the first lookup while the second one gets through, so the older answer arrives last.
  const release = holdAnswer();
  await userEvent.keyboard("theo.lang{Tab}");
  await userEvent.click(container.querySelector("input") ?? container);
  await userEvent.keyboard("mats.berg{Tab}");
  await expect.poll(getOrganizer).toBe("Mats Berg");
  release();
  // Gives the released answer time to arrive before the organizer is compared once more.
  await expect.poll(() => getSent("get-availabilities").length).toBeGreaterThan(2);
  expect(getOrganizer()).toBe("Mats Berg");
});

test("a room keeps its organizer, and the field says so", async () => {
  const resource = findRoom("robin@rooms.example.com") ?? null;
  // With this room in the event, the handover is refused and the old organizer stays in form and
  // field.
  const { getShown, getOrganizer, getSent } = await openOrganizer({
    resources: [{ officeId: 1, resource }],
  });
  await userEvent.keyboard("theo.lang{Enter}");
  // Asked once it is known who was typed.
  await expect.poll(() => getSent("get-availabilities")).not.toHaveLength(0);
  await userEvent.keyboard("{Tab}");
  await expect.poll(getShown).toContain("Nora Lind");
  expect(getOrganizer()).toBe("Nora Lind");
});
