/*
 * Draws a button with the number of to-dos due on one day and opens their list through the popups
 * that the grid's context provides. A click is first reported to analytics; then the popup gets
 * the date and a target made from the view, the point of the click and the button itself.
 */
import type { CSSProperties, MouseEvent } from "react";
import { classNames } from "../../../../mail/shared/classNames.ts";
import { AnalyticsCounter } from "../../../core/analytics/AnalyticsCounter.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { useGridPopups } from "../contracts.ts";
import { getClickPoint } from "../event/getClickPoint.ts";
import { getGridPopupTarget } from "../event/getGridPopupTarget.ts";
import type { GridUnit } from "../gridSettings.ts";
import type { TodoGroupItem } from "../layout/GridItem.ts";
import styles from "./GridTodoGroup.module.css";

interface GridTodoGroupProps {
  todoGroup: TodoGroupItem;
  view: GridUnit;
  className?: string | undefined;
  style: CSSProperties;
}

/** How many to-dos are due on a day; a click lists them. */
export function GridTodoGroup({ todoGroup, view, className, style }: GridTodoGroupProps) {
  // With the functions of makeGridPopups nothing opens while an event is being created, though the
  // click is still reported.
  const { todosPopupOpen } = useGridPopups();
  const { dueDate, count } = todoGroup;
  const handleClick = (click: MouseEvent<HTMLElement>) => {
    AnalyticsCounter.send(["Тудушка", "Сетка.Попап", "клик по плашке"]);
    // The due date is the group's identity, as it is in the key that the row gives it.
    todosPopupOpen({
      id: dueDate,
      timestamp: dueDate,
      target: getGridPopupTarget("allday", view, getClickPoint(click), click.currentTarget),
    });
  };
  return (
    <button
      type="button"
      className={classNames(styles.wrap, className, "qa-GridTodoGroup")}
      style={style}
      onClick={handleClick}
    >
      {Localizer.get("grid", "todoCount", { count })}
    </button>
  );
}
