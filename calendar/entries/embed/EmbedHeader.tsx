/*
 * Shows the title, the date picker, the grid navigation and the choice of view. It keeps no state
 * of its own: the date and the view are read from the store, and choosing a view changes the
 * address instead of dispatching an action.
 */
import { useSelector } from "react-redux";
import { NamedGroup } from "../../common/controls/NamedGroup.tsx";
import { DatePicker } from "../../common/datePicker/DatePicker.tsx";
import { showDate } from "../../common/router.tsx";
import { toDateText } from "../../core/dates/dates.ts";
import { getEmbedTitle } from "../../core/embed/selectors.ts";
import { appHistory } from "../../core/router/appHistory.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { VornRadioButton } from "../../kit/wrappers/index.ts";
import { getShownPeriod } from "../../views/grid/gridPeriod.ts";
import { GRID_VIEWS } from "../../views/grid/gridSettings.ts";
import { HeaderGridNav } from "../../views/grid/header/HeaderGridNav.tsx";
import styles from "./Embed.module.css";

export function EmbedHeader() {
  // Taking the start inside the selector lets useSelector compare just that value, so other
  // changes to the period don't redraw the header.
  const start = useSelector((state: CalendarState) => getShownPeriod(state).start);
  const view = useSelector(({ grid }: CalendarState) => grid.currentView);
  const title = useSelector(getEmbedTitle);
  // Replacing adds no step to the browser's history. Spreading the location keeps the query, so
  // "/embed/week?show_date=2026-06-08" becomes "/embed/month?show_date=2026-06-08", and a token in
  // it isn't lost.
  const showView = (name: string) =>
    appHistory.replace({ ...appHistory.location, pathname: `/embed/${name}` });
  // A null from the picker is ignored and leaves the shown date as it is.
  return (
    <header className={styles.header}>
      <h1 className={styles.title}>{title}</h1>
      <div className={styles.controls}>
        <NamedGroup name={Localizer.get("common", "chooseDate")} className={styles.date}>
          <DatePicker
            width="available"
            selected={start}
            onChange={(date) => date !== null && showDate(toDateText(date))}
          />
        </NamedGroup>
        <HeaderGridNav />
        <VornRadioButton view="default" freeWidth value={view ?? undefined} onChange={showView}>
          {GRID_VIEWS.map((name) => (
            <VornRadioButton.Radio key={name} value={name}>
              {Localizer.get("settings", `views_${name}`)}
            </VornRadioButton.Radio>
          ))}
        </VornRadioButton>
      </div>
    </header>
  );
}
