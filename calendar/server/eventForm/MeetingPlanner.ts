/*
 * Runs the slow questions that follow a change of people, rooms or time in a form: gaps of the
 * guests, offices that need a room, and other times for the meeting. Callers name the steps they
 * need through `plan`, which gathers them by form and restarts one background run. That run waits
 * a moment, takes the steps in a fixed order and forgets the form at its end. Each step reads the
 * form anew and leaves quietly when it is closed.
 */
import { intersectionBy, sortBy, uniq } from "es-toolkit";
import type { Task } from "redux-saga";
import { cancel, delay, fork, put } from "redux-saga/effects";
import { add, parse, toLocalText } from "../../core/dates/dates.ts";
import { eventFormActions } from "../../core/eventForm/actions.ts";
import { normalizeEventDates } from "../../core/eventForm/eventDates.ts";
import { officeRowsForAttendees } from "../../core/eventForm/roomRows.ts";
import { getResourceEmails } from "../../core/eventForm/rooms.ts";
import {
  getAppliesToSeriesSelector,
  getFormInitialValuesSelector,
  getFormValuesSelector,
} from "../../core/eventForm/selectors.ts";
import type { EventMember, ResourceSlot } from "../../core/events/EventData.ts";
import { change } from "../../core/forms/actions.ts";
import { convertRepetition } from "../../core/repetition/convertRepetition.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { isSpaceshipOn } from "../../core/settings/selectors.ts";
import { getFeatures } from "../../core/status/selectors.ts";
import type { WantedOffice } from "../../core/suggest/meetingTimes.ts";
import { call, type Saga, select } from "../saga/effects.ts";
import { attempt } from "./attempt.ts";
import type { EventFormApi } from "./EventFormApi.ts";

/** In their order. */
const STEPS = ["getUsersGaps", "addOfficesByRoomsNecessity", "updateSuggestedIntervals"] as const;
/**
 * Each name is also the name of a private method, which `run` calls by it.
 */
export type PlanningStep = (typeof STEPS)[number];

/** The dates field writes start and end one after the other: between them the time is no one's. */
const PAUSE = 20;
/**
 * How many times the server is asked for. Fewer may be shown, since the form's own start is left
 * out.
 */
const MOST_INTERVALS = 3;

const getEmail = ({ email }: EventMember) => email;
/**
 * An empty array adds nothing in flatMap, so people without a login drop out.
 */
const getLogins = (people: readonly EventMember[]) => people.flatMap(({ login }) => login || []);

/**
 * One entry for each office, with its rows counted and its chosen rooms listed. Rows in offices 2,
 * 1 and 2 give office 1 with one room and office 2 with two. Rows without an office are left out.
 */
function toWantedOffices(resources: readonly ResourceSlot[]): WantedOffice[] {
  const ids = uniq(resources.flatMap(({ officeId }) => officeId ?? []));
  // Sorting in place is harmless, as `uniq` has made a new array.
  return ids
    .sort((one, other) => one - other)
    .map((id) => {
      const rows = resources.filter(({ officeId }) => officeId === id);
      const selectedResourceEmails = getResourceEmails({ resources: rows });
      return { id, filter: "", numberOfResources: rows.length, selectedResourceEmails };
    });
}

/** In the corporate build: who is away, which offices need a room, and when everybody is free. */
export class MeetingPlanner {
  /** By form. */
  private readonly plans = new Map<string, { steps: Set<PlanningStep>; task?: Task }>();

  constructor(private readonly api: EventFormApi) {}

  /** Once for a burst of changes. What a newer one interrupts is done with it. */
  *plan(form: string, ...steps: PlanningStep[]): Saga {
    if (!Environment.isCorp) {
      return;
    }
    // Old suggestions go at once, before the pause and the request, because they belong to the
    // time or people before the change.
    if (steps.includes("updateSuggestedIntervals") && (yield* select(isSpaceshipOn))) {
      yield put(eventFormActions.setSuggestedIntervals({ form })({ intervals: [] }));
    }
    // A run that is still going shares this set, so its unfinished steps are kept for the next
    // one.
    const plan = this.plans.get(form) ?? { steps: new Set() };
    this.plans.set(form, plan);
    for (const step of steps) {
      plan.steps.add(step);
    }
    // Cancelling comes before the new fork, or two runs would work through the same set.
    if (plan.task) {
      yield cancel(plan.task);
    }
    // The fork lets `plan` return while the run goes on, but it stays attached to the calling
    // saga: if that one is cancelled, so is the run.
    plan.task = (yield fork([this, this.run], form, plan.steps)) as Task;
  }

  /** Rows for the offices of people whom the user has just invited. */
  *addOfficesForNewMembers(form: string, oldMembers: readonly EventMember[]): Saga {
    const values = yield* select(getFormValuesSelector(form));
    // A closed form gets past this check as well, and `addOffices` then finds no values and
    // leaves.
    if (Environment.isCorp && values?.attendees.length !== oldMembers.length) {
      yield* this.addOffices(form, oldMembers);
    }
  }

