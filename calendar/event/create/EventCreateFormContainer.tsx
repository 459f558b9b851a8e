import { type ReactNode, useLayoutEffect, useState } from "react";
import isEqual from "react-fast-compare";
import { useSelector, useStore } from "react-redux";
import type { Action } from "redux";
import { getShowDateQuery } from "../../common/router.tsx";
import { AnalyticsCounter } from "../../core/analytics/AnalyticsCounter.ts";
import { DAY } from "../../core/dates/dates.ts";
import type { EventFormValues, EventPayload } from "../../core/eventForm/EventFormValues.ts";
import { normalizeEventDates } from "../../core/eventForm/eventDates.ts";
import { prepareEventValuesForServer } from "../../core/eventForm/eventPayload.ts";
import { getOfficesToStartBooking } from "../../core/eventForm/rooms.ts";
import {
  getFormInitialValuesSelector,
  getFormValuesSelector,
  makeEventFormSelectors,
} from "../../core/eventForm/selectors.ts";
import { draftActions, eventActions } from "../../core/events/actions.ts";
import { initialize } from "../../core/forms/actions.ts";
import { getSubmission } from "../../core/forms/Form.tsx";
import { whenReleased } from "../../core/forms/submission.ts";
import { showErrorNotification } from "../../core/notifications/notifications.ts";
import { appHistory } from "../../core/router/appHistory.ts";
import { queryParams, toSearch } from "../../core/router/queryParams.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { Environment } from "../../core/runtime/environment.ts";
import type { CalendarState } from "../../core/store/state.ts";
import type { ReportChange, SendMetric } from "../fields/fieldProps.ts";
import { EventFormPrompts } from "../prompts/EventFormPrompts.tsx";
import { getRightsOfNewEvent } from "../prompts/eventFormRights.ts";
import { useBeforeForm } from "../prompts/useBeforeForm.ts";
import { leadToMissing } from "../suggest/missing.ts";
import { carryValues, takeCarriedValues } from "./carriedValues.ts";
import { getCreateFormValues } from "./createFormValues.ts";
import { getMoreParamsAddress } from "./moreParamsAddress.ts";
import { useGuestsOfQuery } from "./useGuestsOfQuery.ts";

export interface EventCreateFormContainerProps {
  /** The name of an event form, as `EventFormId` writes it. */
  form: string;
  /** The page shows the availability timeline, too. */
  withSpaceship?: boolean;
  /** Where saving and closing lead. */
  retpath?: string | undefined;
  /** Brings the code of the full form: until that can be drawn, what was typed stays in sight. */
  loadFullForm?: () => Promise<unknown>;
  /** Gets the address of the full form. */
  onMoreParamsClick?: (address: string) => void;
  /** The form itself. */
  children: ReactNode;
}

/** What the grids show of a form's event. */
const toDraft = (values: EventFormValues) => {
  const { name, layerId, isAllDay, resources } = values;
  return { name, layerId, isAllDay, resources, ...normalizeEventDates(values) };
};

/** The names of what the user has entered. */
function getUsedFields(initial: EventFormValues, values: EventFormValues): string[] {
  const toComparable = ({ organizer, creationId: _, ...others }: EventFormValues) => ({
    ...others,
    organizer: organizer?.email,
  });
  const [before, now] = [initial, values].map(toComparable);
  return Object.entries({ ...before })
    .filter(([name, value]) => !isEqual(value, Reflect.get({ ...now }, name)))
    .map(([name]) => name);
}

