/*
 * Draws the offered rows as a listbox and turns what the pointer does into calls of its owner. It
 * keeps no highlight of its own: onHighlight reports a row, the owner hands it back as
 * `highlighted`, and that row is drawn marked and scrolled into view. `items` and `rows` run in
 * parallel, so one index means the same suggestion in both.
 */
import { type MouseEvent, type ReactNode, useLayoutEffect, useRef } from "react";
import { classNames } from "../../../mail/shared/classNames.ts";
import { scrollIntoViewIfNeeded } from "../../common/scrollIntoViewIfNeeded.ts";
import type { Row } from "./choice.ts";
import styles from "./SuggestList.module.css";

interface SuggestListProps<Item> {
  id: string;
  items: readonly Item[];
  rows: readonly Row[];
  /** -1 for none. */
  highlighted: number;
  onHighlight: (index: number) => void;
  onChoose: (item: Item) => void;
  renderSuggestion: (item: Item, isHighlighted: boolean) => ReactNode;
}

/** What appears under a resting pointer hears of it, too. */
export const isMoved = ({ movementX, movementY }: MouseEvent) => movementX !== 0 || movementY !== 0;

/**
 * The input names the highlighted row by this id in aria-activedescendant, so the rows must take
 * theirs from here as well.
 */
export const getRowId = (listId: string, index: number) => `${listId}-${index}`;

/** The rows below an input, which keeps the focus. */
export function SuggestList<Item>(props: SuggestListProps<Item>) {
  const { id, items, rows, highlighted, onHighlight, onChoose } = props;
  const current = useRef<HTMLDivElement>(null);
  const pointer = useRef<{ clientX: number; clientY: number }>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another row is another element
  useLayoutEffect(() => {
    // With -1 no row holds the ref, and there is nothing to scroll to.
    if (current.current) {
      scrollIntoViewIfNeeded(current.current, { block: "nearest" });
    }
  }, [highlighted]);

  return (
    <div
      id={id}
      role="listbox"
      className={classNames("qa-Suggest-Items", styles.items)}
      onMouseDown={(event) => event.preventDefault()}
    >
      {items.map((item, index) => {
        const isHighlighted = index === highlighted;
        const isDisabled = rows[index]?.isDisabled;
        return (
          <div
            // biome-ignore lint/suspicious/noArrayIndexKey: each answer is a new list
            key={index}
            id={getRowId(id, index)}
            role="option"
            tabIndex={-1}
            aria-selected={isHighlighted}
            ref={isHighlighted ? current : undefined}
            className={classNames(
              "qa-Suggest-Item",
              styles.item,
              isHighlighted && styles.highlighted,
              isDisabled && styles.disabled,
            )}
            {...(!isDisabled && {
              onClick: () => onChoose(item),
              onMouseMove: (event: MouseEvent) => {
                pointer.current = event;
                // A list that opens under a still pointer may get a move of 0 by 0, and the row
                // offered to Enter stays highlighted.
                if (!isHighlighted && isMoved(event)) {
                  onHighlight(index);
                }
              },
              onMouseLeave: ({ clientX, clientY }: MouseEvent) => {
                // A row that goes from under the pointer is left, too, and tells of no movement.
                const last = pointer.current;
                // Last moved at 40, 90: if the list scrolls and the row is left at 40, 90, the
                // highlight stays with the keys; left at 40, 130, it is dropped.
                if (last && (last.clientX !== clientX || last.clientY !== clientY)) {
                  onHighlight(-1);
                }
              },
            })}
          >
            {props.renderSuggestion(item, isHighlighted)}
          </div>
        );
      })}
    </div>
  );
}
