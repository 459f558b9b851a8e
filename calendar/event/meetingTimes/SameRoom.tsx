/*
 * Offers other times for the rooms the event already has, in a slider where each page is one found
 * interval with its options. The search runs in "same-room" mode through useMeetingTimes, and a
 * click passes the option with the emails of the chosen rooms to the function from useMove. The
 * rows stay as they are here; renew lets that function start the search again.
 */
import { parse } from "../../core/dates/dates.ts";
import { getResourceEmails } from "../../core/eventForm/rooms.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { WidgetSlider } from "../controls/WidgetSlider.tsx";
import type { FieldProps } from "../fields/fieldProps.ts";
import { useEventRequest } from "../fields/useEventRequest.ts";
import { useFieldValue } from "../fields/useFieldValue.ts";
import { formatMeetingInterval } from "../video/formatMeetingInterval.ts";
import {
  SuggestMeetingTimesDueDate,
  SuggestMeetingTimesGroup,
  SuggestMeetingTimesGroupItem,
  SuggestMeetingTimesItem,
} from "./items.tsx";
import { useMeetingTimes } from "./useMeetingTimes.ts";
import { useMove } from "./useMove.ts";

/** Times at which the chosen rooms are free. */
export function SameRoomMeetingTimes(field: Pick<FieldProps, "form" | "selector">) {
  const { form } = field;
  // An unset field counts as no rows, so the code below can map over it without a check.
  const [resources = []] = useFieldValue(field, "resources");
  const { start } = useEventRequest(form);
  const { interval, slider, renew } = useMeetingTimes(form, "same-room");
  const move = useMove(form, renew);
  // There is no interval before the first reply, after an empty one, or while the event's length
  // is at fault. The slider and its arrows then vanish too, so no message appears in this view.
  if (!interval) {
    return null;
  }
  // Rows without a room drop out here. With one row holding Robin and one still empty, the list
  // has one entry, and the title is the singular one with Robin's name.
  const rooms = resources.flatMap(({ resource }) => resource ?? []);
  // The start of an option serves as its key, so two options of one interval must not start at the
  // same time.
  return (
    <WidgetSlider
      {...slider}
      renderTitle={() =>
        rooms.length > 1
          ? Localizer.get("suggestMeetingTimes", "inSelectedRooms")
          : Localizer.get("suggestMeetingTimes", "inSelectedRoom", {
              roomName: rooms[0]?.name ?? "",
            })
      }
      renderBody={() => (
        <SuggestMeetingTimesGroup>
          {interval.options?.map((option) => (
            <SuggestMeetingTimesGroupItem key={option.start}>
              <SuggestMeetingTimesItem
                isActive={parse(option.start) === start}
                onClick={() => move(option, getResourceEmails({ resources }))}
              >
                {formatMeetingInterval(parse(option.start), parse(option.end))}
              </SuggestMeetingTimesItem>
              <SuggestMeetingTimesDueDate text="optionDueDate" dueDate={option.dueDate} />
            </SuggestMeetingTimesGroupItem>
          ))}
        </SuggestMeetingTimesGroup>
      )}
    />
  );
}
