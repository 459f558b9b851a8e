/*
 * Puts one day together: the all-day strip on top, and below it a scrolling box with the ruler,
 * the timed events and the present-time line. The strip lies outside the scrolling box, so its
 * height decides where the hours begin on the screen.
 */
import { memo, type Ref } from "react";
import type { EventRecord } from "../../core/events/EventRecord.ts";
import { TouchGridAllday } from "./TouchGridAllday.tsx";
import { TouchGridCurrentTime } from "./TouchGridCurrentTime.tsx";
import styles from "./TouchGridDay.module.css";
import { TouchGridItemsByTime } from "./TouchGridItemsByTime.tsx";
import { TouchGridTimeRuler } from "./TouchGridTimeRuler.tsx";

interface TouchGridDayProps {
  start: number;
  /**
   * When false, the ruler is still drawn, so the box keeps its hours and can be scrolled while the
   * events are left out.
   */
  shouldRenderGridItems?: boolean;
  /** What scrolls. */
  timesRef: Ref<HTMLDivElement>;
  onEventClick(event: EventRecord): void;
  onScroll(): void;
}

/** One day: what lasts all of it above its hours. */
export const TouchGridDay = memo((props: TouchGridDayProps) => {
  const { start, shouldRenderGridItems = true, timesRef, onEventClick, onScroll } = props;
  // It is spread into the children, so this new object doesn't defeat their memo.
  const items = { start, onEventClick };
  return (
    <div className={styles.wrap}>
      {shouldRenderGridItems && <TouchGridAllday {...items} />}
      <div className={styles.times} ref={timesRef} onScroll={onScroll}>
        <div className={styles.rows}>
          <TouchGridTimeRuler />
          {shouldRenderGridItems && (
            <>
              <TouchGridItemsByTime {...items} className={styles.column} />
              <TouchGridCurrentTime start={start} />
            </>
          )}
        </div>
      </div>
    </div>
  );
});
TouchGridDay.displayName = "TouchGridDay";
