/*
 * Runs the rooms field against the sample server that comes with drawForm, and compares what the
 * form holds with what the server was asked and keeps. openRooms draws the field inside a wrapper
 * that a test can empty, which stands for closing the form. Where something must come, the tests
 * poll; where nothing may come, they wait a fixed time with rest and then look.
 */
import { type ReactNode, useState } from "react";
import { expect, test } from "vitest";
import { userEvent } from "vitest/browser";
import { findRoom } from "../../../../host/calendar/sample/offices.ts";
import { HOUR } from "../../../core/dates/dates.ts";
import type { EventFormValues } from "../../../core/eventForm/EventFormValues.ts";
import { change } from "../../../core/forms/actions.ts";
import { drawForm } from "../../suggest/drawForm.fixture.tsx";
import type { ResourcesFieldProps } from "../fieldProps.ts";
import { ResourcesField } from "./ResourcesField.tsx";

const BERLIN = 1;
const LISBON = 3;

/**
 * The slot of a row whose room is chosen. A name that the samples lack gives null, which is an
 * empty row and no error.
 */
const takeRoom = (name: string, officeId = BERLIN) => ({
  officeId,
  resource: findRoom(`${name}@rooms.example.com`) ?? null,
});
/**
 * Without an end, so getHeld needn't know the time of the event.
 */
const ALWAYS = { start: 0, end: Number.POSITIVE_INFINITY };
const EMPTY = { officeId: BERLIN, resource: null };

async function openRooms(
  values: Partial<EventFormValues> = {},
  props: Partial<ResourcesFieldProps> = { canEdit: true },
) {
  let close = () => {};
  function Closable({ children }: { children: ReactNode }) {
    const [isOpen, setOpen] = useState(true);
    // Set anew at each drawing of Closable, and of use only after the first.
    close = () => setOpen(false);
    // Without its children the wrapper unmounts the field, and that runs the cleanup in
    // useReservation which gives the rooms back.
    return isOpen && children;
  }
  const drawn = await drawForm(
    (field) => (
      <Closable>
        <ResourcesField {...field} {...props} />
      </Closable>
    ),
    values,
  );
  const { container, form, store, server, getValues, getSent } = drawn;
  // What isn't on the page is replaced by a loose element: a click on it does nothing, and its
  // text is "". So getError gives "" when no error is shown.
  const find = (selector: string, place = 0) =>
    container.querySelectorAll<HTMLElement>(selector)[place] ?? document.createElement("i");
  return {
    ...drawn,
    find,
    /** Without the pointer: a card of the room that it rests on would lie above the rest. */
    press: async (selector: string) => {
      find(selector).click();
      await rest();
    },
    close: () => close(),
    move: (start: number) => {
      // Both changes come in one go, before the field is drawn again, so a move counts as one
      // further reservation and not as two.
      store.dispatch(change(form, "start", start));
      store.dispatch(change(form, "end", start + HOUR));
    },
    getRooms: () => getValues()?.resources.map(({ resource }) => resource?.name ?? null),
    getOffers: () =>
      [...document.querySelectorAll(".qa-Suggest-Item")].map((row) => row.textContent),
    getError: () => find(".qa-Picker-Error").textContent,
    /** What other pages find taken. */
    getHeld: () =>
      server.calendar.reservations.find("robin@rooms.example.com", ALWAYS, "another page"),
    /** The number and the rooms of each. */
    getReservations: () =>
      getSent("do-reserve-resources").map((params) => {
        const { reservationId, emails } = Object(params);
        return [reservationId, emails.length];
      }),
  };
}

/** For what must not come. */
const rest = () => new Promise((resolve) => setTimeout(resolve, 150));

test("a room is held from its choice to the end of the form, under one number", async () => {
  const { find, press, getRooms, getReservations, getSent, getOffers, move, close } =
    await openRooms();
  await press(".qa-ResourcesField-Add");
  find("input").focus();
  // The list must be there before the typing starts, so that the next check sees it shrink to one.
  await expect.poll(getOffers).not.toHaveLength(0);
  await userEvent.keyboard("rob");
  await expect.poll(getOffers).toHaveLength(1);
  await userEvent.keyboard("{Enter}");
  expect(getRooms()).toEqual(["Robin"]);
  await expect.poll(getReservations).toHaveLength(1);
  // The number is drawn by lot, so the test takes it from the first request and expects it in the
  // later ones.
  const [[number]] = getReservations() as [[number, number]];

  move(Date.UTC(2026, 5, 11, 8));
  await expect.poll(getReservations).toEqual([
    [number, 1],
    [number, 1],
  ]);
  // The first one empties the row.
  await press(".qa-ResourcesField-Delete");
  expect(getRooms()).toEqual([null]);
  // A request with no rooms frees Robin while the form is still open.
  await expect.poll(() => getReservations().at(-1)).toEqual([number, 0]);
  move(Date.UTC(2026, 5, 12, 8));
  await press(".qa-ResourcesField-Delete");
  expect(getRooms()).toEqual([]);
  await rest();
  // The three are the choice, the move and the release. With no room before or after, neither the
  // second move nor the removal of the empty row is worth a request.
  expect(getReservations()).toHaveLength(3);

  // The number was given out, so it is cancelled even though no room is left under it.
  close();
  await expect
    .poll(() => getSent("do-cancel-resources-reservation"))
    .toEqual([{ reservationId: number }]);
});

