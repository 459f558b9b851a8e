import { useRef } from "react";
import { events } from "../../shared/eventBus.ts";
import { Icon } from "../ui/Icon.tsx";
import { Tappable } from "../ui/Tappable.tsx";

interface ControlProps {
  mid: string;
  /** The action that a tap reports; absent when the control has its own handler. */
  type?: string;
  icon: string;
  ariaLabel: string | undefined;
  ariaHidden?: boolean;
  onTap?: () => void;
}

/** A button of the head. The head itself never hears of a touch on it. */
export function Control({ mid, type, icon, ariaLabel, ariaHidden, onTap }: ControlProps) {
  const element = useRef<HTMLElement>(null);

  const reportAction = () => {
    if (type !== undefined && element.current) {
      const { left, top } = element.current.getBoundingClientRect();
      const coordinates = { x: left + window.scrollX, y: top + window.scrollY };
      events.emit("onControlTap", { action: type, mid, coordinates });
    }
  };

  return (
    <Tappable
      className="message-head__control"
      role="button"
      data-action={type}
      aria-label={ariaLabel}
      aria-hidden={ariaHidden || undefined}
      moveThreshold={0}
      elementRef={element}
      preventDefault
      stopPropagation
      onTap={onTap ?? reportAction}
    >
      <Icon name={icon} />
    </Tappable>
  );
}
