import { useSelector } from "react-redux";
import { LoadingBar } from "../../common/controls/LoadingBar.tsx";
import type { CalendarState } from "../../core/store/state.ts";
import styles from "./GridLoading.module.css";

/** A stripe over the grid's top edge while something is on its way. */
export function GridLoading() {
  const isLoading = useSelector(
    ({ grid }: CalendarState) => grid.eventsLoading || grid.todosLoading,
  );
  return isLoading ? (
    <div className={styles.wrap}>
      <LoadingBar size="s" />
    </div>
  ) : null;
}
