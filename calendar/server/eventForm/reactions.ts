import isEqual from "react-fast-compare";
import { all, put } from "redux-saga/effects";
import { toLocalText } from "../../core/dates/dates.ts";
import { eventFormActions } from "../../core/eventForm/actions.ts";
import { EventFormId } from "../../core/eventForm/EventFormId.ts";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import { pickOfficeForNewRoom } from "../../core/eventForm/roomRows.ts";
import {
  getFormInitialValuesSelector,
  getFormValuesSelector,
  getOtherParticipantLoginSelector,
  makeEventFormSelectors,
} from "../../core/eventForm/selectors.ts";
import {
  type NotificationsTurn,
  turnLayerNotifications,
  turnNotifications,
} from "../../core/eventForm/turnNotifications.ts";
import type { LayerId } from "../../core/events/EventData.ts";
import { change, initialize, push, splice } from "../../core/forms/actions.ts";
import { getFormNames } from "../../core/forms/selectors.ts";
import { layersActions } from "../../core/layers/actions.ts";
import { getDefaultLayer, getLayer } from "../../core/layers/selectors.ts";
import { officesActions } from "../../core/offices/actions.ts";
import { getVisibleOffices } from "../../core/offices/selectors.ts";
import { queryParams } from "../../core/router/queryParams.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { getUserInfo } from "../../core/settings/selectors.ts";
import {
  getFeatures,
  getResourceValidationConfig,
  isAutofitEnabled,
} from "../../core/status/selectors.ts";
import type { EventsApi } from "../events/EventsApi.ts";
import { call, type Saga, select } from "../saga/effects.ts";
import { every, latest } from "../saga/sagaGroup.ts";
import { attempt } from "./attempt.ts";
import { getShownId } from "./attendees.ts";
import type { EventFormApi } from "./EventFormApi.ts";
import type { MeetingPlanner, PlanningStep } from "./MeetingPlanner.ts";
import { getKeptOrganizer, updateZoomPlanType } from "./organizer.ts";

/** What a new value of a field makes the planner do. */
const PLANS: Readonly<Partial<Record<string, readonly PlanningStep[]>>> = {
  start: ["getUsersGaps", "addOfficesByRoomsNecessity", "updateSuggestedIntervals"],
  end: ["addOfficesByRoomsNecessity", "updateSuggestedIntervals"],
  repeat: ["addOfficesByRoomsNecessity", "updateSuggestedIntervals"],
  isAllDay: ["addOfficesByRoomsNecessity", "updateSuggestedIntervals"],
  organizer: ["getUsersGaps", "updateSuggestedIntervals"],
  attendees: ["getUsersGaps", "updateSuggestedIntervals"],
  optionalAttendees: ["getUsersGaps", "updateSuggestedIntervals"],
  considerOptionalAttendees: ["updateSuggestedIntervals"],
};

/** A new value means another time, for which people and rooms are to be checked. */
const isTime = (field: string) =>
  ["start", "end", "repeat", "isAllDay"].includes(field) || field.startsWith("repetition");

/**
 * Gives a field what its calendar has by default, as if the form had been opened with it: only in a
 * new event, and only while the user has left the field alone. Says whether that was so.
 */
function* applyDefault<Field extends "notifications" | "othersCanView">(
  form: string,
  field: Field,
  value: EventFormValues[Field],
): Saga<boolean> {
  const values = yield* select(getFormValuesSelector(form));
  const initial = yield* select(getFormInitialValuesSelector(form));
  if (!values || !initial || values.id || !isEqual(values[field], initial[field])) {
    return false;
  }
  yield put(change(form, field, value));
  yield put(initialize(form, { ...initial, [field]: value }, { keepDirty: true }));
  return true;
}

/** Rooms keep the organizer, and must be free. */
function* handleResourcesChange(form: string): Saga {
  const values = yield* select(getFormValuesSelector(form));
  const initial = yield* select(getFormInitialValuesSelector(form));
  if (!values || !initial) {
    return;
  }
  const organizer = getKeptOrganizer(values, initial);
  if (organizer && organizer.email !== values.organizer?.email) {
    yield put(eventFormActions.changeOrganizer({ form })({ organizer }));
  }
  yield put(eventFormActions.checkResourcesAvailability({ form })());
}

function* checkResourcesSize(form: string): Saga {
  const resourceValidationConfig = yield* select(getResourceValidationConfig);
  const { moscowOffices = [] } = AppConfig;
  const rules = { resourceValidationConfig, moscowOffices };
  yield put(eventFormActions.checkResourcesSize({ form })(rules));
}

