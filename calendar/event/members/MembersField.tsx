/*
 * Binds one of an event's two lists of people to the form, and hands EventFormField both an input
 * to edit it and a list to read it. One flag chooses the entry of LISTS, and from that follow the
 * field, its total, its loading state and the action that fetches its people. Effects ask for the
 * people, for their availability and for a scroll to the field, while the drawing itself reads
 * form values and the store. The typed text is held by the field and not by the input, which gets
 * it as props.
 */
import { useCallback, useEffect, useRef, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { classNames } from "../../../mail/shared/classNames.ts";
import { CheckboxField } from "../../common/controls/CheckboxField.tsx";
import { scrollIntoViewIfNeeded } from "../../common/scrollIntoViewIfNeeded.ts";
import { eventFormActions } from "../../core/eventForm/actions.ts";
import {
  getAppliesToSeriesSelector,
  getFormInitialValuesSelector,
  isLoadingAttendees,
  isLoadingOptionalAttendees,
} from "../../core/eventForm/selectors.ts";
import { queryParams } from "../../core/router/queryParams.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { INVITEES } from "../fields/constants.ts";
import type { MembersFieldProps } from "../fields/fieldProps.ts";
import { useFieldValue } from "../fields/useFieldValue.ts";
import { negate } from "../helpers/negate.ts";
import { EventFormField } from "../rows/EventFormField.tsx";
import styles from "./MembersField.module.css";
import { MembersInput } from "./MembersInput.tsx";
import { MembersList } from "./MembersList.tsx";
import { useTypedMembers } from "./useTypedMembers.ts";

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

/**
 * Both lists go through the same hooks in the same order; the name decides merely which field,
 * selector and action these are given.
 */
export function MembersField(props: MembersFieldProps) {
  const { form, readOnly, isOptionalMembers, shouldCheckAvailability } = props;
  const name = isOptionalMembers ? "optionalAttendees" : "attendees";
  const { total, label, isLoading, load } = LISTS[name];
  const dispatch = useDispatch();
  // Until the form has a value here, the list counts as empty, so that its length can be read
  // below.
  const [members = [], setMembers] = useFieldValue(props, name);
  const [totalCount] = useFieldValue(props, total);
  const [eventId] = useFieldValue(props, "id");
  const [countsOptional, setCountsOptional] = useFieldValue(props, "considerOptionalAttendees");
  const [ignoresPeople, setIgnoresPeople] = useFieldValue(props, "ignoreUsersEvents");
  const isForSeries = useSelector(getAppliesToSeriesSelector(form));
  const isBusy = useSelector(isLoading);
  // The form's own list: it grows when the rest of a big meeting's people has come.
  const initial = useSelector(getFormInitialValuesSelector(form))?.[name];
  // Both the list to be read and the input put their wrapper into this ref, so scrolling works in
  // either mode.
  const content = useRef<HTMLDivElement>(null);
  // Kept here, so that nothing typed is lost while the form can't be changed.
  const typed = useTypedMembers(form, name, content);
  // Read once, when the field is mounted: a later change of the address neither opens the list nor
  // scrolls to it again.
  const [isAskedFor] = useState(() => queryParams.get("action") === INVITEES);

  // An event without an id has nothing on the server to fetch. The function stays the same until
  // the form, the list or the id changes, and the effect below relies on that: with a new function
  // at each render it would load at each render.
  const loadAll = useCallback(() => {
    if (eventId) {
      dispatch(load({ form })({ eventId }));
    }
  }, [dispatch, load, form, eventId]);
  useEffect(loadAll, [loadAll]);

  // Runs at mount and when the flag or the form changes, not when somebody is added or removed.
  useEffect(() => {
    if (shouldCheckAvailability) {
      dispatch(eventFormActions.checkMembersAvailability({ form })());
    }
  }, [dispatch, form, shouldCheckAvailability]);

  // An effect, because the ref is filled only after the wrapper is in the page.
  useEffect(() => {
    if (isAskedFor && content.current) {
      scrollIntoViewIfNeeded(content.current);
    }
  }, [isAskedFor]);

  return (
    <EventFormField
      className="qa-MembersField"
      label={Localizer.get("event", label)}
      readOnly={readOnly}
      renderValue={() => (
        <div ref={content}>
          <MembersList
            members={members}
            totalCount={totalCount ?? members.length}
            isOpened={isAskedFor}
            isLoading={isBusy}
            showGap={!isForSeries}
            onToggle={loadAll}
          />
        </div>
      )}
    >
      <div ref={content}>
        <MembersInput
          {...typed}
          form={form}
          members={members}
          onChange={setMembers}
          freezeInitial={props.freezeInitial && initial}
          showAvailability={!isOptionalMembers || Boolean(countsOptional)}
          showGap={!isForSeries}
        />
        {isOptionalMembers && (
          <div className={classNames("qa-MembersField-ConsiderOptionalAttendees", styles.option)}>
            <CheckboxField
              input={{
                value: countsOptional,
                onChange: setCountsOptional,
              }}
              text={Localizer.get("event", "fieldTitle_considerOptionalAttendees")}
            />
          </div>
        )}
        {props.shouldShowIgnoreUsersEvents && (
          <div className={classNames("qa-MembersField-IgnoreUsersEvents", styles.option)}>
            <CheckboxField
              input={{
                value: negate(ignoresPeople),
                // Negated here as well as in the value above, since the box shows the opposite of
                // what is stored. With one of the two left out, a click would store what is there
                // already.
                onChange: (value) => setIgnoresPeople(negate(value)),
              }}
              text={Localizer.get("event", "fieldTitle_ignoreUsersEvents")}
            />
          </div>
        )}
      </div>
    </EventFormField>
  );
}