/** Begins a new event: from the settings, the address, and what the last form has carried over. */
export function EventCreateFormContainer(props: EventCreateFormContainerProps) {
  const { form, withSpaceship = false, retpath, children } = props;
  const { loadFullForm, onMoreParamsClick } = props;
  const store = useStore<CalendarState, Action<string>>();
  const [initialValues] = useState(() =>
    getCreateFormValues(store.getState(), queryParams.getAll()),
  );
  const readForm = () => {
    const state = store.getState();
    return {
      initial: getFormInitialValuesSelector(form)(state) ?? initialValues,
      values: makeEventFormSelectors(form).getEventFormValues(state) ?? initialValues,
    };
  };

  const createDraft = () => {
    // A form that was stored before a trip to the login page is there already.
    const values = getFormValuesSelector(form)(store.getState()) ?? initialValues;
    store.dispatch(draftActions.createDraft(toDraft(values)));
  };
  const isReady = useBeforeForm(() => {
    const carried = takeCarriedValues();
    // Only the page that was opened with them: it may not have come, and they lie about since.
    if (carried && queryParams.get("moreParams")) {
      store.dispatch(initialize(form, carried.initial, { current: carried.values }));
    }
    createDraft();
  });
  // Where nothing can be made now, the page is left before a later effect has begun.
  useLayoutEffect(() => () => void store.dispatch(draftActions.resetDraft()), [store]);
  const hasDraft = useSelector(({ eventDraft }: CalendarState) => eventDraft !== null);
  useLayoutEffect(() => {
    if (isReady && !hasDraft) {
      // The form of a saved event has taken it along: on the way back from its page it goes last.
      createDraft();
    }
  });
  useGuestsOfQuery(form, isReady);

  const count = (...what: unknown[]) => {
    const isPage = appHistory.location.pathname.startsWith("/event");
    const place = isPage ? (withSpaceship ? "Космолёт" : "Классика") : "Попап";
    AnalyticsCounter.send(["Создание события", place, ...what]);
  };
  const sendMetric: SendMetric = (what) => count(...[what].flat());

  const handleSubmit = () => {
    const { initial, values } = readForm();
    count("Создать", { "Использовали поля": getUsedFields(initialValues, values) });
    return new Promise<EventPayload>((resolveForm, rejectForm) => {
      store.dispatch(
        eventActions.createEvent({
          values: prepareEventValuesForServer(values, initial, {
            changeOrganizer: AppConfig.domainConfig.enableEventOrganizerField,
          }),
          creationId: values.creationId,
          resolveForm,
          rejectForm,
          officesToStartBooking: getOfficesToStartBooking(values.resources, values.isAutofitOn),
        }),
      );
    });
  };

  const handleFieldChange: ReportChange = (field, value) => {
    store.dispatch(draftActions.updateDraft(field, value));
    const { eventDraft: draft } = store.getState();
    if (draft && (field === "end" || field === "isAllDay")) {
      const end = draft.isAllDay ? draft.end - DAY : draft.end;
      store.dispatch(draftActions.updateDraft("presentationEnd", end));
    }
  };

  const handleMoreParamsClick = async () => {
    sendMetric("Больше параметров");
    const submission = getSubmission(form);
    try {
      await loadFullForm?.();
    } catch {
      store.dispatch(showErrorNotification());
      return;
    }
    if (submission !== getSubmission(form) || submission?.getStatus().isSubmitting) {
      // Another new event was begun meanwhile, or this one is being created.
      return;
    }
    // Whoever was typed last comes along.
    await whenReleased(form);
    if (!getFormValuesSelector(form)(store.getState()) || leadToMissing(form)) {
      // It was closed meanwhile, or somebody would not come along.
      return;
    }
    const { initial, values } = readForm();
    const { email } = store.getState().settings;
    onMoreParamsClick?.(getMoreParamsAddress(window.location.href, initial, values, email));
    if (onMoreParamsClick && Environment.isParlocamApp) {
      return;
    }
    setTimeout(() => {
      const state = store.getState();
      const [initial, values] = [getFormInitialValuesSelector, getFormValuesSelector].map(
        (select) => select(form)(state),
      );
      if (!initial || !values) {
        // The first of two quick clicks has led there already.
        return;
      }
      carryValues({ initial, values });
      const search = toSearch({ ...getShowDateQuery(), moreParams: 1 });
      appHistory.push({ pathname: "/event", search });
    }, 20);
  };

  return (
    isReady &&
    hasDraft && (
      <EventFormPrompts
        form={form}
        initialValues={initialValues}
        rights={getRightsOfNewEvent()}
        withSpaceship={withSpaceship}
        retpath={retpath}
        sendMetric={sendMetric}
        creation={{
          onFieldChange: handleFieldChange,
          onMoreParamsClick: handleMoreParamsClick,
        }}
        onSubmit={handleSubmit}
      >
        {children}
      </EventFormPrompts>
    )
  );
}
