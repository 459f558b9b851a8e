/*
 * Sends requests to a played server through `answer`, as a page would, and checks how the calendar
 * behaves over several of them: series and their changed days, revisions, replies and rooms. `ask`
 * is the way in for every test, and `findEvent` and `getStarts` are built on it. The clock is
 * fixed and each test begins with a new server, so dates can be written out and no change reaches
 * the next test. Within a test the order matters, because later requests see what earlier ones
 * did.
 */
import { beforeEach, expect, it } from "vitest";
import type { ModelData, ModelName, ModelParams } from "../../calendar/server/models/models.ts";
import { PlayedServer } from "./answer.ts";

/** A Wednesday. */
const NOW = Date.UTC(2026, 5, 10, 8, 30);
/**
 * Monday to Sunday around `NOW`.
 */
const week = { from: "2026-06-08", to: "2026-06-14" };

let server: PlayedServer;
beforeEach(() => {
  server = new PlayedServer(() => NOW);
});

/**
 * A refused model still comes back in an ordinary reply, with `error` beside its name. It is
 * thrown here just as it is, a plain object, so tests can compare it with `toEqual`.
 */
async function ask<Name extends ModelName>(
  name: Name,
  params: ModelParams<Name>,
): Promise<ModelData<Name>> {
  const reply = await server.answer({
    method: "POST",
    path: `/api/models?_models=${name}`,
    headers: { "x-zelmar-nira-ckey": "sample-key" },
    body: { models: [{ name, params }] },
  });
  const { models = [] } = Object(reply?.body) as {
    models?: { data: ModelData<Name>; error?: object }[];
  };
  // Fails with a TypeError if the reply has no models, as when the server doesn't know the name
  // and answers undefined.
  const [{ data, error }] = models as [{ data: ModelData<Name>; error?: object }];
  if (error) {
    throw error;
  }
  return data;
}

/**
 * Takes the first match of the week, so for a series `start` and `end` are those of one
 * occurrence, while `id` can be used to address the series.
 */
async function findEvent(name: string) {
  const { events } = await ask("get-events", { ...week, limitAttendees: true });
  const event = events.find((each) => each.name === name);
  if (!event) {
    throw new Error(`No ${name} in the sample`);
  }
  return { ...event, id: Number(event.id), start: String(event.start), end: String(event.end) };
}

/**
 * Each entry begins with its time, so sorting the texts also puts them in order of time, whatever
 * order the server gave.
 */
const getStarts = async (externalId: string | null | undefined) => {
  const { events } = await ask("get-events", { ...week, externalId: externalId ?? "" });
  return events.map(({ start, name }) => `${start} ${name}`).sort();
};

it("cuts long lists of people short, and gives the rest when it is asked for", async () => {
  const { id, attendees, totalAttendees } = await findEvent("All-hands: everybody on one stage");
  expect(totalAttendees).toBeGreaterThan(30);
  // `findEvent` asks with `limitAttendees`, which leaves ten people in the event; `totalAttendees`
  // still counts them all, and the separate model has to return that many.
  expect(Object.keys(attendees ?? {})).toHaveLength(10);
  expect((await ask("get-attendees", { eventId: id })).attendees).toHaveLength(totalAttendees ?? 0);
});

it("lets a moved occurrence live on apart from its series", async () => {
  const { id, sequence = 0, externalId, start } = await findEvent("Amira and Nora");
  const moved = {
    id,
    sequence,
    start: "2026-06-10T16:00:00",
    end: "2026-06-10T16:30:00",
    instanceStartTs: start,
    applyToFuture: false,
  };
  await ask("update-event", moved);
  // Compares the whole list, so an occurrence left behind at the old time would fail here, too.
  expect(await getStarts(externalId)).toEqual(Array(2).fill("2026-06-10T16:00:00 Amira and Nora"));

  // Whoever asks for the series at that time gets what became of it.
  const changed = await ask("get-event", { eventId: id, instanceStartTs: start });
  expect(changed).toMatchObject({ isRecurrence: true, start: moved.start, instanceStartTs: start });
  // The way back: the id of the changed event leads to the series' own id and to the time that the
  // occurrence had before the move.
  const asOccurrence = { eventId: Number(changed.id), recurrenceAsOccurrence: true };
  expect(await ask("get-event", asOccurrence)).toMatchObject({ id, isRecurrence: false, start });
});

