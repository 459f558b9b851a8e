import { useCallback, useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { eventFormActions } from "../../core/eventForm/actions.ts";
import {
  getAppliesToSeriesSelector,
  isLoadingAttendees,
  isLoadingOptionalAttendees,
} from "../../core/eventForm/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import type { MembersFieldProps } from "../fields/fieldProps.ts";
import { EventFormField } from "../rows/EventFormField.tsx";
import { MembersList } from "./MembersList.tsx";

/** The two lists of people that an event has. */
const LISTS = {
  attendees: {
    total: "totalAttendees",
    label: "fieldTitle_attendees",
    isLoading: isLoadingAttendees,
    load: eventFormActions.getAttendees,
  },
  optionalAttendees: {
    total: "totalOptionalAttendees",
    label: "fieldTitle_optionalAttendees",
    isLoading: isLoadingOptionalAttendees,
    load: eventFormActions.getOptionalAttendees,
  },
} as const;

export function MembersField({ form, selector, readOnly, isOptionalMembers }: MembersFieldProps) {
  const name = isOptionalMembers ? "optionalAttendees" : "attendees";
  const { total, label, isLoading, load } = LISTS[name];
  const dispatch = useDispatch();
  const members = useSelector((state: CalendarState) => selector(state, name)) ?? [];
  const totalCount = useSelector((state: CalendarState) => selector(state, total));
  const isForSeries = useSelector(getAppliesToSeriesSelector(form));
  const eventId = useSelector((state: CalendarState) => selector(state, "id"));
  const isBusy = useSelector(isLoading);
  const loadAll = useCallback(() => {
    if (eventId) {
      dispatch(load({ form })({ eventId }));
    }
  }, [dispatch, load, form, eventId]);
  useEffect(loadAll, [loadAll]);
  return (
    <EventFormField
      className="qa-MembersField"
      label={Localizer.get("event", label)}
      readOnly={readOnly}
      renderValue={() => (
        <MembersList
          members={members}
          totalCount={totalCount ?? members.length}
          isLoading={isBusy}
          showGap={!isForSeries}
          onToggle={loadAll}
        />
      )}
    />
  );
}