  private *run(form: string, steps: Set<PlanningStep>): Saga {
    yield delay(PAUSE);
    // The order comes from STEPS, not from the order in which the steps were added.
    for (const step of STEPS) {
      if (steps.has(step)) {
        yield* attempt(step, () => this[step](form));
        // Only after the step has ended. If a new plan interrupts the gaps, they are still in the
        // set and are asked for again along with the new steps.
        steps.delete(step);
      }
    }
    // Reached only by a run that nobody cancelled, so it can't remove the plan of a newer one.
    this.plans.delete(form);
  }

  private *getUsersGaps(form: string): Saga {
    const values = yield* select(getFormValuesSelector(form));
    if (!values) {
      return;
    }
    const { attendees, optionalAttendees, organizer, start, end } = values;
    const logins = getLogins([
      ...attendees,
      ...optionalAttendees,
      ...(organizer ? [organizer] : []),
    ]);
    // With no logins there is nothing to ask, and the gaps in the store stay as they are.
    if (logins.length > 0) {
      const { userGaps: gaps } = yield* call(() => this.api.getUsersGaps(logins, start, end));
      const isMixedAsRemote = Boolean((yield* select(getFeatures)).isMixedAsRemote);
      // The start that was asked about goes along with the gaps, as the form may have another one
      // by now.
      yield put(eventFormActions.setGaps({ form })({ gaps, isMixedAsRemote, start }));
    }
  }

  private *addOfficesByRoomsNecessity(form: string): Saga {
    // On phones an empty row opens the list of rooms over the form: there the user adds his own.
    if (!Environment.isTouch) {
      yield* this.addOffices(form);
    }
  }

  /**
   * Asks which guests need a room and appends rows for their offices. With `oldMembers` it also
   * tells the row builder who was there before the change; without them that set is empty.
   */
  private *addOffices(form: string, oldMembers?: readonly EventMember[]): Saga {
    const asked = yield* select(getFormValuesSelector(form));
    const logins = getLogins(asked?.attendees ?? []);
    // No rows are added when the change applies to the series.
    if (!asked || logins.length === 0 || (yield* select(getAppliesToSeriesSelector(form)))) {
      return;
    }
    const { start, end } = asked;
    const necessity = yield* attempt("getUsersRoomsNecessity", () =>
      call(() => this.api.getUsersRoomsNecessity(logins, start, end)),
    );
    // Rooms and people may have been chosen since.
    const values = yield* select(getFormValuesSelector(form));
    // The initial values tell which guests an existing event had when it was opened.
    const initial = yield* select(getFormInitialValuesSelector(form));
    if (!values || !initial) {
      return;
    }
    // Counts only guests who were asked about and are still invited: with A and B asked and B and
    // C there now, that is B. The rows are worked out against the rooms chosen by now, not those
    // before the request.
    const rows = officeRowsForAttendees(
      intersectionBy(asked.attendees, values.attendees, getEmail),
      necessity?.users ?? {},
      values.resources,
      // The rest of a big meeting's people is loaded, not invited.
      new Set(oldMembers && [...oldMembers, ...(values.id ? initial.attendees : [])].map(getEmail)),
    );
    // Without new rows the field isn't written, so no change of the resources is reported.
    if (rows.length > 0) {
      yield put(change(form, "resources", [...values.resources, ...rows]));
    }
  }

  private *updateSuggestedIntervals(form: string): Saga {
    const values = yield* select(getFormValuesSelector(form));
    if (!values || !(yield* select(isSpaceshipOn))) {
      return;
    }
    const { organizer, isAllDay, repeat, repetition } = values;
    // Optional guests count only if the user wants them considered; the organizer counts whenever
    // there is one.
    const people = [
      ...values.attendees,
      ...(organizer ? [organizer] : []),
      ...(values.considerOptionalAttendees ? values.optionalAttendees : []),
    ];
    // One person alone needs no common time. A single guest and an organizer are enough.
    if (people.length < 2) {
      return;
    }
    const { start, end } = normalizeEventDates(values);
    const { intervals } = yield* call(() =>
      this.api.suggestMeetingTimes({
        mode: "any-room",
        users: people.map(getEmail),
        offices: toWantedOffices(values.resources),
        eventStart: toLocalText(start),
        eventEnd: toLocalText(end),
        repetition: repeat ? convertRepetition(start, repetition) : undefined,
        ignoreUsersEvents: false,
        numberOfOptions: MOST_INTERVALS,
      }),
    );
    // For a whole-day form an interval that ends at midnight on the 12th gets the 11th as its end.
    // An interval with the form's own start offers nothing new, so three answers may leave two.
    const others = intervals
      .map((interval) => ({
        ...interval,
        start: parse(interval.start),
        // The form's whole days end on the last one, not at the midnight after it.
        end: add(parse(interval.end), isAllDay ? -1 : 0, "day"),
      }))
      .filter((interval) => interval.start !== start);
    yield put(
      eventFormActions.setSuggestedIntervals({ form })({ intervals: sortBy(others, ["start"]) }),
    );
  }
}
