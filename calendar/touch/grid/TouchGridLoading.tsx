import { useSelector } from "react-redux";
import { LoadingBar } from "../../common/controls/LoadingBar.tsx";
import type { CalendarState } from "../../core/store/state.ts";
import styles from "./TouchGridLoading.module.css";

/** Lies over the top of the day while something is on its way. */
export const TouchGridLoading = () =>
  useSelector(({ grid }: CalendarState) => grid.eventsLoading || grid.todosLoading) ? (
    <div className={styles.wrap}>
      <LoadingBar />
    </div>
  ) : null;
