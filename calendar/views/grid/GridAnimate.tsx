/*
 * Gives the content of each period its own keyed element, so that a new start mounts a fresh one,
 * which slides in while the old one leaves. The direction comes from comparing the new start with
 * the last one, which is kept in a ref between renders.
 */
import { type ReactNode, useRef, type WheelEventHandler } from "react";
import { classNames } from "../../../mail/shared/classNames.ts";
import { styleSize } from "../../common/styleVariables.ts";
import { TransitionWrapper } from "../../common/TransitionWrapper.tsx";
import styles from "./GridAnimate.module.css";

const DURATION = styleSize("grid_transitionDuration");

interface GridAnimateProps {
  /** Start of the shown period; another one slides in from the side where it lies in time. */
  start: number;
  className: string | undefined;
  children: ReactNode;
  onWheel?: WheelEventHandler;
}

export function GridAnimate({ start, className, children, onWheel }: GridAnimateProps) {
  const shown = useRef({ start, isForward: true, zIndex: 0 });
  const last = shown.current;
  // Written while rendering, and only for another start: a redraw of the same period keeps its
  // direction and zIndex. The first change raises zIndex from 0 to 1.
  if (start !== last.start) {
    shown.current = { start, isForward: start > last.start, zIndex: last.zIndex + 1 };
  }
  const { isForward, zIndex } = shown.current;
  return (
    <TransitionWrapper
      component="div"
      className={classNames(
        styles.wrap,
        isForward ? styles.navigatingForward : styles.navigatingBackward,
      )}
      transitionName={{ appear: styles.appear, enter: styles.enter }}
      transitionLeaveTimeout={DURATION}
      {...(onWheel && { onWheel })}
    >
      <div key={start} className={classNames(className, styles.target)} style={{ zIndex }}>
        {children}
      </div>
    </TransitionWrapper>
  );
}
