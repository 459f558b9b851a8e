import { Children, type ReactNode, useRef } from "react";
import { countInRow } from "./countInRow.ts";
import styles from "./EventActionBar.module.css";
import { MoreButtons } from "./MoreButtons.tsx";
import { type OuterButtonsProps, useOuterButtons } from "./useOuterButtons.tsx";
import { useWidth } from "./useWidth.ts";

interface EventActionBarProps extends OuterButtonsProps {
  /** The buttons that change the event; they always stand in sight. */
  children?: ReactNode;
}

/** The right part of an event's footer. */
export function EventActionBar({ children, ...props }: EventActionBarProps) {
  const row = useRef<HTMLDivElement>(null);
  const width = useWidth(row);
  const buttons = useOuterButtons(props);
  const count = countInRow(buttons.length, width);
  const others = buttons.slice(count).filter((button) => button !== null);
  return (
    <div className={styles.wrap}>
      <div ref={row} className={styles.optional}>
        {width > 0 && (
          <>
            {buttons.slice(0, count)}
            {others.length > 0 && <MoreButtons>{others}</MoreButtons>}
          </>
        )}
      </div>
      {Children.toArray(children).map((child, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the children have keys of their own
        <div key={place} className={styles.cell}>
          {child}
        </div>
      ))}
    </div>
  );
}
