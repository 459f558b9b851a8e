import { type ComponentType, type ReactNode, useRef, useState } from "react";
import { canUseDOM } from "../core/dom.ts";
import { useIsomorphicLayoutEffect } from "../core/hooks.ts";
import { noop } from "../core/noop.ts";
import { useComponentRegistry } from "../registry/registry.tsx";
import { usePreventScroll } from "../scrollLock/usePreventScroll.ts";
import type { PopupProps } from "../types.ts";
import { cnDrawer } from "./cnDrawer.ts";
import { DrawerContent } from "./DrawerContent.tsx";
import { useClientHeight } from "./useClientHeight.ts";
import { useSpring } from "./useSpring.ts";
import "./Drawer.css";

interface DrawerAnimation {
  /** The curtain follows a finger exactly, without the spring. */
  dragImmediate?: boolean | undefined;
  disabled?: boolean | undefined;
  tension?: number | undefined;
  friction?: number | undefined;
}

export interface DrawerProps
  extends Pick<PopupProps, "className" | "innerRef" | "keepMounted" | "scope" | "zIndex"> {
  visible?: boolean | undefined;
  /** The drawer asks to be closed: its overlay was tapped or its curtain dragged away. */
  onClose?: (() => void) | undefined;
  /** A closing that the drawer asked for is over. */
  onCloseEnd?: (() => void) | undefined;
  /** The window's edge that the curtain comes from. */
  direction?: "bottom" | "left" | "right" | undefined;
  /** Opened from another drawer. */
  nested?: boolean | undefined;
  animation?: DrawerAnimation | undefined;
  dragDisabled?: boolean | undefined;
  /** The curtain's greatest height, or width when it comes from a side. */
  maxSize?: number | string | undefined;
  titleComponent?: ReactNode;
  children?: ReactNode;
  view?: "default" | undefined;
}

interface DrawerParts {
  Popup: ComponentType<PopupProps>;
}

const prefersStillness = () =>
  canUseDOM() && matchMedia("(prefers-reduced-motion: reduce)").matches;

/** A sheet over the page, for fingers. */
export function Drawer(props: DrawerProps) {
  const { visible = false, direction = "bottom", onClose = noop, onCloseEnd = noop } = props;
  const { dragImmediate, disabled, tension = 230, friction = 24 } = props.animation ?? {};
  const { Popup } = useComponentRegistry<DrawerParts>(cnDrawer());
  const height = useClientHeight();
  usePreventScroll({ enabled: visible });

  const [progress, setProgress] = useState(0);
  const [isDragged, setSpringDisabled] = useState(false);
  const immediate = disabled || (dragImmediate && isDragged) || prefersStillness();
  const springValue = useSpring(progress, tension, friction, immediate);
  const isShown = springValue > 0;

  useIsomorphicLayoutEffect(() => {
    setSpringDisabled(false);
    setProgress(visible ? 1 : 0);
  }, [visible, dragImmediate, disabled, tension, friction]);

  // Kept here and not in the content, which may leave the page as soon as the drawer is closed.
  const isClosing = useRef(false);
  const close = () => {
    isClosing.current = true;
    onClose();
  };
  useIsomorphicLayoutEffect(() => {
    if (isClosing.current && springValue === 0) {
      isClosing.current = false;
      onCloseEnd();
    }
  });

  return (
    <Popup
      className={cnDrawer({ visible: isShown, direction, nested: props.nested }, [props.className])}
      visible={isShown}
      innerRef={props.innerRef}
      style={{ height }}
      keepMounted={props.keepMounted}
      zIndex={props.zIndex}
      scope={props.scope}
    >
      <DrawerContent
        {...props}
        springValue={springValue}
        close={close}
        setProgress={setProgress}
        setSpringDisabled={setSpringDisabled}
      />
    </Popup>
  );
}
Drawer.displayName = cnDrawer();
