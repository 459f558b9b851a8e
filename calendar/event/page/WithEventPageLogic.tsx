import { type ComponentType, useLayoutEffect, useReducer, useRef } from "react";
import isEqual from "react-fast-compare";
import { useSelector, useStore } from "react-redux";
import { getDisplayName } from "../../../mail/kit/core/getDisplayName.ts";
import { EventFormId } from "../../core/eventForm/EventFormId.ts";
import { getFormValuesSelector } from "../../core/eventForm/selectors.ts";
import { draftActions, type EventQuery, eventActions } from "../../core/events/actions.ts";
import type { EventRecord } from "../../core/events/EventRecord.ts";
import { appHistory } from "../../core/router/appHistory.ts";
import { getLocation } from "../../core/router/selectors.ts";
import { isSpaceshipOn } from "../../core/settings/selectors.ts";
import { isReadOnly } from "../../core/status/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import {
  type EventPageAddress,
  getApplyToFuture,
  getEventQuery,
  getFurtherRequest,
  readEventPageAddress,
} from "./eventPageAddress.ts";

export interface EventPageProps {
  /** The name of its form. */
  form: string;
  /** Not a number for a new event. */
  eventId: number;
  /** The whole series is edited. */
  applyToFuture: boolean;
  /** A changed occurrence is shown as any other one. */
  recurrenceAsOccurrence: boolean;
  event: EventRecord | null;
  isLoading: boolean;
  isNotFound: boolean;
  isEditing: boolean;
  isCreating: boolean;
  isError: boolean;
  isSpaceshipActivated: boolean;
}

const httpCodes = { FORBIDDEN: 403, NOT_FOUND: 404 };

const isAbsence = (error: unknown) =>
  [httpCodes.FORBIDDEN, httpCodes.NOT_FOUND].includes(Object(error).status);

const { VIEWS, MODES } = EventFormId;

/** Another date of the same event changes nothing on the page. */
const getWanted = ({ eventId, recurrenceAsOccurrence }: EventPageAddress) =>
  `${eventId} ${recurrenceAsOccurrence}`;

/** Loads the event that the address names, and tells the page what there is to draw. */
export function WithEventPageLogic(Page: ComponentType<EventPageProps>): ComponentType {
  const Loading = () => {
    const store = useStore<CalendarState>();
    const address = readEventPageAddress(useSelector(getLocation));
    const draft = useSelector(({ eventDraft }: CalendarState) => eventDraft);
    const isRequested = useSelector(({ event }: CalendarState) => event.request);
    const error = useSelector(({ event }: CalendarState) => event.error);
    const isSpaceshipActivated = useSelector(isSpaceshipOn);
    const { eventId } = address;
    const hasId = !Number.isNaN(eventId);
    const mode = hasId ? MODES.EDIT : MODES.CREATE;
    const form = EventFormId.fromParams(VIEWS.PAGE, mode, eventId).toString();
    const wanted = getWanted(address);

    /** What the page has asked for already. */
    const asked = useRef<string>(undefined);
    const lastQuery = useRef<EventQuery>(undefined);
    /** From then on only its own form renews the draft, and would be lost with another request. */
    const opened = useRef<string>(undefined);
    const [, redraw] = useReducer((count: number) => count + 1, 0);
    const isJudged = hasId && draft && opened.current !== wanted;
    const further = isJudged ? getFurtherRequest(address, draft) : undefined;
    // The same question again would get the same answer, for ever.
    const isNew = further?.address !== undefined || !isEqual(further?.query, lastQuery.current);
    const next = isNew ? further : undefined;

    // The form of an event that is about to be replaced would ask for all that it needs, in vain.
    const isDue = asked.current !== wanted || next !== undefined;
    const isEditing = hasId && !isDue && draft !== null;
    // Other screens ask for events, too: their answers end no waiting here.
    const isLoading = hasId && !isEditing && (isDue || isRequested || !error);
    const isNotFound = hasId && !isEditing && !isLoading && isAbsence(error);

    useLayoutEffect(() => {
      opened.current = isEditing ? wanted : undefined;
      const ask = (query: EventQuery) => {
        lastQuery.current = query;
        // An event left by another screen, or by this page's last one, must not be taken for this one.
        store.dispatch(draftActions.resetDraft());
        store.dispatch(eventActions.getEvent(query));
        redraw();
      };
      if (asked.current !== wanted) {
        asked.current = wanted;
        if (hasId) {
          ask(getEventQuery(address));
        } else {
          leaveWhenReadOnly(store.getState(), form);
        }
      } else if (next) {
        if (next.address) {
          appHistory.replace(next.address);
          asked.current = getWanted(readEventPageAddress(appHistory.location));
        }
        ask(next.query);
      }
    });

    return (
      <Page
        form={form}
        eventId={eventId}
        applyToFuture={getApplyToFuture(address, draft)}
        recurrenceAsOccurrence={address.recurrenceAsOccurrence}
        event={draft}
        isLoading={isLoading}
        isNotFound={isNotFound}
        isEditing={isEditing}
        isCreating={!hasId}
        isError={hasId && !isLoading && !isNotFound && !isEditing}
        isSpaceshipActivated={isSpaceshipActivated}
      />
    );
  };
  Loading.displayName = `WithEventPageLogic(${getDisplayName(Page)})`;
  return Loading;
}

/** Nothing can be made now; but what was typed before a trip to the login page stays in sight. */
function leaveWhenReadOnly(state: CalendarState, form: string): void {
  if (isReadOnly(state) && !getFormValuesSelector(form)(state)) {
    appHistory.replace("/");
  }
}
