/*
 * Joins one child element to a tooltip and keeps the open state between them. The child is cloned
 * with trigger handlers, a reference and a description id; the handlers drive useTooltipState,
 * whose `visible` goes to Tooltip, and the reference serves as its anchor. A child component
 * therefore has to pass these properties on to its element.
 */
import { Children, cloneElement, type ReactElement, type ReactNode, type Ref, useRef } from "react";
import { useForkRef } from "../core/refs.ts";
import { useUniqId } from "../core/useUniqId.ts";
import { Tooltip, type TooltipProps } from "./Tooltip.tsx";
import { useTooltipState } from "./useTooltipState.ts";

type Trigger = "hover" | "click" | "focus";
type Handler = (event: unknown) => void;

interface ChildProps {
  onClick?: Handler;
  onFocus?: Handler;
  onBlur?: Handler;
  onMouseEnter?: Handler;
  onMouseLeave?: Handler;
  ref?: Ref<Element>;
  innerRef?: Ref<Element>;
  "aria-describedby"?: string;
}

interface TooltipStatefulProps
  extends Omit<TooltipProps, "anchor" | "children" | "onClose" | "visible"> {
  /** The one element that the tooltip belongs to; it hears the triggers. */
  children: ReactElement<ChildProps>;
  content?: ReactNode;
  defaultVisible?: boolean | undefined;
  trigger?: Trigger | readonly Trigger[] | undefined;
  /** Milliseconds. */
  openDelay?: number | undefined;
  closeDelay?: number | undefined;
}

/**
 * The child's own handler runs first and gets the event. The added action is called without it, so
 * `open`, `close` and `toggle` receive no argument.
 */
function forkFn(own: Handler | undefined, added: () => void): Handler {
  return (event) => {
    own?.(event);
    added();
  };
}

/** The small framework keeps an element's reference beside the properties, the large one in them. */
function getOwnRef(child: ReactElement<ChildProps>, key: "ref" | "innerRef"): Ref<Element> {
  return child.props[key] ?? (key === "ref" ? Reflect.get(child, key) : null);
}

/** A tooltip that opens and closes by itself. */
export function TooltipStateful({
  children,
  content,
  defaultVisible,
  id,
  trigger = "hover",
  openDelay,
  closeDelay,
  ...rest
}: TooltipStatefulProps) {
  const uniqId = useUniqId("tooltip");
  // The child's `aria-describedby` and the tooltip's content must carry the same id, whether given
  // or generated.
  const tooltipId = id ?? uniqId;
  const { visible, open, close, toggle } = useTooltipState({
    openDelay,
    closeDelay,
    defaultVisible,
  });

  const child = Children.only(children);
  // The type of a plain element is a string such as "button", and it takes `ref`. A component gets
  // `innerRef` and must attach it, or the anchor stays null.
  const refKey = typeof child.type === "string" ? "ref" : "innerRef";
  const anchor = useRef<Element>(null);
  // cloneElement replaces the child's reference, so both are filled through one; without this the
  // owner's reference would stay empty.
  const ref = useForkRef(anchor, getOwnRef(child, refKey));

  const triggers = typeof trigger === "string" ? [trigger] : trigger;
  const own = child.props;
  // Just the properties to be replaced are collected. Handlers of triggers that are not listed
  // stay out, and cloning then leaves the child's own in place.
  const added: ChildProps = { [refKey]: ref, "aria-describedby": tooltipId };
  if (triggers.includes("click")) {
    added.onClick = forkFn(own.onClick, toggle);
  }
  if (triggers.includes("focus")) {
    added.onFocus = forkFn(own.onFocus, open);
    added.onBlur = forkFn(own.onBlur, close);
  }
  if (triggers.includes("hover")) {
    added.onMouseEnter = forkFn(own.onMouseEnter, open);
    added.onMouseLeave = forkFn(own.onMouseLeave, close);
  }

  return (
    <>
      {cloneElement(child, added)}
      <Tooltip {...rest} id={tooltipId} visible={visible} anchor={anchor} onClose={close}>
        {content}
      </Tooltip>
    </>
  );
}
