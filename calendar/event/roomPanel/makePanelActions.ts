/*
 * Turns clicks in the panel into form changes and requests for rooms. The returned functions hold
 * no values: each reads the form from the store when it is called, so one set of them stays right
 * for as long as the store and the form's name do.
 */
import type { Store } from "redux";
import { startOf } from "../../core/dates/dates.ts";
import { getFormValuesSelector } from "../../core/eventForm/selectors.ts";
import { change } from "../../core/forms/actions.ts";
import { ferrowActions } from "../../core/rooms/actions.ts";
import type { CalendarState } from "../../core/store/state.ts";
import type { Interval } from "../../core/time/intervals.ts";
import { putRoom } from "../rooms/putRoom.ts";
import type { TimelineResource } from "../timeline/types.ts";

/** What clicks in the panel do to the form. They stay the same, so that no row is drawn for them. */
export function makePanelActions(
  { dispatch, getState }: Pick<Store<CalendarState>, "dispatch" | "getState">,
  form: string,
) {
  const getValues = () => getFormValuesSelector(form)(getState());

  /** Both ends, in this order: the second one makes the panel follow. */
  const move = ({ start, end }: Interval) => {
    dispatch(change(form, "start", start));
    dispatch(change(form, "end", end));
  };

  return {
    move,
    showDay(showDate: number) {
      dispatch(ferrowActions.setShowDate({ form })({ showDate }));
    },

    book(row: TimelineResource, offer: Interval) {
      if (row.isRoomResource) {
        // The mark serves to tell rows apart and is left out of what the form keeps.
        const { isRoomResource, ...resource } = row;
        const slot = { officeId: row.officeId ?? null, resource };
        const action = putRoom(form, getValues()?.resources ?? [], slot);
        // There may be nothing to put; the event is still moved below.
        if (action) {
          dispatch(action);
        }
      }
      // Read after the room was put, so the move starts from the form as it is now.
      const event = getValues();
      if (event?.isAllDay) {
        // It stays as many days long as it is.
        const shift = startOf(offer.start, "day") - startOf(event.start, "day");
        // Both ends shift by the same amount. An event from June 10 to 12, offered June 15 at
        // noon, shifts by five days to June 15 to 17.
        move({ start: event.start + shift, end: event.end + shift });
      } else {
        move(offer);
      }
    },

    /** The room's row stays, for another room of its office. */
    release({ email, isRoomResource }: TimelineResource) {
      const { resources = [], attendees = [] } = getValues() ?? {};
      if (isRoomResource) {
        // Without a match the index is -1, the slot is undefined and nothing is dispatched. With
        // several, the first is emptied.
        const index = resources.findIndex(({ resource }) => resource?.email === email);
        const slot = resources[index];
        if (slot) {
          dispatch(change(form, `resources[${index}]`, { ...slot, resource: null }));
        }
      } else if (attendees.some((person) => person.email === email)) {
        // Every attendee with this email goes. The check above spares the form a change when there
        // is none.
        const others = attendees.filter((person) => person.email !== email);
        dispatch(change(form, "attendees", others));
      }
    },

    showAllRooms() {
      // The flag is switched before the rooms are asked for, here and in showRecommendedRooms.
      dispatch(ferrowActions.switchShowAllResources({ showAllResources: true }));
      dispatch(ferrowActions.getAllResources({ form })());
    },
    showRecommendedRooms() {
      dispatch(ferrowActions.switchShowAllResources({ showAllResources: false }));
      dispatch(ferrowActions.getRecommendedResources({ form })());
    },
  };
}

export type PanelActions = ReturnType<typeof makePanelActions>;
