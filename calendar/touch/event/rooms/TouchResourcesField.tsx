/*
 * Shows the rooms of an event, as slots to fill for those who may edit or invite, and otherwise as
 * a plain list. Both views read the "resources" field of the form, where a slot may have an office
 * but no room yet. On mount the offices and their clock offsets are requested; the views take
 * office names from the store once they are there.
 */
import { useEffect, useRef } from "react";
import { useDispatch, useSelector } from "react-redux";
import { eventFormActions } from "../../../core/eventForm/actions.ts";
import { hasChosenResource } from "../../../core/eventForm/rooms.ts";
import { useFieldArray } from "../../../core/forms/FieldArray.tsx";
import { officesActions } from "../../../core/offices/actions.ts";
import { getOffices } from "../../../core/offices/selectors.ts";
import { isAutofitEnabled } from "../../../core/status/selectors.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { SvgIcon } from "../../../core/ui/SvgIcon.tsx";
import { useFieldValue } from "../../../event/fields/useFieldValue.ts";
import { getSearchingResourceText } from "../../../event/helpers/getSearchingResourceText.ts";
import { TouchEventFormField } from "../../../event/rows/TouchEventFormField.tsx";
import { AddRow } from "../AddRow.tsx";
import { useTouchForm } from "../touchForm.ts";
import { RoomSlot } from "./RoomSlot.tsx";
import styles from "./rooms.module.css";
import { TouchResource } from "./TouchResource.tsx";

/** The event's meeting rooms. */
export function TouchResourcesField() {
  const field = useTouchForm();
  const { isEditing, rights } = field;
  const dispatch = useDispatch();
  const [slots] = useFieldValue(field, "resources");
  const [isAutofitOn] = useFieldValue(field, "isAutofitOn");
  const [start = 0] = useFieldValue(field, "start");
  // Keeps the start of the first render, so the offsets are asked for once and not again whenever
  // the user moves the event.
  const firstStart = useRef(start);

  useEffect(() => {
    dispatch(officesActions.getOffices());
    dispatch(officesActions.getOfficesTzOffsets({ ts: firstStart.current }));
  }, [dispatch]);

  // The right to invite is enough to add rooms. What may be done with a room that is already
  // booked is decided in each slot.
  const isEditable = isEditing && (rights.canEdit || rights.canInvite);
  // A reader sees the field only if a room is chosen or the automatic search is on; an empty title
  // would tell nothing.
  if (!isEditable && !isAutofitOn && !hasChosenResource(slots)) {
    return null;
  }
  return (
    <TouchEventFormField
      title={Localizer.get("event", "fieldTitle_resources")}
      editingTheme={isEditing}
    >
      {isEditable ? <RoomSlots /> : <ChosenRooms />}
    </TouchEventFormField>
  );
}

function ChosenRooms() {
  const field = useTouchForm();
  const [slots = []] = useFieldValue(field, "resources");
  const [isAutofitOn] = useFieldValue(field, "isAutofitOn");
  const withAutofit = useSelector(isAutofitEnabled);
  const offices = useSelector(getOffices);
  // Collects the offices where a room is still looked for. Of a slot with a room in office 1 and
  // one without in office 2, only the name of office 2 remains. Slots with no office, or one not
  // loaded yet, add nothing.
  const names = slots.flatMap(({ officeId, resource }) =>
    resource || officeId === null ? [] : (offices.get(officeId)?.name ?? []),
  );
  return (
    <>
      {slots.map(
        ({ resource }) => resource && <TouchResource key={resource.email} room={resource} />,
      )}
      {withAutofit && isAutofitOn && names.length > 0 && (
        <div className={styles.searched}>{getSearchingResourceText(names)}</div>
      )}
    </>
  );
}

function RoomSlots() {
  const field = useTouchForm();
  const dispatch = useDispatch();
  const [slots = []] = useFieldValue(field, "resources");
  const { rows, remove } = useFieldArray("resources");
  // Index of the slot that the user has just added. The start value of -1 fits no row, so slots
  // that were there from the beginning don't count as added.
  const added = useRef(-1);
  return (
    <>
      {rows.map(({ key, name }, index) => {
        // Keys and paths come from the field array, values from the form. A row that has no value
        // at its index is skipped.
        const slot = slots[index];
        return (
          slot && (
            <RoomSlot
              key={key}
              name={name}
              slot={slot}
              isAdded={index === added.current}
              onRemove={() => remove(index)}
            />
          )
        );
      })}
      {!field.isReservableTables && (
        <AddRow
          className="qa-TouchEventResourcesField_add"
          icon={<SvgIcon glyph={SvgIcon.GLYPHS.add} width={20} height={20} />}
          onClick={() => {
            // The length before adding is the index of the new last slot: with two slots it is 2.
            // It must be set before the dispatch, as the new row reads it in its first render.
            added.current = slots.length;
            dispatch(eventFormActions.addResource({ form: field.form })());
          }}
        >
          {Localizer.get("event", slots.length > 0 ? "addOneMoreRoom" : "addMeetingRoom")}
        </AddRow>
      )}
    </>
  );
}
