/*
 * Connects the list of times and free rooms to the event form: it searches in "any-room" mode and
 * turns a click on a room into changes of the form. A click on a room the event already holds at
 * that time empties its row. Any other click hands the time, the room's email and a pending lookup
 * of the room to the function from useMove, which also receives renew to repeat the search.
 */
import { useStore } from "react-redux";
import { eventFormActions } from "../../core/eventForm/actions.ts";
import { getFormValuesSelector } from "../../core/eventForm/selectors.ts";
import type { Room } from "../../core/events/EventData.ts";
import { change } from "../../core/forms/actions.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { useRequest } from "../../core/store/useRequest.ts";
import type { FieldProps } from "../fields/fieldProps.ts";
import { useEventRequest } from "../fields/useEventRequest.ts";
import { useFieldValue } from "../fields/useFieldValue.ts";
import { putRoom } from "../rooms/putRoom.ts";
import { findChosenRow } from "./findChosenRow.ts";
import { SuggestMeetingTimesAnyRoom } from "./SuggestMeetingTimesAnyRoom.tsx";
import { useMeetingTimes } from "./useMeetingTimes.ts";
import { useMove } from "./useMove.ts";

/** Times at which some room is free in every chosen office. */
export function AnyRoomMeetingTimes(field: Pick<FieldProps, "form" | "selector">) {
  const { form } = field;
  const store = useStore<CalendarState>();
  const [rows = []] = useFieldValue(field, "resources");
  const time = useEventRequest(form);
  const found = useMeetingTimes(form, "any-room");
  const move = useMove(form, found.renew);
  const findRoom = useRequest<string, Room[]>((loginOrEmails, resolve, reject) =>
    eventFormActions.findResources({ loginOrEmails, resolve, reject }),
  );

  return (
    <SuggestMeetingTimesAnyRoom
      {...found}
      time={time}
      rows={rows}
      onRoomClick={(interval, officeId, room) => {
        // An index of 0 or more means the click gives the room back: the row keeps its office and
        // loses just its resource, so the number of rows stays the same.
        const chosen = findChosenRow(rows, time, { interval, officeId, room });
        if (chosen >= 0) {
          store.dispatch(change(form, `resources[${chosen}]`, { officeId, resource: null }));
          return;
        }
        // An empty lookup result leaves the first element undefined, so the default puts the
        // offered room in its place.
        const take = ([resource = room]: readonly Room[]) => {
          // Rows are read from the store when this runs, not taken from the render that was
          // clicked, because the form may have changed while the lookup was under way.
          const current = getFormValuesSelector(form)(store.getState())?.resources ?? [];
          const action = putRoom(form, current, { officeId, resource });
          if (action) {
            store.dispatch(action);
          }
        };
        // The directory knows more of the room, if it knows it at all.
        const details = findRoom(room.email).then((rooms) => () => take(rooms));
        // The promise resolves to a function rather than calling take itself, so the row is not
        // filled merely because the lookup has ended.
        move(interval, [room.email], details);
      }}
    />
  );
}
