/*
 * Wraps each item's chip in a keyed element; the email is the key, so emails must not repeat, and
 * the place in the list stands in where there is none.
 */
import type { ReactNode } from "react";
import styles from "./ZqbbleList.module.css";

export interface ZqbbleListProps<Item> {
  list: readonly Item[];
  renderZqbble(item: Item): ReactNode;
}

/** Chips in as many lines as they need. */
export const ZqbbleList = <Item extends { email?: string }>({
  list,
  renderZqbble,
}: ZqbbleListProps<Item>) => (
  <div className={styles.wrap}>
    {list.map((item, place) => (
      <div key={item.email ?? place} className={styles.item}>
        {renderZqbble(item)}
      </div>
    ))}
  </div>
);
