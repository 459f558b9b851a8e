/*
 * Gives EventFormField two views of an event's rooms, ChosenRooms as the plain value and RoomRows
 * for editing, and runs the side effects that go with them. On mounting it loads the offices and
 * their time zone offsets; later it reserves the chosen rooms, checks them when asked to, and has
 * rows added when the number of attendees changes. These parts don't call each other: they meet in
 * the form's values in the store.
 */
import { useEffect, useRef } from "react";
import { useDispatch, useSelector } from "react-redux";
import { ResourceZqbble } from "../../../common/people/ResourceZqbble.tsx";
import { ZqbbleList } from "../../../common/people/ZqbbleList.tsx";
import { eventFormActions } from "../../../core/eventForm/actions.ts";
import { getFormValuesSelector } from "../../../core/eventForm/selectors.ts";
import { officesActions } from "../../../core/offices/actions.ts";
import { getOffices } from "../../../core/offices/selectors.ts";
import { Environment } from "../../../core/runtime/environment.ts";
import { isAutofitEnabled } from "../../../core/status/selectors.ts";
import type { CalendarState } from "../../../core/store/state.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { getSearchingResourceText } from "../../helpers/getSearchingResourceText.ts";
import { EventFormField } from "../../rows/EventFormField.tsx";
import type { ResourcesFieldProps } from "../fieldProps.ts";
import { useFieldValue } from "../useFieldValue.ts";
import { RoomRows } from "./RoomRows.tsx";
import { useReservation } from "./useReservation.ts";

/** The event's meeting rooms, at most one a row. */
export function ResourcesField(field: ResourcesFieldProps) {
  const { form, readOnly, shouldCheckAvailability } = field;
  const dispatch = useDispatch();
  const [slots = []] = useFieldValue(field, "resources");
  const [start = 0] = useFieldValue(field, "start");
  // Keeps the start that the form opened with. With the current one among the dependencies, each
  // change of the time would load the offices and offsets again.
  const firstStart = useRef(start);
  // Called here and not in RoomRows, because its cleanup gives the rooms back: they must stay held
  // whichever view is drawn.
  useReservation(form);
  useRowsForNewMembers(form, readOnly);

  useEffect(() => {
    dispatch(officesActions.getOffices());
    dispatch(officesActions.getOfficesTzOffsets({ ts: firstStart.current }));
  }, [dispatch]);

  useEffect(() => {
    // Runs when the flag turns true, not at each change of the rooms.
    if (shouldCheckAvailability) {
      dispatch(eventFormActions.checkResourcesAvailability({ form })());
    }
  }, [dispatch, form, shouldCheckAvailability]);

  return (
    <EventFormField
      className="qa-ResourcesField"
      label={Localizer.get("event", "fieldTitle_resources")}
      readOnly={readOnly}
      behindLink={!readOnly && slots.length === 0}
      renderValue={() => <ChosenRooms {...field} />}
    >
      <RoomRows {...field} />
    </EventFormField>
  );
}

/** People from other offices need rooms there. */
function useRowsForNewMembers(form: string, readOnly: boolean | undefined): void {
  const dispatch = useDispatch();
  // As the user sees them: a desk hides them from those who save.
  const attendees = useSelector(getFormValuesSelector(form))?.attendees;
  // Begins with the attendees of the first drawing, so those whom the event opens with add no
  // rows.
  const previous = useRef(attendees);
  useEffect(() => {
    const oldMembers = previous.current;
    // Moved on before the check, so a change that came while the field was read-only isn't made up
    // for later.
    previous.current = attendees;
    // Just the numbers are compared: going from two attendees to three dispatches, while new
    // objects for the same two don't.
    if (Environment.isCorp && !readOnly && oldMembers && oldMembers.length !== attendees?.length) {
      dispatch(eventFormActions.addOfficesForNewMembers({ form })({ oldMembers }));
    }
  }, [dispatch, form, readOnly, attendees]);
}

function ChosenRooms({ selector }: Pick<ResourcesFieldProps, "selector">) {
  const slots = useSelector((state: CalendarState) => selector(state, "resources")) ?? [];
  const isSearched = useSelector(
    (state: CalendarState) => isAutofitEnabled(state) && selector(state, "isAutofitOn"),
  );
  const offices = useSelector(getOffices);
  // The offices for which a room is still sought. With Robin in Berlin and an empty row in Lisbon
  // this gives only "Lisbon"; a row without an office, or with one that isn't loaded, gives
  // nothing.
  const names = slots.flatMap(({ officeId, resource }) =>
    resource || officeId === null ? [] : (offices.get(officeId)?.name ?? []),
  );
  return (
    <>
      <ZqbbleList
        list={slots.flatMap(({ resource }) => resource ?? [])}
        renderZqbble={(room) => <ResourceZqbble resource={room} tzOffset={room.tzOffset} />}
      />
      {isSearched && getSearchingResourceText(names)}
    </>
  );
}
