import { type CSSProperties, useRef } from "react";
import {
  cnDrawerContent,
  cnDrawerCurtain,
  cnDrawerDragObserver,
  cnDrawerHandle,
  cnDrawerOverlay,
  cnDrawerTitle,
} from "./cnDrawer.ts";
import type { DrawerProps } from "./Drawer.tsx";
import { useCurtainDrag } from "./useCurtainDrag.ts";

interface DrawerContentProps extends DrawerProps {
  /** How far the curtain is open: from 0 to 1, and while it settles a little beyond. */
  springValue: number;
  close: () => void;
  setProgress: (progress: number) => void;
  setSpringDisabled: (isDisabled: boolean) => void;
}

export function DrawerContent({
  visible = false,
  direction = "bottom",
  dragDisabled,
  maxSize,
  titleComponent,
  children,
  springValue,
  close,
  setProgress,
  setSpringDisabled,
}: DrawerContentProps) {
  const content = useRef<HTMLDivElement>(null);
  const isVertical = direction === "bottom";
  const sign = direction === "left" ? -1 : 1;
  const { dragProps } = useCurtainDrag({
    visible,
    dragDisabled,
    isVertical,
    sign,
    content,
    close,
    setProgress,
    setSpringDisabled,
  });

  const opacity = Math.max(springValue, 0);
  const shift = `${(1 - springValue) * 100 * sign}%`;
  // At rest nothing but its size: text in a layer of its own would be blurred.
  const movement: CSSProperties | undefined =
    springValue === 1
      ? undefined
      : {
          transform: `translate3d(${isVertical ? `0, ${shift}` : `${shift}, 0`}, 0)`,
          willChange: "transform",
        };
  const curtain = { ...movement, [isVertical ? "maxHeight" : "maxWidth"]: maxSize };

  return (
    <div {...dragProps} className={cnDrawerDragObserver()}>
      {/* biome-ignore lint/a11y/noStaticElementInteractions: a choice in the content closes too */}
      <div role="presentation" className={cnDrawerOverlay()} style={{ opacity }} onClick={close} />
      <div className={cnDrawerCurtain()} style={curtain}>
        <div className={cnDrawerHandle()} style={{ opacity }} />
        {titleComponent && <div className={cnDrawerTitle()}>{titleComponent}</div>}
        <div className={cnDrawerContent()} ref={content}>
          {children}
        </div>
      </div>
    </div>
  );
}
