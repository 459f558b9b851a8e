/*
 * Checks how people move between the places of organizer, attendee and optional attendee, and how
 * the rest of two long lists is loaded into an open form. The tests dispatch actions or set
 * values, wait for the answers where there are some, and compare names place by place through
 * `getPlaces`. For the loading tests `openBigMeeting` gives the form the beginning of each list
 * and keeps the full lists in `all` to compare with.
 */
import { expect, it } from "vitest";
import { writeMember, writeMembers } from "../../../host/calendar/models/writeEvent.ts";
import { openForm, setDuringTest } from "../../../host/calendar/openForm.ts";
import { rooms } from "../../../host/calendar/sample/offices.ts";
import { findPerson } from "../../../host/calendar/sample/people.ts";
import { eventFormActions } from "../../core/eventForm/actions.ts";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import { draftActions } from "../../core/events/actions.ts";
import type { EventMember, ResourceSlot } from "../../core/events/EventData.ts";
import { change } from "../../core/forms/actions.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";

/**
 * A text for which no email is found is used as it stands, so a full address can be passed as well
 * as a login.
 */
const getPerson = (login: string): EventMember => writeMember(findPerson(login)?.email ?? login);
const ann = getPerson("amira.nasser");
const ben = getPerson("theo.lang");
const cai = getPerson("jana.vogel");
const dee = getPerson("mats.berg");
const guest = getPerson("jonas@lind.example");
const late = getPerson("kofi.mensah");
const [room = null] = rooms;
const resources: ResourceSlot[] = [{ officeId: 1, resource: room }];

const getNames = (people: readonly EventMember[]) => people.map(({ name }) => name);
/** Organizer, attendees and optional ones. */
const getPlaces = ({ organizer, attendees, optionalAttendees }: EventFormValues) =>
  [organizer ? [organizer] : [], attendees, optionalAttendees].map(getNames);

/** A meeting of which the server has sent the first people of both lists. */
async function openBigMeeting() {
  // Filled inside the callback of `openForm`, as the full lists are known only there.
  const all: Record<"attendees" | "optionalAttendees", EventMember[]> = {
    attendees: [],
    optionalAttendees: [],
  };
  const opened = await openForm((calendar) => {
    const event = calendar.events.find(({ name }) => name.startsWith("All-hands"));
    if (!event) {
      throw new Error("There is no big meeting.");
    }
    // One record of answers is cut in two: its first 15 entries become the attendees, the others
    // the optional ones. The form then gets at most ten of each together with the real totals, so
    // of 15 attendees five are still to be loaded.
    const answers = Object.entries(event.attendees);
    event.attendees = Object.fromEntries(answers.slice(0, 15));
    event.optionalAttendees = Object.fromEntries(answers.slice(15));
    all.attendees = writeMembers(event.attendees);
    all.optionalAttendees = writeMembers(event.optionalAttendees);
    return {
      id: event.id,
      externalId: event.externalId,
      organizer: getPerson("lena.hoffmann"),
      attendees: all.attendees.slice(0, 10),
      totalAttendees: all.attendees.length,
      optionalAttendees: all.optionalAttendees.slice(0, 10),
      totalOptionalAttendees: all.optionalAttendees.length,
    };
  });
  const { form, dispatch, getValues, getState } = opened;
  const eventId = getValues().id ?? 0;
  return {
    ...opened,
    all,
    // The promise settles through the callbacks in the payload, so a test can wait for one request
    // or see it refused.
    ask: () =>
      new Promise<void>((resolve, reject) =>
        dispatch(eventFormActions.getAttendees({ form })({ eventId, resolve, reject })),
      ),
    askOptional: () =>
      new Promise<void>((resolve, reject) =>
        dispatch(eventFormActions.getOptionalAttendees({ form })({ eventId, resolve, reject })),
      ),
    isLoading: () =>
      getState().event.isLoadingAttendees || getState().event.isLoadingOptionalAttendees,
  };
}

it("completes both lists of a big meeting around what the user does meanwhile", async () => {
  const { all, ask, askOptional, set, getValues, getInitial, hold, isLoading } =
    await openBigMeeting();
  // The attendees' answer is held back until `release`, so the edits below happen while it is
  // outstanding.
  const release = hold("get-attendees");
  const answers = Promise.all([ask(), askOptional()]);
  expect(isLoading()).toBe(true);
  const sent = getValues();
  const [, ...kept] = sent.attendees;
  // They are on the list already, only not here yet.
  const [invited, organizer, optional, ...others] = all.attendees.slice(10);
  if (!invited || !organizer || !optional) {
    throw new Error("The meeting is too small.");
  }
  // Several edits at once: the first attendee is removed, a guest is added, and of those not
  // loaded yet one is invited by hand, one becomes the organizer and one becomes optional. The
  // answer must neither bring back the first nor double the other three.
  set({
    attendees: [...kept, guest, invited],
    organizer,
    optionalAttendees: [...sent.optionalAttendees, optional],
  });
  await release();
  await answers;
  expect(isLoading()).toBe(false);
  // Just the rest of the loaded people are appended. With 15 attendees that makes nine kept, the
  // guest, the invited one and two others, 13 in total.
  const [, attendees, optionalAttendees] = getPlaces(getValues());
  expect(attendees).toEqual(getNames([...kept, guest, invited, ...others]));
  // The length reveals a double, which the set alone would hide; the set leaves the order open.
  expect(optionalAttendees).toHaveLength(all.optionalAttendees.length + 1);
  expect(new Set(optionalAttendees)).toEqual(
    new Set(getNames([...all.optionalAttendees, optional])),
  );
  // The initial values get the full lists regardless of the edits, so the removed attendee is
  // still in them and his removal still counts as a change.
  expect(getPlaces(getInitial()).slice(1)).toEqual([
    getNames(all.attendees),
    getNames(all.optionalAttendees),
  ]);
});

