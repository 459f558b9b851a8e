/*
 * Draws the strip of all-day items above the hours, collapsed to a fixed height or expanded to
 * hold its lines. The items are first laid out without a limit, because the number of lines
 * decides both the height and whether there is anything to expand; a collapsed strip then lays
 * them out again within its few rows. The user's choice starts from the shared ref or the setting,
 * and toggling writes it to the local state, to the ref and, where allowed, to the settings.
 */
import { type RefObject, useEffect, useRef, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { classNames } from "../../../../mail/shared/classNames.ts";
import { styleSize } from "../../../common/styleVariables.ts";
import { getWeekNumber } from "../../../core/dates/dates.ts";
import { settingsActions } from "../../../core/settings/actions.ts";
import type { CalendarState } from "../../../core/store/state.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { SvgIcon } from "../../../core/ui/SvgIcon.tsx";
import { useGridPopups } from "../contracts.ts";
import { useGridSettings } from "../gridSettings.ts";
import { layoutDateGridItems } from "../layout/layoutDateGridItems.ts";
import { GridItemsByDate } from "../row/GridItemsByDate.tsx";
import { useRowItems } from "../row/useRowItems.ts";
import { getAlldayHeight, getCollapsedHeight } from "./alldayHeight.ts";
import { ScrollHolder } from "./ScrollHolder.tsx";
import styles from "./WeekGridAllday.module.css";
import type { WeekGridHeaderProps } from "./WeekGridHeader.tsx";

/**
 * The height of one row of items, by which the collapsed height is divided to get a number of
 * rows.
 */
const LINE = styleSize("event_heightWithMargin");

/** What lasts all day, and the to-dos: one line of them, or all. */
export function WeekGridAllday(props: WeekGridHeaderProps) {
  const { start, view, days, today, onCellClick } = props;
  const { isExpanded, toggle } = useExpansion(props.lastExpansion);
  const { todosPopupClose, previewPopupClose } = useGridPopups();
  const { period, content, getColor } = useRowItems(start, view, true);

  const all = layoutDateGridItems(period.start, period.end, content);
  // Rows count from zero, so the last row 2 means 3 lines; the leading 0 keeps an empty strip from
  // yielding -Infinity.
  const lines = Math.max(0, ...all.map(({ row }) => row + 1));
  const hasTodos = all.some(({ kind }) => kind === "todos");
  const { height, isExpandable } = getAlldayHeight(lines, hasTodos, isExpanded);
  // The user's wish alone doesn't open the strip: with too few items it stays collapsed, while the
  // wish is kept for a period that has more.
  const isOpen = isExpandable && isExpanded;
  // With lines of 14 and a collapsed height of 28, the limit is 28 / 14 = 2 rows, the last of them
  // cleared for the counters; to-dos raise the height to 42 and the limit to 3.
  const items = isOpen
    ? all
    : layoutDateGridItems(period.start, period.end, content, {
        rowsLimit: getCollapsedHeight(hasTodos) / LINE,
        clearLastRow: true,
      });
  const isAnimated = useHadEvents(all.some(({ kind }) => kind === "event"));
  // Guards the expander and the counters alike, so that a press on a strip with nothing more to
  // show doesn't flip the stored choice.
  const toggleIfPossible = () => isExpandable && toggle();
  const closePopups = () => {
    todosPopupClose();
    previewPopupClose();
  };

  return (
    <div
      className={classNames(
        styles.wrap,
        hasTodos && styles.withTodos,
        isAnimated && styles.animated,
      )}
      style={{ height }}
    >
      <Expander
        week={view === "week" ? start : null}
        isExpandable={isExpandable}
        isExpanded={isOpen}
        onClick={toggleIfPossible}
      />
      <div className={styles.cells}>
        {days.map((day) => (
          <div
            key={day}
            className={classNames(
              styles.cell,
              view === "week" && day === today && styles.cell_current,
            )}
          />
        ))}
      </div>
      <ScrollHolder />
      <div
        className={classNames(styles.itemsWrap, isOpen && styles.itemsWrap_scrollable)}
        onScroll={closePopups}
      >
        <div className={`${styles.items} qa-WeekGridAllday-Events`} style={{ height }}>
          <GridItemsByDate
            className={styles.row}
            period={period}
            view={view}
            items={items}
            getColor={getColor}
            onCellClick={onCellClick}
            onMoreClick={toggleIfPossible}
          />
        </div>
        {!isOpen && <ScrollHolder />}
      </div>
    </div>
  );
}

/** Begins as the user left it: in the period before, or on the last visit. */
function useExpansion(lastExpansion: RefObject<boolean | null>) {
  const dispatch = useDispatch();
  const { shouldUpdateSettings } = useGridSettings();
  const setting = useSelector(({ settings }: CalendarState) => settings.isAlldayExpanded);
  // Only null falls back to the setting; a false in the ref is a choice and wins. The value is
  // read once, on mounting, so a later change of the setting doesn't move a strip already shown.
  const [isExpanded, setIsExpanded] = useState(lastExpansion.current ?? setting);
  const toggle = () => {
    const isAlldayExpanded = !isExpanded;
    setIsExpanded(isAlldayExpanded);
    // The next period mounts its own state and starts from this value.
    lastExpansion.current = isAlldayExpanded;
    if (shouldUpdateSettings) {
      dispatch(settingsActions.updateSettings({ values: { isAlldayExpanded } }));
    }
  };
  return { isExpanded, toggle };
}

/** The strip grows to its first events without a movement. */
function useHadEvents(hasEvents: boolean): boolean {
  // The ref is set after the render, so the render that first has events still returns false and
  // the next one returns true. It never goes back to false while the strip is mounted.
  const hadEvents = useRef(false);
  useEffect(() => {
    hadEvents.current ||= hasEvents;
  });
  return hadEvents.current;
}

interface ExpanderProps {
  /** Start of the week, when one is shown. */
  week: number | null;
  isExpandable: boolean;
  isExpanded: boolean;
  onClick: () => void;
}

/**
 * The button stays in place when there is nothing to expand, since it also holds the week number;
 * it then loses its hint, its arrow and its place in the tab order.
 */
function Expander({ week, isExpandable, isExpanded, onClick }: ExpanderProps) {
  const hasNumber = useSelector(({ settings }: CalendarState) => settings.showWeekNumber);
  const title = Localizer.get("grid", isExpanded ? "allDay_minimize" : "allDay_expand");
  return (
    <button
      type="button"
      className={classNames(
        styles.expander,
        isExpandable && styles.expander_expandable,
        isExpanded && styles.expander_expanded,
      )}
      title={isExpandable ? title : ""}
      tabIndex={isExpandable ? 0 : -1}
      onClick={onClick}
    >
      <span className={styles.expander_title} title={Localizer.get("grid", "weekNumberTitle")}>
        {week !== null &&
          hasNumber &&
          Localizer.get("grid", "weekNumberShort", { week: getWeekNumber(week) })}
      </span>
      {isExpandable && (
        <span className={styles.expander_toggle}>
          <SvgIcon glyph="arrowRight" />
        </span>
      )}
    </button>
  );
}
