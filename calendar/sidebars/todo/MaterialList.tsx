import { type ReactNode, type RefObject, useEffect, useRef, useState } from "react";
import { classNames } from "../../../mail/shared/classNames.ts";
import { watchSize } from "../../common/watchSize.ts";
import { useLatest } from "../../kit/blocks/Popup2/useLatest.ts";
import styles from "./MaterialList.module.css";

interface MaterialListProps {
  /** Gets the element that scrolls. */
  scroller: RefObject<HTMLDivElement | null>;
  className?: string | undefined;
  /** Told of every scroll, and when the content is as high as it was no more. */
  onMove?: (() => void) | undefined;
  children: ReactNode;
}

/** Scrolls what it holds. A shadow at an end says that it goes on there. */
export function MaterialList({ scroller, className, onMove, children }: MaterialListProps) {
  const content = useRef<HTMLDivElement>(null);
  const [hasMoreAbove, setHasMoreAbove] = useState(false);
  const [hasMoreBelow, setHasMoreBelow] = useState(false);

  const update = useLatest(() => {
    const { scrollTop = 0, scrollHeight = 0, clientHeight = 0 } = scroller.current ?? {};
    if (clientHeight > 0) {
      setHasMoreAbove(scrollTop > 0);
      // Heights are whole pixels, the way that was scrolled isn't.
      setHasMoreBelow(scrollHeight - clientHeight - scrollTop >= 1);
    }
    onMove?.();
  });
  useEffect(() => {
    const stops = [scroller, content].map(({ current }) =>
      watchSize(current, () => update.current()),
    );
    return () => {
      for (const stop of stops) {
        stop();
      }
    };
  }, [scroller, update]);

  return (
    <div className={classNames(styles.wrap, className)}>
      <div className={classNames(styles.shadow, styles.top, hasMoreAbove && styles.isShown)} />
      <div ref={scroller} className={styles.block} onScroll={() => update.current()}>
        <div ref={content}>{children}</div>
      </div>
      <div className={classNames(styles.shadow, styles.bottom, hasMoreBelow && styles.isShown)} />
    </div>
  );
}
