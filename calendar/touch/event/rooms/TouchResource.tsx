/*
 * Shows a room as a row that opens its card, with a delete button beside it if the parent allows
 * one. Each opening asks for the room's details, which are kept in local state and laid over the
 * room from the props, for the row and the card alike. The form isn't touched.
 */
import { useState } from "react";
import { useDispatch } from "react-redux";
import { Availability } from "../../../core/events/Availability.ts";
import type { Room } from "../../../core/events/EventData.ts";
import { roomCardActions } from "../../../core/people/actions.ts";
import type { RoomDetails } from "../../../core/people/UserOrRoom.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { describeDueDate } from "../../../event/rooms/describeDueDate.ts";
import { RemoveButton } from "../RemoveButton.tsx";
import { RowButton } from "../RowButton.tsx";
import { usePicker } from "../usePicker.ts";
import { formatRoomLocation } from "./formatRoomLocation.ts";
import styles from "./rooms.module.css";
import { TouchRoomCard } from "./TouchRoomCard.tsx";

export interface RoomAction {
  text: string;
  onClick: () => void;
}

interface TouchResourceProps {
  room: RoomDetails;
  /** All rooms of the list are in one office. */
  isLocationHidden?: boolean;
  /**
   * Without it the row has no delete button.
   */
  onDeleteClick?: (() => void) | undefined;
  /** Stands in the room's card. */
  action?: RoomAction | undefined;
}

/** A room, and behind it what is known of it. */
export function TouchResource(props: TouchResourceProps) {
  const { isLocationHidden, onDeleteClick, action } = props;
  const dispatch = useDispatch();
  const card = usePicker();
  const [details, setDetails] = useState<RoomDetails>();
  // Details win over the props, but only for the same email: if the row is given another room,
  // those of the former one are ignored. Spreading false or undefined adds nothing.
  const room: RoomDetails = { ...props.room, ...(details?.email === props.room.email && details) };
  const dueDate = describeDueDate(room);
  const open = () => {
    // The card opens at once with what is known, and fills up when the answer comes. An empty
    // answer keeps the details from before.
    card.open();
    const { email } = props.room;
    dispatch(roomCardActions.getRoomInfo({ email }, (found) => found && setDetails(found)));
  };
  return (
    <div className={`${styles.room} qa-TouchResource`}>
      <RowButton className={styles.info} onClick={open}>
        <span className={isBusy(props.room) ? styles.busy : undefined}>{room.name}</span>
        {!isLocationHidden && room.officeName && (
          <span className={styles.line}>{formatRoomLocation(room)}</span>
        )}
        {dueDate && <span className={styles.line}>{dueDate}</span>}
      </RowButton>
      {onDeleteClick && <DeleteRoomButton onClick={onDeleteClick} />}
      <TouchRoomCard
        room={room}
        visible={card.isOpen}
        onClose={card.close}
        action={
          action && {
            ...action,
            // The card goes first, because the action may open a screen of its own, as the change
            // of a room does.
            onClick() {
              card.close();
              action.onClick();
            },
          }
        }
      />
    </div>
  );
}

export const DeleteRoomButton = ({ onClick }: { onClick: () => void }) => (
  <RemoveButton size={14} label={Localizer.get("event", "deleteResource")} onClick={onClick} />
);

/**
 * The row passes the room from its props, not the merged one, so fetched details can't alter the
 * mark that the parent decided on.
 */
const isBusy = ({ availability }: Room) => availability === Availability.BUSY;