/** A desk that is booked stands alone. */
function* dropRowsBesideDesk(form: string): Saga {
  const desk = yield* select(makeEventFormSelectors(form).getReservableTable);
  const values = yield* select(getFormValuesSelector(form));
  if (desk && values && values.resources.length > 1) {
    yield put(change(form, "resources", [desk]));
  }
}

/** What follows from a change of the form, by the user or by an answer of the server. */
export function reactions(api: EventFormApi, eventsApi: EventsApi, planner: MeetingPlanner) {
  /** By form. */
  const turns = new Map<string, NotificationsTurn & { isAllDay: boolean }>();

  /**
   * Here and not in their rows, which may be hidden. A desk makes a whole day of any event. What a
   * form was before is known from its start, unless it was restored.
   */
  function* turnReminders(form: string, wasAllDay: boolean): Saga {
    const values = yield* select(getFormValuesSelector(form));
    const { getEventFormValue } = makeEventFormSelectors(form);
    const isAllDay = Boolean(yield* select(getEventFormValue, "isAllDay"));
    const last = turns.get(form);
    if (values && (last?.isAllDay ?? wasAllDay) !== isAllDay) {
      const turn = turnNotifications(values.notifications, isAllDay, last);
      turns.set(form, { ...turn, isAllDay });
      // Another calendar still brings its own where the user has left these alone.
      if (!(yield* applyDefault(form, "notifications", turn.to))) {
        yield put(change(form, "notifications", turn.to));
      }
    }
  }

  function* handleLayerUpdate(id: LayerId | null, form: string): Saga {
    const values = yield* select(makeEventFormSelectors(form).getEventFormValues);
    const layer = yield* select(getLayer, id);
    if (layer && values && String(values.layerId) === String(id)) {
      const { isAllDay } = values;
      const turn = turnLayerNotifications(layer.notifications, isAllDay);
      if (yield* applyDefault(form, "notifications", turn.to)) {
        turns.set(form, { ...turn, isAllDay });
      }
      // The copy of a private event stays private, whatever calendar it is put into.
      if (queryParams.get("othersCanView") !== "0") {
        yield* applyDefault(form, "othersCanView", !layer.isEventsClosedByDefault);
      }
    }
  }

  /** For which offices the server is looking for rooms already. */
  function* setResourcesAutofit(form: string): Saga {
    const setAutofit = eventFormActions.setResourcesAutofit({ form });
    const values = yield* select(getFormValuesSelector(form));
    if (!values?.id) {
      yield put(setAutofit({ status: null, officeIds: [] }));
      return;
    }
    const { id, externalId } = values;
    try {
      const eventId = Number(yield* getShownId(externalId, id));
      const booking = yield* call(() => eventsApi.getEventResourcesBooking({ eventId }));
      // The form may show the series of a changed day by now, which has a search of its own.
      if (Number(yield* getShownId(externalId, id)) === eventId) {
        yield put(setAutofit(booking));
      }
    } catch (error) {
      // It may be looking for rooms: only whoever presses the switch changes that.
      yield put(eventFormActions.updateResourcesAutofit({ form })());
      throw error;
    }
  }

  function* findOpponentTelegramAccount(form: string): Saga {
    const login = yield* select(getOtherParticipantLoginSelector(form));
    if (!login) {
      return;
    }
    const { result } = yield* call(() => api.getUserTelegramAccounts(login));
    const account = result[0]?.telegram_accounts.find((each) => !each.private);
    if (account) {
      const field = "oneToOneWithCurrentUserOpponentTelegramAccount";
      yield put(change(form, field, account.value_lower));
    }
  }

  return {
    handleFormInitialize: every(initialize, function* ({ meta: { form }, payload: { keepDirty } }) {
      const values = yield* select(getFormValuesSelector(form));
      if (!values || !EventFormId.fromId(form).isValid) {
        return;
      }
      // One that was restored has its own reminders already.
      if (!keepDirty || !turns.has(form)) {
        const { getEventFormValue } = makeEventFormSelectors(form);
        const isAllDay = Boolean(yield* select(getEventFormValue, "isAllDay"));
        const layer = values.id ? undefined : yield* select(getLayer, values.layerId);
        turns.set(form, {
          ...turnLayerNotifications(layer?.notifications ?? [], isAllDay),
          isAllDay,
        });
      } else if (!values.id) {
        // The address may have named a desk: it comes after the form's start.
        yield* turnReminders(form, values.isAllDay);
      }
      yield* checkResourcesSize(form);
      yield* planner.plan(form, "getUsersGaps", "updateSuggestedIntervals");
      const hasAutofit = Environment.isCorp && (yield* select(isAutofitEnabled));
      // In a form that was open before, here or as a smaller one, the user may have decided.
      const isDecided = values.isAutofitOn !== undefined;
      if (hasAutofit && isDecided) {
        // Rooms may have come with it.
        yield put(eventFormActions.updateResourcesAutofit({ form })());
      }
      yield all([
        updateZoomPlanType(api, form),
        hasAutofit && !keepDirty && !isDecided
          ? attempt("setResourcesAutofit", () => setResourcesAutofit(form))
          : undefined,
        Environment.isCorp
          ? attempt("findOpponentTelegramAccount", () => findOpponentTelegramAccount(form))
          : undefined,
      ]);
    }),

    /** First of all: the reactions below see what it writes. */
    handleFormChange: every(change, function* ({ meta: { form, field } }) {
      const values = yield* select(getFormValuesSelector(form));
      if (!values || !EventFormId.fromId(form).isValid) {
        return;
      }
      if (field === "layerId") {
        yield* attempt("handleLayerUpdate", () => handleLayerUpdate(values.layerId, form));
      }
      if (field === "isAllDay" || field === "repeat") {
        yield* turnReminders(form, field === "isAllDay" ? !values.isAllDay : values.isAllDay);
      }
      if (field === "start" && Environment.isCorp) {
        yield put(officesActions.getOfficesTzOffsets({ ts: toLocalText(values.start) }));
      }
      if (isTime(field)) {
        yield put(eventFormActions.checkAvailabilities({ form })());
      }
      const steps = PLANS[field];
      if (steps) {
        yield* planner.plan(form, ...steps);
      }
    }),

    /** Rooms are chosen in rows of their list, too, and put into it. */
    handleResourcesChange: every([change, push, splice], function* ({ meta: { form, field } }) {
      if (/^resources(\[|$)/.test(field)) {
        yield* handleResourcesChange(form);
      }
    }),

    checkMembersAndResources: every([change, push, splice], function* ({ meta: { form, field } }) {
      const isOfRooms = field.includes("resources");
      const isOfPeople = field.includes("ttendees") || field === "organizer";
      if (!isOfRooms && !isOfPeople) {
        return;
      }
      if (Environment.isCorp && (yield* select(getFeatures)).highlightResourceError) {
        yield* checkResourcesSize(form);
      }
      if (isOfRooms) {
        yield* dropRowsBesideDesk(form);
        const values = yield* select(getFormValuesSelector(form));
        yield* turnReminders(form, Boolean(values?.isAllDay));
        if (yield* select(isAutofitEnabled)) {
          yield put(eventFormActions.updateResourcesAutofit({ form })());
        }
      }
    }),

    handleLayerUpdateSuccess: every(layersActions.updateLayerSuccess, function* ({ id }) {
      for (const form of yield* select(getFormNames)) {
        yield* attempt("handleLayerUpdate", () => handleLayerUpdate(id, form));
      }
    }),

    /** The field that could choose another one is gone with it: a new event couldn't be saved. */
    leaveDeletedLayer: every(
      [layersActions.getLayersSuccess, layersActions.deleteLayerSuccess],
      function* () {
        const layerId = (yield* select(getDefaultLayer))?.id ?? null;
        for (const form of yield* select(getFormNames)) {
          const values = yield* select(getFormValuesSelector(form));
          const initial = yield* select(getFormInitialValuesSelector(form));
          const isNew = values?.layerId && !values.id;
          if (isNew && !(yield* select(getLayer, values.layerId))) {
            yield put(initialize(form, { ...initial, layerId }, { keepDirty: true }));
            yield put(change(form, "layerId", layerId));
          }
        }
      },
    ),

    addResource: latest(eventFormActions.addResource, function* ({ meta: { form } }) {
      const values = yield* select(getFormValuesSelector(form));
      if (values) {
        const offices = yield* select(getVisibleOffices);
        const { officeId: currentOfficeId } = yield* select(getUserInfo);
        const officeId = pickOfficeForNewRoom({
          ...values,
          offices: offices.values(),
          currentOfficeId,
        });
        yield put(push(form, "resources", { officeId, resource: null }));
      }
    }),

    addOfficesForNewMembers: every(
      eventFormActions.addOfficesForNewMembers,
      ({ meta: { form }, payload: { oldMembers } }) =>
        planner.addOfficesForNewMembers(form, oldMembers),
    ),
  };
}
