/*
 * Lays out two panes with a divider whose position is kept as percentages. Pressing the divider
 * starts a drag, moving updates the sizes, and releasing or cancelling measures the result and
 * stores it through writeSplitSizes. The right pane is a render function so that it can learn
 * whether a drag is going on.
 */
import { type PointerEvent, type ReactNode, useRef, useState } from "react";
import { classNames } from "../../../mail/shared/classNames.ts";
import styles from "./SpaceshipSplit.module.css";
import { readSplitSizes, type SplitSizes, writeSplitSizes } from "./splitSizes.ts";

interface SpaceshipSplitProps {
  left: ReactNode;
  renderRight: (isDragging: boolean) => ReactNode;
}

/** The form and the timeline side by side, with a divider to drag. */
export function SpaceshipSplit({ left, renderRight }: SpaceshipSplitProps) {
  // The function itself is passed, so React calls it only for the first render.
  const [sizes, setSizes] = useState(readSplitSizes);
  const [isDragging, setIsDragging] = useState(false);
  const split = useRef<HTMLDivElement>(null);
  const form = useRef<HTMLDivElement>(null);

  const getSizes = (x: number): SplitSizes => {
    const { left: start, width } = split.current?.getBoundingClientRect() ?? new DOMRect();
    // With the container starting at 100 and 1000 wide, a pointer at 500 gives 40 on the left and
    // 60 on the right. Nothing is limited here; the style of the form pane does that.
    const share = (100 * (Math.round(x) - start)) / width;
    return { left: share, right: 100 - share };
  };
  const handlePress = (event: PointerEvent<HTMLElement>) => {
    if (event.button === 0) {
      event.preventDefault();
      // Keeps move and release events coming to the divider when the pointer runs ahead of it,
      // since the handlers are attached only there.
      event.currentTarget.setPointerCapture(event.pointerId);
      setIsDragging(true);
    }
  };
  const handleMove = (event: PointerEvent) => {
    if (isDragging) {
      setSizes(getSizes(event.clientX));
    }
  };
  const handleRelease = () => {
    // The pane's width is clamped, so the pointer may be far beyond the divider. In a container
    // 1600 wide, a pointer at 80% leaves the basis at 50%, and measuring the pane's edge avoids
    // storing the 80.
    if (isDragging && form.current) {
      // Where the divider stands, not where the pointer has gone.
      const next = getSizes(form.current.getBoundingClientRect().right);
      setSizes(next);
      writeSplitSizes(next);
      setIsDragging(false);
    }
  };

  return (
    <div ref={split} className={classNames(styles.split, isDragging && styles.dragging)}>
      <div
        ref={form}
        className={styles.form}
        style={{ flexBasis: `clamp(530px, ${sizes.left}%, 50%)` }}
      >
        {left}
      </div>
      <div
        className={styles.gutter}
        onPointerDown={handlePress}
        onPointerMove={handleMove}
        onPointerUp={handleRelease}
        onPointerCancel={handleRelease}
      />
      <div className={styles.timeline}>{renderRight(isDragging)}</div>
    </div>
  );
}
