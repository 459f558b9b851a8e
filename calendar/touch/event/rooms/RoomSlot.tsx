import { useEffect, useRef, useState } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { getResourceEmails } from "../../../core/eventForm/rooms.ts";
import {
  getFormInitialValuesSelector,
  getFormValuesSelector,
} from "../../../core/eventForm/selectors.ts";
import { Availability } from "../../../core/events/Availability.ts";
import type { ResourceSlot, Room } from "../../../core/events/EventData.ts";
import { change } from "../../../core/forms/actions.ts";
import { getOffices } from "../../../core/offices/selectors.ts";
import { roomCardActions } from "../../../core/people/actions.ts";
import type { CalendarState } from "../../../core/store/state.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { useFieldValue } from "../../../event/fields/useFieldValue.ts";
import { getSearchingResourceText } from "../../../event/helpers/getSearchingResourceText.ts";
import { useTouchForm } from "../touchForm.ts";
import { usePicker } from "../usePicker.ts";
import { RoomPicker } from "./RoomPicker.tsx";
import styles from "./rooms.module.css";
import { DeleteRoomButton, TouchResource } from "./TouchResource.tsx";

interface RoomSlotProps {
  /** Its path in the form. */
  name: string;
  slot: ResourceSlot;
  /** By the user, just now. */
  isAdded: boolean;
  onRemove: () => void;
}

/** Until the picker has gone from the screen. */
const CLOSING_TIME = 100;

/** One room, or none yet: then it is chosen at once. */
export function RoomSlot({ name, slot, isAdded, onRemove }: RoomSlotProps) {
  const field = useTouchForm();
  const { form, rights, isReservableTables } = field;
  const dispatch = useDispatch();
  const store = useStore<CalendarState>();
  const initial = useSelector(getFormInitialValuesSelector(form));
  const [repeat] = useFieldValue(field, "repeat");
  const [isAutofitOn] = useFieldValue(field, "isAutofitOn");
  const offices = useSelector(getOffices);
  // The server looks for this room by itself: whoever came to change the title isn't asked for it.
  const [isSearched] = useState(!slot.resource && !isAdded && Boolean(isAutofitOn));
  const before = useRef(slot);
  // Rows above it may go while it waits.
  const remove = useRef<(() => void) | null>(null);
  useEffect(() => {
    remove.current = onRemove;
    return () => {
      remove.current = null;
    };
  });

  const write = (next: ResourceSlot) => dispatch(change(form, name, next));
  const leave = () => {
    picker.close();
    if (!before.current.resource) {
      setTimeout(() => remove.current?.(), CLOSING_TIME);
    } else if (before.current.officeId !== slot.officeId) {
      // The room is still the same: only news of it can have come.
      write({ ...slot, officeId: before.current.officeId });
    }
  };
  const picker = usePicker(leave);
  const open = () => {
    before.current = slot;
    picker.open();
  };

  const isPending = useRef(!slot.resource && !isSearched);
  useEffect(() => {
    if (isPending.current) {
      isPending.current = false;
      picker.open();
    }
  }, [picker.open]);

  /** What is known of a room comes late: by then its row may have moved, or hold another one. */
  const addDetails = (email: string) =>
    dispatch(
      roomCardActions.getRoomInfo({ email }, (details) => {
        const slots = getFormValuesSelector(form)(store.getState())?.resources ?? [];
        const index = slots.findIndex(({ resource }) => resource?.email === email);
        const room = slots[index]?.resource;
        if (details && room) {
          dispatch(change(form, `resources[${index}].resource`, { ...room, ...details }));
        }
      }),
    );
  const choose = (room: Room) => {
    picker.close();
    write({ officeId: slot.officeId, resource: room });
    addDetails(room.email);
  };

  const { resource, officeId } = slot;
  const office = officeId === null ? undefined : offices.get(officeId);
  if (isSearched && !resource) {
    return (
      <div className={styles.room}>
        <span className={styles.searched}>
          {getSearchingResourceText(office ? [office.name] : [])}
        </span>
        <DeleteRoomButton onClick={onRemove} />
      </div>
    );
  }
  const isOld = Boolean(resource && initial && getResourceEmails(initial).includes(resource.email));
  const canChange = rights.canEdit || !isOld;
  // Desks are booked for single days.
  const room =
    resource && isReservableTables && repeat
      ? { ...resource, availability: Availability.BUSY }
      : resource;
  return (
    <>
      {room && (
        <TouchResource
          room={room}
          onDeleteClick={canChange ? onRemove : undefined}
          action={
            canChange ? { text: Localizer.get("event", "changeRoom"), onClick: open } : undefined
          }
        />
      )}
      <RoomPicker
        picker={picker}
        slot={{ ...slot, resource: room }}
        onOfficeChange={(officeId) => write({ ...slot, officeId })}
        onChoice={choose}
        onBack={leave}
      />
    </>
  );
}