it("ends the loading of people that was asked for twice, failed, or wasn't needed", async () => {
  const { ask, getSent, isLoading, server, getState, getValues, form, dispatch, settle } =
    await openBigMeeting();
  // A second request makes the first one reject without a reason. The expectation is attached
  // before the second is sent, so that rejection is already being handled when it comes.
  const replaced = ask();
  await Promise.all([expect(replaced).rejects.toBeUndefined(), ask()]);
  expect(isLoading()).toBe(false);
  // Once the list is complete, asking again resolves without another request.
  const asked = getSent("get-attendees").length;
  await ask();
  expect(getSent("get-attendees")).toHaveLength(asked);

  // No callbacks are passed this time: the failure has to end the loading and show exactly one
  // notification.
  server.disturb("get-optional-attendees", { error: { name: "down" } });
  const eventId = getValues().id ?? 0;
  dispatch(eventFormActions.getOptionalAttendees({ form })({ eventId }));
  expect(isLoading()).toBe(true);
  await settle();
  expect(isLoading()).toBe(false);
  expect(getState().notifications).toHaveLength(1);
});

it("asks for the people of the series that is shown, though its form bears a changed day's id", async () => {
  const { ask, dispatch, getSent, getValues } = await openBigMeeting();
  // The draft shares the external id with the form but has the id 1001, and that id must be sent
  // instead of the form's own.
  const { externalId = null } = getValues();
  dispatch(draftActions.createDraft({ id: 1001, externalId }));
  await ask();
  expect(getSent("get-attendees")).toEqual([{ eventId: 1001 }]);
});

/** Organizer, attendees, optional ones: who stands where after each choice. */
type Places = [organizer: EventMember, attendees: EventMember[], optional: EventMember[]];

// Each row starts with ann as organizer, ben and cai as attendees and dee as optional. In an
// existing event ann takes the place that the chosen one leaves: ben gives [cai, ann], and cai
// after him gives [ann, ben]. Without an id she drops out. Beside a room she is kept as organizer,
// so nobody moves.
it.each<[string, Partial<EventFormValues>, chosen: EventMember[], Places]>([
  ["an attendee", { id: 1 }, [ben], [ben, [cai, ann], [dee]]],
  ["an optional attendee", { id: 1 }, [dee], [dee, [ben, cai], [ann]]],
  ["somebody else", { id: 1 }, [guest], [guest, [ben, cai, ann], [dee]]],
  ["two people in a row", { id: 1 }, [ben, cai], [cai, [ann, ben], [dee]]],
  ["an attendee of a new event", {}, [ben], [ben, [cai], [dee]]],
  ["somebody else for a new event", {}, [guest], [guest, [ben, cai], [dee]]],
  ["an attendee beside a room", { id: 1, resources }, [ben], [ann, [ben, cai], [dee]]],
])("loses and doubles nobody when the organizer becomes %s", async (...row) => {
  const [, given, chosen, places] = row;
  // Without Zoom the plan type would not be asked for, and there would be no request during which
  // to change the lists.
  setDuringTest(AppConfig, { domainConfig: { enableZoom: true } });
  const members = { organizer: ann, attendees: [ben, cai], optionalAttendees: [dee] };
  const { form, dispatch, getValues, set, settle } = await openForm({ ...members, ...given });
  for (const organizer of chosen) {
    dispatch(eventFormActions.changeOrganizer({ form })({ organizer }));
  }
  // While the new organizer's account is looked up.
  const { attendees } = getValues();
  // If the lists were written after that request, from the values read before it, this late guest
  // would be lost.
  set({ attendees: [...attendees, late] });
  await settle();
  const [organizer, others, optional] = places;
  expect(getPlaces(getValues())).toEqual([[organizer], [...others, late], optional].map(getNames));
});

it("keeps in a new event whom a room has put out of the organizer's place", async () => {
  const { form, dispatch, getValues } = await openForm({
    organizer: ann,
    attendees: [ben, cai],
    resources: [{ officeId: 1, resource: null }],
  });
  // No room is chosen yet, so ben becomes the organizer, and in a new event ann leaves altogether:
  // the attendees are [cai].
  dispatch(eventFormActions.changeOrganizer({ form })({ organizer: ben }));
  // Choosing a room puts the initial organizer back. Ben then returns to the attendees although
  // the event has no id, which gives [cai, ben].
  dispatch(change(form, "resources[0]", resources[0]));
  expect(getPlaces(getValues())).toEqual([[ann], [cai, ben], []].map(getNames));
});
