import { pick } from "es-toolkit";
import { useLayoutEffect, useMemo, useState } from "react";
import { shallowEqual, useSelector, useStore } from "react-redux";
import { startOf } from "../../core/dates/dates.ts";
import { makeEventFormSelectors } from "../../core/eventForm/selectors.ts";
import { ferrowActions } from "../../core/rooms/actions.ts";
import { getFerrowShowDate } from "../../core/rooms/selectors.ts";
import { getFeatures } from "../../core/status/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { TimelineFeaturesContext } from "../timeline/contexts.ts";
import styles from "./Ferrow.module.css";
import { FerrowSpaceship } from "./FerrowSpaceship.tsx";
import { makePanelActions } from "./makePanelActions.ts";
import { RoomMap } from "./RoomMap.tsx";
import type { PanelEvent } from "./roomLists.ts";

interface FerrowProps {
  form: string;
  canEdit: boolean;
}

/** Whatever else is typed into the form draws no panel. */
const getPanelEvent =
  (form: string) =>
  (state: CalendarState): PanelEvent | undefined => {
    const values = makeEventFormSelectors(form).getEventFormValues(state);
    return values && pick(values, ["start", "end", "isAllDay", "resources"]);
  };

/** The timeline of people and rooms beside the event's form. */
export function Ferrow({ form, canEdit }: FerrowProps) {
  const store = useStore<CalendarState>();
  const features = useSelector(getFeatures);
  const event = useSelector(getPanelEvent(form), shallowEqual);
  const { start = 0, end = start, isAllDay } = event ?? {};
  const booking = useMemo(() => {
    const day = startOf(start, "day");
    // Whole days have no band, and take a room for no time of the day.
    return isAllDay ? { start: day, end: day } : { start, end };
  }, [start, end, isAllDay]);
  const panel = useMemo(() => makePanelActions(store, form), [store, form]);
  const showDate = useSelector(getFerrowShowDate);
  // Until the panel has its day, the store holds that of the panel before.
  const [isStarted, setStarted] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the day of the event as it is now
  useLayoutEffect(() => {
    panel.showDay(start);
    setStarted(true);
    // At once, too: the next event's panel may be there already.
    return () => void store.dispatch(ferrowActions.resetFerrowState());
  }, [panel]);

  return (
    event && (
      <TimelineFeaturesContext value={features}>
        <div className={styles.panel}>
          <RoomMap />
          <FerrowSpaceship
            form={form}
            event={event}
            booking={booking}
            startDate={isStarted ? showDate : startOf(start, "day")}
            canEdit={canEdit}
            panel={panel}
          />
        </div>
      </TimelineFeaturesContext>
    )
  );
}
