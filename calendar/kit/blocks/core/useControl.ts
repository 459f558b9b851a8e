import { type DOMAttributes, useState } from "react";
import type { Mods } from "../../../../mail/kit/core/cn.ts";
import type { ElementAttrs } from "./entity.ts";
import { useChange } from "./useChange.ts";

interface ControlHandlers
  extends Pick<
    DOMAttributes<HTMLElement>,
    | "onFocus"
    | "onBlur"
    | "onMouseDown"
    | "onMouseUp"
    | "onClick"
    | "onKeyDown"
    | "onKeyUp"
    | "onMouseEnter"
    | "onMouseLeave"
  > {
  /** Attributes of the element that takes the focus. */
  controlAttrs?: ElementAttrs;
}

export interface ControlProps extends ControlHandlers {
  disabled?: boolean;
  /** The states that the control begins with; later it keeps them itself. */
  focused?: boolean;
  pressed?: boolean;
  hovered?: boolean;
}

const RIGHT_BUTTON = 2;

/** Runs when the mouse is let go anywhere, or has dragged something. */
function onRelease(callback: () => void): void {
  const release = () => {
    document.removeEventListener("mouseup", release);
    document.removeEventListener("dragend", release);
    callback();
  };
  document.addEventListener("mouseup", release);
  document.addEventListener("dragend", release);
}

/** The states that all controls share. */
export function useControl(props: ControlProps) {
  const disabled = Boolean(props.disabled);
  const [focused, setFocused] = useState(Boolean(props.focused));
  const [pressed, setPressed] = useState(Boolean(props.pressed));
  const [hovered, setHovered] = useState(Boolean(props.hovered));

  useChange(disabled, (isDisabled) => {
    if (isDisabled) {
      // It hears nothing of what would end them.
      setFocused(false);
      setPressed(false);
      setHovered(false);
    }
  });

  /** What keeps the states; every handler then calls the given one. */
  function getAttrs(given: ControlHandlers): ElementAttrs {
    if (disabled) {
      return { ...given.controlAttrs };
    }
    return {
      onFocus(event) {
        setFocused(true);
        given.onFocus?.(event);
      },
      onBlur(event) {
        setFocused(false);
        // The release of a held key goes to another element now.
        setPressed(false);
        given.onBlur?.(event);
      },
      onMouseDown(event) {
        if (event.button === RIGHT_BUTTON) {
          return;
        }
        setPressed(true);
        onRelease(() => setPressed(false));
        given.onMouseDown?.(event);
      },
      onMouseUp(event) {
        setPressed(false);
        given.onMouseUp?.(event);
      },
      onKeyUp: given.onKeyUp,
      onKeyDown: given.onKeyDown,
      onClick: given.onClick,
      ...given.controlAttrs,
      onMouseEnter(event) {
        setHovered(true);
        given.onMouseEnter?.(event);
      },
      onMouseLeave(event) {
        setHovered(false);
        given.onMouseLeave?.(event);
      },
    };
  }

  const mods: Mods = disabled ? { disabled } : { focused, pressed, hovered };
  return {
    disabled,
    focused,
    pressed,
    hovered,
    setFocused,
    setPressed,
    setHovered,
    mods,
    getAttrs,
  };
}