test.each([
  ["an event has its room already", 5, 0],
  ["a new event that opens with a room takes it", null, 1],
])("%s, and gives back no more than it took", async (_, id, count) => {
  // With id 5 the room counts as held from the start: nothing is reserved, no number is made, and
  // there is nothing to cancel. With null the same room is new and is reserved once.
  const { getHeld, getSent, close } = await openRooms({ id, resources: [takeRoom("robin")] });
  await rest();
  expect(getHeld()).toHaveLength(count);
  // Leaving the page cancels and sets the number back to 0, so the close that follows sends no
  // second cancellation.
  window.dispatchEvent(new Event("pagehide"));
  close();
  await rest();
  expect(getHeld()).toEqual([]);
  expect(getSent("do-cancel-resources-reservation")).toHaveLength(count);
});

test("whoever may only invite adds rooms, and changes none that was there", async () => {
  const { container, find, press, getRooms, getOffers } = await openRooms(
    { id: 5, resources: [EMPTY, takeRoom("robin")] },
    { canEdit: false },
  );
  // Only the empty row has a button to delete it. Once it is gone Robin moves up from the second
  // place to the first, and must still be fixed.
  await press(".qa-ResourcesField-Delete");
  expect(getRooms()).toEqual(["Robin"]);
  expect(container.querySelector(".qa-ResourcesField-Delete, input")).toBe(null);
  await press(".qa-ResourcesField-Add");
  find("input").focus();
  // A desk, which the button offers next, would throw out everybody.
  await expect.poll(() => find(".qa-Picker-Error").textContent).toContain("no free");
  expect(getOffers()).toEqual([]);
  expect(getRooms()).toEqual(["Robin", null]);
});

test("Enter takes a room by its whole name, or says why there is none", async () => {
  const { find, getRooms, getOffers, getError } = await openRooms({
    resources: [takeRoom("robin"), EMPTY, { officeId: LISBON, resource: null }],
  });
  // The input of the empty row in Berlin, below Robin's.
  const input = find("input", 1);
  input.focus();
  await expect.poll(getOffers).not.toHaveLength(0);
  await userEvent.keyboard("robin");
  // Robin is taken by the first row, so the list leaves it out, and Enter has to say why.
  await expect.poll(getOffers).toEqual([]);
  await userEvent.keyboard("{Enter}");
  await expect.poll(getError).toContain("already been added");
  await userEvent.clear(input);
  await userEvent.keyboard("nest{Enter}");
  await expect.poll(getError).toContain("No such");
  await userEvent.clear(input);
  await userEvent.keyboard("WREN");
  await expect.poll(getOffers).toHaveLength(1);
  // Tab takes the room as Enter does, and capitals make no difference.
  await userEvent.keyboard("{Tab}");
  expect(getRooms()).toEqual(["Robin", "Wren", null]);
  await rest();
  expect(getError()).toBe("");

  input.focus();
  await userEvent.keyboard("heron{Enter}");
  await rest();
  // A row that has its room takes no other: Wren stays, nothing is offered, and the typed text is
  // gone.
  expect([getRooms()?.[1], getOffers(), input]).toEqual([
    "Wren",
    [],
    expect.objectContaining({ value: "" }),
  ]);
});

test("a room's whole name is enough, also for those who are quicker than the list", async () => {
  const { find, server, getRooms } = await openRooms({ resources: [EMPTY] });
  let release = () => {};
  const heldBy = new Promise<void>((resolve) => {
    release = resolve;
  });
  // The answers wait for release, which comes only after Tab. The typed name must therefore
  // outlast the leaving of the input and be settled when the list arrives.
  server.disturb("find-available-resources", { heldBy });
  server.disturb("find-available-resources", { heldBy });
  find("input").focus();
  await userEvent.keyboard("wren{Tab}");
  release();
  await expect.poll(getRooms).toEqual(["Wren"]);
});