it("changes a series from one occurrence on", async () => {
  const { id, start, externalId, repetition } = await findEvent("Flowers for the foyer");
  const { externalIds } = await ask("update-event", {
    id,
    name: "Plants for the foyer",
    repetition: { type: "daily", each: 1 },
    instanceStartTs: start,
    start,
    end: "2026-06-11T09:00:00",
    applyToFuture: true,
  });
  // The series is split in two: the first id stays with the old part, the second belongs to the
  // new one.
  expect(externalIds).toHaveLength(2);
  expect(await getStarts(externalId)).toEqual([]);
  // Daily from the 11th to the end of the week: 11, 12, 13 and 14 June.
  expect(await getStarts(externalIds[1])).toHaveLength(4);
  const { events } = await ask("get-events", {
    from: "2026-06-01",
    to: "2026-06-07",
    externalId: externalIds,
  });
  // The week before still has the old name and rule, now with a due date of 10 June, the day
  // before the new part begins.
  expect(events).toMatchObject([
    { name: "Flowers for the foyer", repetition: { ...repetition, dueDate: "2026-06-10" } },
  ]);
});

it("shows a day again whose changed occurrence a change of the whole series takes in", async () => {
  const first = { start: "2026-06-09T18:00:00", end: "2026-06-09T19:00:00" };
  const repetition = { type: "daily" as const, each: 1 };
  const series = await ask("create-event", { name: "Choir", repetition, ...first });
  const id = Number(series.showEventId);
  const third = { start: "2026-06-11T18:00:00", end: "2026-06-11T19:00:00" };
  // Without `applyToFuture` only the third day changes, and it becomes an event of its own.
  await ask("update-event", { id, name: "Solo", instanceStartTs: third.start, ...third });
  // Starts at the first occurrence, so the change covers the whole series and the day named Solo
  // has to give way.
  await ask("update-event", { id, name: "Concert", repetition, applyToFuture: true, ...first });
  expect(await getStarts(series.externalIds[0])).toContain(`${third.start} Concert`);
});

it("takes an answer to all days of a series from a changed one, too", async () => {
  const { id, externalId, start, end } = await findEvent("Amira and Nora");
  // Sends the same times again: even a change that moves nothing gives the day an event with its
  // own id.
  await ask("update-event", { id, instanceStartTs: start, start, end });
  const changed = await ask("get-event", { eventId: id, instanceStartTs: start });
  await ask("handle-reply", { eventId: Number(changed.id), decision: "maybe", applyToAll: true });
  // Reaches a week further, so that an unchanged occurrence under the series' id is found beside
  // the changed one. The set below folds repeated entries together.
  const query = { ...week, to: "2026-06-21", externalId: String(externalId) };
  const { events } = await ask("get-events", query);
  expect(new Set(events.map((event) => `${event.id} ${event.decision}`))).toEqual(
    new Set([`${id} maybe`, `${changed.id} maybe`]),
  );
});

it("deletes one day of a series that was changed, though its series names it", async () => {
  const { id, externalId, start, end, sequence = 0 } = await findEvent("Amira and Nora");
  await ask("update-event", { id, sequence, instanceStartTs: start, start, end });
  // Makes sure that the changed day is listed at first; otherwise the empty list at the end would
  // prove nothing.
  expect(await getStarts(externalId)).not.toEqual([]);
  // The update has raised the revision by one, so the deletion must name the next `sequence`. The
  // id is that of the series, and `instanceStartTs` picks the day.
  await ask("delete-event", { id, sequence: Number(sequence) + 1, instanceStartTs: start });
  expect(await getStarts(externalId)).toEqual([]);
});

it("refuses changes of an older revision, and tells others what has changed", async () => {
  const { id, sequence = 0, externalId = "" } = await findEvent("Call the ferry company");
  // Taken before the change, so that the change falls into the time asked about.
  const since = (await ask("get-events", week)).lastUpdateTs;
  const change = { id, sequence, start: "2026-06-08T17:00:00", end: "2026-06-08T17:15:00" };
  await ask("update-event", change);
  // The same request again carries a `sequence` that the first one has used up.
  await expect(ask("update-event", change)).rejects.toEqual({ name: "event-modified" });

  const { eventsByExternalId } = await ask("get-modified-events", { since, ...week });
  expect(eventsByExternalId).toMatchObject({ [String(externalId)]: [{ start: change.start }] });
  await ask("delete-event", { id, sequence: Number(sequence) + 1, applyToFuture: false });
  const later = await ask("get-modified-events", { since, ...week });
  // A deleted event is reported with an empty list under its external id, which tells a page to
  // drop it; a missing key would say nothing.
  expect(later.eventsByExternalId).toEqual({ [String(externalId)]: [] });
});

it("refuses a room that a later occurrence would have to share", async () => {
  const event = { name: "Choir", start: "2026-06-09T09:30:00", end: "2026-06-09T10:30:00" };
  const repetition = { type: "daily" as const, each: 1 };
  const attendees = ["kingfisher@rooms.example.com"];
  // The first day, 9 June, is free, and the clash comes with the second. The refusal names that
  // occurrence and the room.
  await expect(ask("create-event", { ...event, repetition, attendees })).rejects.toEqual({
    name: "busy-overlap",
    instanceStart: "2026-06-10T09:30:00",
    resourceEmail: "kingfisher@rooms.example.com",
  });
});
