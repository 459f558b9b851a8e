/*
 * Draws a button with the number of a day's further items and hands the date of that day to the
 * caller when it is clicked.
 */
import type { CSSProperties, MouseEvent } from "react";
import { classNames } from "../../../../mail/shared/classNames.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import type { MoreItem } from "../layout/GridItem.ts";
import styles from "./GridMore.module.css";

interface GridMoreProps {
  moreGroup: MoreItem;
  onMoreClick: (date: number) => void;
  className?: string | undefined;
  style: CSSProperties;
}

/** How many items a day has beside those that are shown. */
export function GridMore({ moreGroup, onMoreClick, className, style }: GridMoreProps) {
  const handleClick = (event: MouseEvent) => {
    // Keeps the click from React handlers on the elements around the button, so that it counts
    // only as a click on the counter.
    event.stopPropagation();
    onMoreClick(moreGroup.date);
  };
  return (
    <button
      type="button"
      className={classNames(styles.wrap, className, "qa-GridMore")}
      style={style}
      onClick={handleClick}
    >
      {Localizer.get("grid", "moreEvents", { count: moreGroup.count })}
    </button>
  );
}
