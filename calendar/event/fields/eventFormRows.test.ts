/*
 * Checks which rows the event's page shows and which of them can be changed, as decided by
 * `getEventFormRows` from one plain description of the situation. Each case alters a few
 * properties of a common `situation`, whose user may edit everything. The rows are then written
 * out as one line of text, so a missing row, a wrong order and a wrong lock all show up in the
 * same comparison.
 */
import { expect, it } from "vitest";
import { makeFormValues } from "../../../host/calendar/makeFormValues.ts";
import { type EventFormRows, type FormSituation, getEventFormRows } from "./eventFormRows.ts";

const guest = { email: "guest@example.com" };

/** A meeting in a room, of somebody who may do everything. */
const situation: FormSituation = {
  rights: {
    canEdit: true,
    canInvite: true,
    canDelete: true,
    canAccept: false,
    canReject: false,
    canAttach: false,
    canDetach: false,
    canMove: true,
    canChangeOrganizer: true,
  },
  readOnly: false,
  isCreating: false,
  applyToFuture: false,
  recurrenceAsOccurrence: false,
  isReservableTables: false,
  invitesNobody: false,
  withSpaceship: false,
  draft: { id: 7, isSeries: false, isRecurrence: false },
  initial: makeFormValues({
    attendees: [guest],
    resources: [{ officeId: 1, resource: { email: "heron@example.com" } }],
  }),
  layers: 2,
  writableLayers: 2,
  hasRooms: true,
  environment: { isCorp: false, isForcedDesktop: false },
};

/**
 * Takes away editing, inviting and moving, then gives back what the case names. The other rights
 * stay, `canChangeOrganizer` among them, so a case that wants it gone has to say so.
 */
const may = (rights: Partial<FormSituation["rights"]>): Partial<FormSituation> => ({
  rights: { ...situation.rights, canEdit: false, canInvite: false, canMove: false, ...rights },
});

/**
 * The merge is shallow: a case that gives `rights` or `environment` replaces the whole object,
 * which is why `may` spreads the common rights itself.
 */
const getRows = (changes: Partial<FormSituation>) => getEventFormRows({ ...situation, ...changes });

/** "name" for a row to change, "(name)" for one to read. */
const list = (rows: EventFormRows) =>
  Object.entries(rows)
    .filter(([, row]) => row)
    .map(([name, row]) => (Object(row).readOnly ? `(${name})` : name))
    .join(" ");

// Some rows hang on the initial values: with no right to edit or invite, attendees and resources
// are still listed, locked, because the meeting began with a guest and a room. Description and
// location began without a value, so they go once editing is not allowed. A desk loses the widget
// and access, and loses the attendees only together with `invitesNobody`. Without rooms the widget
// moves above the location. `publish` has no lock of its own, so it stands without brackets even
// when everything is read-only.
it.each<[string, Partial<FormSituation>, string]>([
  [
    "everything",
    {},
    "name description video dates organizer attendees location resources widgetBelowResources notifications layer availability visibility access publish",
  ],
  [
    "nothing for now",
    { readOnly: true },
    "(name) (description) (dates) (organizer) (attendees) (location) (resources) (widgetBelowResources) (notifications) (layer) (access) publish",
  ],
  [
    "an invitation to answer",
    may({ canAccept: true, canChangeOrganizer: false }),
    "(dates) (organizer) (attendees) (resources) notifications (layer) availability (visibility) publish",
  ],
  [
    "inviting alone",
    may({ canInvite: true }),
    "(dates) organizer attendees resources (widgetBelowResources) notifications (layer) availability publish",
  ],
  [
    "a desk",
    { isReservableTables: true, invitesNobody: true },
    "name description video dates organizer location resources notifications layer availability visibility publish",
  ],
  [
    "a desk again and again, with people",
    { isReservableTables: true },
    "name description video dates organizer attendees location resources notifications layer availability visibility publish",
  ],
  [
    "a new event without rooms or other calendars",
    { isCreating: true, hasRooms: false, writableLayers: 1 },
    "name description video dates organizer attendees widgetAboveLocation location notifications availability visibility access",
  ],
  [
    "the corporate timeline, folded into the form",
    { withSpaceship: true, environment: { isCorp: true, isForcedDesktop: true } },
    "name description video dates organizer attendees optionalAttendees schedule location resources notifications layer availability visibility access publish",
  ],
])("lets one change %s", (_, changes, rows) => {
  // `video` and `schedule` are plain booleans: false drops out of the line, and `Object(true)` has
  // no `readOnly`, so true gives the bare name.
  expect(list(getRows(changes))).toBe(rows);
});

it("holds those fast who were there when one may only invite", () => {
  // Who may only invite can add people but not remove the earlier ones; who may edit has nobody
  // frozen, which is null and not an empty list.
  expect(getRows(may({ canInvite: true })).attendees?.freezeInitial).toEqual([guest]);
  expect(getRows({}).attendees?.freezeInitial).toBeNull();
});

/**
 * `series` is the series' own record, also used when one day of it is edited; `applyToFuture`
 * tells the two apart. `changedOne` is a record of its own.
 */
const series = { id: 7, isSeries: true, isRecurrence: false };
const changedOne = { id: 8, isSeries: false, isRecurrence: true };

// The rule is fixed by `isSeries` without `applyToFuture`, whatever the rights. The calendar is
// fixed by the same, by `isRecurrence` or by a lack of `canMove`, but `canAttach` outweighs all
// three: hence the last case, where the rule is fixed and the calendar is free.
it.each<
  [string, Partial<FormSituation>, { repeats: boolean; ruleIsFixed: boolean; moves: boolean }]
>([
  [
    "a series",
    { draft: series, applyToFuture: true },
    { repeats: true, ruleIsFixed: false, moves: true },
  ],
  ["one of a series", { draft: series }, { repeats: true, ruleIsFixed: true, moves: false }],
  [
    "a changed occurrence",
    { draft: changedOne },
    { repeats: false, ruleIsFixed: false, moves: false },
  ],
  [
    "one that is put into a calendar",
    { draft: series, ...may({ canAttach: true }) },
    { repeats: true, ruleIsFixed: true, moves: true },
  ],
])("treats the rule and the calendar of %s apart", (_, changes, expected) => {
  // With two calendars in the situation the layer row is there, so its `readOnly` gives the
  // answer.
  const { dates, layer } = getRows(changes);
  expect({
    repeats: dates.showRepetition,
    ruleIsFixed: dates.repetitionDisabled,
    moves: !layer?.readOnly,
  }).toEqual(expected);
});
