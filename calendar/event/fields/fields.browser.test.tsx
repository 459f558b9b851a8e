/*
 * Draws three fields of the event form one at a time through drawForm and checks what the page
 * shows. A test either acts as the user, with clicks and keys, or dispatches change for a value
 * that the drawn field depends on. After a dispatch the checks poll, since the page follows the
 * store only with the next drawing.
 */
import { expect, test } from "vitest";
import { userEvent } from "vitest/browser";
import { nora, people } from "../../../host/calendar/sample/people.ts";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import { change } from "../../core/forms/actions.ts";
import { drawForm } from "../suggest/drawForm.fixture.tsx";
import { AccessField } from "./AccessField.tsx";
import { AvailabilityField } from "./AvailabilityField.tsx";
import { DescriptionField } from "./DescriptionField.tsx";

/**
 * The second person of the samples, with nora for a list that has none. The organizer test needs
 * two different people.
 */
const [, amira = nora] = people;

async function openAccess(values: Partial<EventFormValues>) {
  const drawn = await drawForm((field) => <AccessField {...field} />, values);
  // Told apart by their order on the page: the right to edit comes first, the right to invite
  // second.
  const [edit, invite] = drawn.container.querySelectorAll("input");
  // A box that isn't drawn is left out, so the list gets shorter and the comparison fails with a
  // readable difference.
  const boxes = [edit, invite].flatMap((box) => box ?? []);
  return {
    ...drawn,
    press: () => userEvent.click(boxes[0] ?? drawn.container),
    /** "on", "off", and a star where it can't be changed. */
    getBoxes: () =>
      boxes.map(({ checked, disabled }) => (checked ? "on" : "off") + (disabled ? "*" : "")),
  };
}

test.each([
  [false, "off"],
  [true, "on"],
])(
  "whoever may edit may invite; the right to invite was %s before, and is %s again",
  async (before, after) => {
    // The first press turns editing on, which shows inviting as on and locked. The second must
    // bring back what was there: with false before, the boxes go from "on", "on*" to "off", "off".
    const { press, getBoxes } = await openAccess({ participantsCanInvite: before });
    await press();
    expect(getBoxes()).toEqual(["on", "on*"]);
    await press();
    expect(getBoxes()).toEqual(["off", after]);
  },
);

test("an organizer who lets everybody edit does so only for what he organizes", async () => {
  const { store, form, getBoxes } = await openAccess({
    organizer: amira,
    organizerLetToEditAnyMeeting: true,
    originalParticipantsCanEdit: false,
    participantsCanEdit: true,
  });
  expect(getBoxes()).toEqual(["on*", "on*"]);
  // With another organizer the setting no longer counts, and editing shows "off" as in
  // originalParticipantsCanEdit, although the form opened with participantsCanEdit true.
  store.dispatch(change(form, "organizer", nora));
  await expect.poll(getBoxes).toEqual(["off", "on"]);
  store.dispatch(change(form, "organizer", amira));
  await expect.poll(getBoxes).toEqual(["on*", "on*"]);
});

test("a description opens when it is wanted, or when its text comes, and stays open", async () => {
  const { container } = await drawForm((field) => <DescriptionField {...field} />);
  const getEditor = () => container.querySelector("textarea");
  expect(getEditor()).toBe(null);
  await userEvent.click(container.querySelector(".link") ?? container);
  expect(document.activeElement).toBe(getEditor());
  await userEvent.keyboard("a{Backspace}");
  // A closed editor would give undefined here, so the empty string also proves that it stayed
  // open.
  expect(getEditor()?.value).toBe("");

  const late = await drawForm((field) => <DescriptionField {...field} />);
  // Nobody clicks this time: the text alone must open the editor.
  late.store.dispatch(change(late.form, "description", "Bring cake"));
  await expect.poll(() => late.container.querySelector("textarea")?.value).toBe("Bring cake");
});

test("a calendar that takes nobody's time shows its owner as free", async () => {
  const { container, store, form } = await drawForm((field) => <AvailabilityField {...field} />);
  const layers = [...store.getState().layers.byId.values()];
  const quiet = layers.find(({ affectAvailability }) => !affectAvailability);
  expect(container.textContent).toContain("Busy");
  store.dispatch(change(form, "layerId", quiet?.id));
  await expect.poll(() => container.textContent).toContain("Free");
  // The choice goes too, not just its text.
  expect(container.querySelector("button")).toBe(null);
});
