/*
 * Gathers a day's shown events from the store, together with a function that adds what one box
 * needs: colour, whether it is over, and the user's office. The list is worked out again only when
 * the audience or the day's bucket changes.
 */
import { useMemo } from "react";
import { shallowEqual, useSelector } from "react-redux";
import type { EventType } from "../../core/events/EventData.ts";
import type { EventRecord } from "../../core/events/EventRecord.ts";
import { makeGetEventsInBucket } from "../../core/events/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { getAudience, listShownEvents, makeGetColor } from "../../views/grid/shownEvents.ts";

/** One subscription for all events of a day, and what their boxes need. */
export function useDayEvents(type: EventType, day: number) {
  const getEvents = useMemo(() => makeGetEventsInBucket(type, "day"), [type]);
  // Each run builds a new object. Comparing it field by field keeps the old `found` while nothing
  // in it differs, and the memo below depends on that.
  const found = useSelector(
    (state: CalendarState) => ({
      ...getAudience(state),
      held: getEvents(state, { timestamp: day })(),
    }),
    shallowEqual,
  );
  const events = useMemo(() => listShownEvents([found.held], found), [found]);
  const time = useSelector(({ datetime }: CalendarState) => datetime.time);
  const officeId = useSelector(({ settings }: CalendarState) => settings.currentOfficeId);
  const getColor = makeGetColor(found);
  // An event that ends at this very moment counts as past. While the time is unknown, none does.
  const describe = (event: EventRecord) => ({
    event,
    layerColor: getColor(event),
    isInPast: time !== null && event.end <= time,
    officeId,
  });
  return { events, describe };
}
