/*
 * Turns tooltip properties into those of a Popup, which is looked up in the registry under the
 * block's name. The content goes into an element with the tooltip's role, and the backdrop is
 * drawn through the popup's hook for its tail. No state is kept here: the caller decides `visible`
 * and hears of closing through `onClose`, as TooltipStateful does.
 */
import type { ComponentType, MouseEventHandler, ReactNode, Ref } from "react";
import { cn } from "../core/cn.ts";
import { useComponentRegistry } from "../registry/registry.tsx";
import type { AnchorProps, CloseHandler, PopupProps, PortalScope } from "../types.ts";
import "./Tooltip.css";

export const cnTooltip = cn("Tooltip");

export interface TooltipProps extends AnchorProps {
  visible?: boolean | undefined;
  hasTail?: boolean | undefined;
  keepMounted?: boolean | undefined;
  scope?: PortalScope | undefined;
  zIndex?: number | undefined;
  /** Its colours. */
  state?: "success" | "warning" | "alert" | undefined;
  id?: string | undefined;
  onClose?: CloseHandler | undefined;
  onClick?: MouseEventHandler<HTMLDivElement> | undefined;
  innerRef?: Ref<HTMLDivElement> | undefined;
  className?: string | undefined;
  children?: ReactNode;
  size?: "s" | "m" | "l" | undefined;
  view?: "default" | undefined;
}

interface TooltipParts {
  Popup: ComponentType<PopupProps>;
}

/** Lies behind the content and paints box and tail in one colour. */
export function TooltipBackdrop({ children }: { children?: ReactNode }) {
  return <div className={cnTooltip("Backdrop")}>{children}</div>;
}

/**
 * Properties not named here go no further. `size` and `view` are among them, so a wrapper has to
 * turn them into classes that arrive in `className`.
 */
export function Tooltip({
  anchor,
  boundary,
  children,
  className,
  direction,
  hasTail = false,
  id,
  innerRef,
  keepMounted,
  mainOffset,
  modifiers,
  onClick,
  onClose,
  scope,
  secondaryOffset,
  state,
  tailOffset,
  viewportOffset,
  visible,
  zIndex,
}: TooltipProps) {
  const { Popup } = useComponentRegistry<TooltipParts>(cnTooltip());
  // Without a `mainOffset` the distance is 4, or 0 when there is a tail; a given 0 falls back to
  // the same rule, so it becomes 4 without a tail. The backdrop is drawn in either case and is
  // merely empty when `hasTail` is false.
  return (
    <Popup
      anchor={anchor}
      boundary={boundary}
      className={cnTooltip({ visible, state }, [className])}
      direction={direction}
      hasTail={hasTail}
      innerRef={innerRef}
      keepMounted={keepMounted}
      mainOffset={mainOffset || (hasTail ? 0 : 4)}
      modifiers={modifiers}
      onClick={onClick}
      onClose={onClose}
      scope={scope}
      secondaryOffset={secondaryOffset}
      tailOffset={tailOffset}
      target="anchor"
      unstable_onRenderTail={(tail) => <TooltipBackdrop>{hasTail && tail}</TooltipBackdrop>}
      view="default"
      viewportOffset={viewportOffset}
      visible={visible}
      zIndex={zIndex}
    >
      <div role="tooltip" id={id} className={cnTooltip("Content")}>
        {children}
      </div>
    </Popup>
  );
}
Tooltip.displayName = cnTooltip();
