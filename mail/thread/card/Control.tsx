import { events } from "../../shared/eventBus.ts";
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
  const reportAction = ({ currentTarget }: Event) => {
    if (type !== undefined && currentTarget instanceof HTMLElement) {
      const { left, top } = currentTarget.getBoundingClientRect();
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
      preventDefault
      stopPropagation
      onTap={onTap ?? reportAction}
    >
      <span className={`icon-svg svg-${icon}`} />
    </Tappable>
  );
}
