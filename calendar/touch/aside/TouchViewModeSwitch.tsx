/*
 * Switches the phone calendar between the grid and the schedule. A choice first tells the parent,
 * which can close the menu, and after a pause sends the goal, saves the mode and moves to the
 * matching address. The button marked as chosen follows the current route, not the saved setting.
 */
import { debounce } from "es-toolkit";
import { useMemo } from "react";
import { useSelector, useStore } from "react-redux";
import { appHistory } from "../../core/router/appHistory.ts";
import { SCHEDULE_ROUTE } from "../../core/schedule/actions.ts";
import { settingsActions } from "../../core/settings/actions.ts";
import { VIEW_MODES, type ViewMode } from "../../core/settings/SettingsRecord.ts";
import { isScheduleRoute } from "../../core/settings/selectors.ts";
import { isOffline } from "../../core/status/selectors.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { VornRadioButton } from "../../kit/wrappers/index.ts";
import type { SendMetric } from "./TouchAside.tsx";

const { GRID, SCHEDULE } = VIEW_MODES;
/** The menu has left by then. */
const DELAY = 200;

/** Between the hours of a day and the agenda. */
export function TouchViewModeSwitch(props: { onChange(): void; sendMetric: SendMetric }) {
  const { onChange, sendMetric } = props;
  // The store itself is taken, because the delayed function must read the state of the moment it
  // runs in, not that of a render.
  const store = useStore<CalendarState>();
  // It still runs when the menu is gone, and only for the last choice.
  // biome-ignore lint/correctness/useExhaustiveDependencies: one for the life of the menu
  const show = useMemo(
    () =>
      debounce((touchViewMode: ViewMode) => {
        const isSchedule = touchViewMode === SCHEDULE;
        sendMetric("Переключения режима отображения", isSchedule ? "Расписание" : "Сетка");
        // Being offline is checked only now, so a connection lost during the pause counts too.
        store.dispatch(
          settingsActions.updateSettings({
            values: { touchViewMode },
            options: { optimisticUpdate: isOffline(store.getState()) },
          }),
        );
        appHistory.push(isSchedule ? SCHEDULE_ROUTE : "/day");
      }, DELAY),
    [],
  );
  return (
    <VornRadioButton
      width="max"
      view="default"
      freeWidth
      value={useSelector(isScheduleRoute) ? SCHEDULE : GRID}
      onChange={(value) => {
        // The parent hears of it at once, while show only starts the wait. A second tap within 200
        // ms starts it again, so grid and then schedule gives one update, to the schedule.
        onChange();
        show(value === SCHEDULE ? SCHEDULE : GRID);
      }}
    >
      <VornRadioButton.Radio value={GRID}>{Localizer.get("common", "grid")}</VornRadioButton.Radio>
      <VornRadioButton.Radio value={SCHEDULE}>
        {Localizer.get("common", "schedule")}
      </VornRadioButton.Radio>
    </VornRadioButton>
  );
}
