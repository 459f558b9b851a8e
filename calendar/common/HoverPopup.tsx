/*
 * Shows a card after the pointer has rested on a trigger, and hides it with a short fade once the
 * pointer has been away. The hook holds one state and two timers; the component wires the hook's
 * functions into the mouse events of the trigger and the card. Cards nest through a context, which
 * passes the start and the cancelling of a close on to the card around.
 */
import {
  cloneElement,
  createContext,
  type ReactElement,
  type Ref,
  useContext,
  useEffect,
  useMemo,
  useRef,
  useState,
} from "react";
import { Tooltip, type TooltipProps } from "../kit/blocks/Tooltip/Tooltip.tsx";

const OPENING_DELAY = 150;
/** Long enough to come from the trigger to the card. */
const CLOSING_DELAY = 200;
/**
 * How long a closed card stays mounted, so that its fade can be seen.
 */
const FADING_TIME = 100;

interface TriggerProps {
  /**
   * Replaced in the clone by the ref that the card is placed by.
   */
  ref?: Ref<HTMLElement>;
  /** Told to components, which then look as if the pointer was on them. */
  hovered?: boolean | undefined;
  onClick?: (() => void) | undefined;
  onMouseEnter?: (() => void) | undefined;
  onMouseLeave?: (() => void) | undefined;
}

export interface HoverPopupProps
  extends Omit<TooltipProps, "anchor" | "visible" | "onMouseOver" | "onMouseLeave"> {
  /** An element, or a component that puts its `ref` on one. */
  trigger: ReactElement<TriggerProps>;
}

interface Closing {
  startClosing(): void;
  cancelClosing(): void;
}

/** The card around: it stays open as long as one that is opened from it. */
const EnclosingCard = createContext<Closing | null>(null);

/** A card beside its trigger, open while the pointer rests on either of them. */
export function HoverPopup({
  trigger,
  theme = "normal",
  size = "s",
  mainOffset = 12,
  ...props
}: HoverPopupProps) {
  const anchor = useRef<HTMLElement>(null);
  const { state, closing, ...card } = useHoverCard();
  const visible = state === "shown";
  const { onClick, onMouseEnter, onMouseLeave, hovered } = trigger.props;

  return (
    <EnclosingCard.Provider value={closing}>
      {cloneElement(trigger, {
        ref: anchor,
        onMouseEnter() {
          card.enterTrigger();
          onMouseEnter?.();
        },
        onMouseLeave() {
          card.leaveTrigger();
          onMouseLeave?.();
        },
        ...(onClick && {
          // Added only if the trigger has a handler of its own; a click on any other trigger
          // leaves the card open.
          onClick() {
            card.close();
            onClick();
          },
        }),
        ...(typeof trigger.type !== "string" && { hovered: hovered || visible }),
      })}
      {state !== "hidden" && props.children && (
        <Tooltip
          {...props}
          theme={theme}
          size={size}
          mainOffset={mainOffset}
          anchor={anchor}
          visible={visible}
          onMouseOver={closing.cancelClosing}
          onMouseLeave={closing.startClosing}
        />
      )}
    </EnclosingCard.Provider>
  );
}

function useHoverCard() {
  const enclosing = useContext(EnclosingCard);
  const [state, setState] = useState<"hidden" | "shown" | "fading">("hidden");
  // Lets the memoized functions below read the current state without being rebuilt at each change.
  const isShown = useRef(false);
  isShown.current = state === "shown";

  // The timers live in this closure, so they survive redraws. The stable result also keeps the
  // context's value the same.
  const card = useMemo(() => {
    let opening: number | undefined;
    let closing: number | undefined;
    const close = () => {
      window.clearTimeout(opening);
      window.clearTimeout(closing);
      closing = undefined;
      // Only a shown card fades; a hidden one has nothing to fade and stays hidden.
      setState((last) => (last === "shown" ? "fading" : last));
    };
    const startClosing = () => {
      // A timer that already runs is kept: leaving the trigger and then the card counts from the
      // first leave.
      closing ??= window.setTimeout(close, CLOSING_DELAY);
      enclosing?.startClosing();
    };
    const cancelClosing = () => {
      window.clearTimeout(closing);
      closing = undefined;
      enclosing?.cancelClosing();
    };
    return {
      close,
      closing: { startClosing, cancelClosing },
      enterTrigger() {
        // A fading card counts as not shown. It ends its 100 ms fade first, then opens anew 150 ms
        // after the pointer came.
        if (isShown.current) {
          cancelClosing();
        } else {
          window.clearTimeout(opening);
          opening = window.setTimeout(() => setState("shown"), OPENING_DELAY);
        }
      },
      leaveTrigger() {
        if (isShown.current) {
          startClosing();
        } else {
          window.clearTimeout(opening);
        }
      },
    };
  }, [enclosing]);

  // Clears both timers on unmounting, and when a new enclosing card makes the functions anew.
  useEffect(() => card.close, [card]);

  useEffect(() => {
    if (state !== "fading") {
      return undefined;
    }
    const timer = window.setTimeout(() => setState("hidden"), FADING_TIME);
    return () => window.clearTimeout(timer);
  }, [state]);

  return { state, ...card };
}
