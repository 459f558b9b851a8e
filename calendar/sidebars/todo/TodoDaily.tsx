import { useLayoutEffect, useRef, useState } from "react";
import { useSelector } from "react-redux";
import { useUpdateEffect } from "../../../mail/kit/core/hooks.ts";
import { AnalyticsCounter } from "../../core/analytics/AnalyticsCounter.ts";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { getTodosOfDay, sortUncompletedByTitle } from "../../core/todo/selectors.ts";
import styles from "./TodoDaily.module.css";
import { TodoItem } from "./TodoItem.tsx";

export interface TodoDailyProps {
  /** The day, in milliseconds. */
  timestamp?: number;
  closePopup(): void;
}

const sendMetric = (goal: string) => AnalyticsCounter.send(["Тудушка", "Сетка.Попап", goal]);

/** What is to be done on one day, in the grid's popup. */
export function TodoDaily({ timestamp = 0, closePopup }: TodoDailyProps) {
  const todos = useSelector((state: CalendarState) => getTodosOfDay(state, timestamp));
  const items = sortUncompletedByTitle(todos);
  useUpdateEffect(() => {
    if (items.length === 0) {
      closePopup();
    }
  }, [todos]);

  // Rows stay under the pointer when one of them has gone.
  const frame = useRef<HTMLDivElement>(null);
  const [height, setHeight] = useState<number>();
  useLayoutEffect(() => {
    setHeight(frame.current?.offsetHeight);
    // The popup finds its place by the size that it has now.
    document.dispatchEvent(new Event("documentchange"));
  }, []);

  return (
    <div ref={frame} className={styles.wrap} style={{ height }}>
      <h3 className={styles.title}>{Localizer.get("grid", "todoPopupTitle")}</h3>
      <div className="qa-TodoDaily-Items">
        {items.map((item) => (
          <TodoItem key={item.uuid} item={item} sendMetric={sendMetric} />
        ))}
      </div>
    </div>
  );
}

export default TodoDaily;
