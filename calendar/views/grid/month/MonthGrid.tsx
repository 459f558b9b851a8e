/*
 * Shows a month as a header and one row for each week, and moves by a month when the wheel turns.
 * The month's start comes from the store, and the rows and their share of the measured height
 * follow from it. The wheel and the "more" click don't set the start themselves: they push an
 * address to the history.
 */
import { debounce } from "es-toolkit/compat";
import { memo, type RefObject, useEffect, useMemo, useRef, type WheelEvent } from "react";
import { useSelector } from "react-redux";
import { add, getFields } from "../../../core/dates/dates.ts";
import { appHistory } from "../../../core/router/appHistory.ts";
import type { CalendarState } from "../../../core/store/state.ts";
import { RumHeroElement } from "../../../core/ui/RumHeroElement.tsx";
import { useGridPopups } from "../contracts.ts";
import { getDateSearch, getDayAddress } from "../dayAddress.ts";
import { GridAnimate } from "../GridAnimate.tsx";
import { getGridStart } from "../gridPeriod.ts";
import { useGridSettings } from "../gridSettings.ts";
import { useCellCreation } from "../useCellCreation.ts";
import { useHeight } from "../useHeight.ts";
import { getMonthRows } from "./getMonthRows.ts";
import styles from "./MonthGrid.module.css";
import { MonthGridHeader } from "./MonthGridHeader.tsx";
import { MonthGridRow } from "./MonthGridRow.tsx";

/**
 * Both in milliseconds. Turns that come every 100 ms never leave a gap of 150, so without the
 * second limit a long spin would have no effect until it ended.
 */
const WHEEL_PAUSE = 150;
const WHEEL_PERIOD = 1000;

function MonthGrid() {
  const start = useSelector(getGridStart);
  // Held here and not in Month, so that a newly mounted Month can start from the height an earlier
  // one found.
  const knownHeight = useRef<number | null>(null);
  const turnWheel = useWheel(start);
  return (
    <GridAnimate start={start} className={styles.wrap} onWheel={turnWheel}>
      <Month start={start} knownHeight={knownHeight} />
    </GridAnimate>
  );
}

export default RumHeroElement(MonthGrid);

interface MonthProps {
  start: number;
  /** Of the rows together; each new month begins with it and is drawn once. */
  knownHeight: RefObject<number | null>;
}

const Month = memo(({ start, knownHeight }: MonthProps) => {
  const { baseUrl } = useGridSettings();
  const { createOn } = useCellCreation();
  const today = useSelector(({ datetime }: CalendarState) => datetime.date);
  const box = useRef<HTMLDivElement>(null);
  const height = useHeight(box, knownHeight);
  // The count varies: with weeks from Monday, February 2021 takes 4 rows and March 2026 takes 6,
  // so a height of 600 gives each row 150 or 100.
  const rows = getMonthRows(start);
  // Stays the same function while baseUrl does; a new one on each render would make the memo of
  // the rows useless.
  const showDay = useMemo(
    () => (date: number) => appHistory.push(getDayAddress(baseUrl, date)),
    [baseUrl],
  );
  return (
    <>
      <MonthGridHeader />
      <div ref={box} className={styles.rows}>
        {rows.map((row) => (
          <MonthGridRow
            key={row}
            start={row}
            monthNumber={getFields(start).month}
            height={height === null ? null : height / rows.length}
            today={today}
            onCellClick={createOn}
            onMoreClick={showDay}
          />
        ))}
      </div>
    </>
  );
});
Month.displayName = "Month";

/** Turns of the wheel lead to the next month once they pause, or each second. */
function useWheel(start: number) {
  const { todosPopupClose, previewPopupClose } = useGridPopups();
  const shown = useRef(start);
  // The delayed function reads the month from this ref when it fires. It therefore counts from the
  // month shown at that moment and needn't be built anew for each month, which would lose a
  // pending turn.
  shown.current = start;
  const turn = useMemo(
    () =>
      debounce(
        (deltaY: number) => {
          // A sideways turn has a deltaY of 0: the month stays, but the popups are closed all the
          // same.
          if (deltaY !== 0) {
            // Only the sign of the last turn counts, so a deltaY of 240 moves by one month, just
            // as 3 does.
            const month = add(shown.current, Math.sign(deltaY), "month");
            appHistory.push({ search: getDateSearch(month) });
          }
          todosPopupClose();
          previewPopupClose();
        },
        WHEEL_PAUSE,
        { maxWait: WHEEL_PERIOD },
      ),
    [todosPopupClose, previewPopupClose],
  );
  // Drops a pending turn on unmount, which would otherwise push an address after the grid is gone.
  useEffect(() => turn.cancel, [turn]);
  return (event: WheelEvent) => {
    // With Ctrl the browser zooms.
    if (!event.ctrlKey) {
      turn(event.deltaY);
    }
  };
}
