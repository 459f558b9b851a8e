/*
 * Keeps `focused` and `pressed` as state with two sources, the owner's properties and the events
 * of the input, and gives the wrapped field the result. An event sets its flag first and then goes
 * on to the owner's handler. While the field is pressed, listeners on the document wait for the
 * release as well.
 */
import { type ComponentType, type FocusEvent, type MouseEvent, memo, useState } from "react";
import { getDisplayName } from "../core/getDisplayName.ts";
import { useIsomorphicLayoutEffect } from "../core/hooks.ts";
import type { TextinputProps } from "./Textinput.tsx";

const RIGHT_BUTTON = 2;

/** While disabled, a field hears nothing, and neither does its owner. */
const UNTRACKED: TextinputProps = {
  focused: undefined,
  pressed: undefined,
  onFocus: undefined,
  onBlur: undefined,
  onMouseDown: undefined,
  onMouseUp: undefined,
};

/** A flag that takes over each change of the owner's property and is off while disabled. */
function useFlag(given = false, isDisabled = false) {
  const [flag, setFlag] = useState(given);
  const [lastGiven, setLastGiven] = useState(given);
  // Only a changed property counts, so events can move the flag in between: with `given` staying
  // true, a blur turns the flag off and it stays off until the owner passes false and then true
  // again. A change to true while disabled is recorded but leaves the flag off, also after the
  // field is enabled.
  if (given !== lastGiven) {
    setLastGiven(given);
    setFlag(given && !isDisabled);
  } else if (flag && isDisabled) {
    setFlag(false);
  }
  return [flag, setFlag] as const;
}

/** Tells a field whether it is focused and whether it is pressed. */
export function withControl(
  Component: ComponentType<TextinputProps>,
): ComponentType<TextinputProps> {
  function WithControl(props: TextinputProps) {
    const { disabled, onBlur, onFocus, onMouseDown, onMouseUp } = props;
    const [focused, setFocused] = useFlag(props.focused, disabled);
    const [pressed, setPressed] = useFlag(props.pressed, disabled);

    useIsomorphicLayoutEffect(() => {
      if (!pressed) {
        return undefined;
      }
      // The press may end anywhere in the page.
      const release = () => setPressed(false);
      document.addEventListener("mouseup", release);
      // A press that turns into a native drag ends without a mouseup, so without this listener the
      // field would stay pressed.
      document.addEventListener("dragend", release);
      // Runs when `pressed` falls or the field goes away, so the document keeps no listener of a
      // field that is not pressed.
      return () => {
        document.removeEventListener("mouseup", release);
        document.removeEventListener("dragend", release);
      };
    }, [pressed, setPressed]);

    if (disabled) {
      return <Component {...props} {...UNTRACKED} />;
    }
    return (
      <Component
        {...props}
        focused={focused}
        pressed={pressed}
        onFocus={(event: FocusEvent<HTMLInputElement>) => {
          setFocused(true);
          onFocus?.(event);
        }}
        onBlur={(event: FocusEvent<HTMLInputElement>) => {
          setFocused(false);
          onBlur?.(event);
        }}
        onMouseDown={(event: MouseEvent<HTMLInputElement>) => {
          // The right button opens a menu and its release may not arrive, so it neither sets the
          // flag nor reaches the owner's handler.
          if (event.button !== RIGHT_BUTTON) {
            setPressed(true);
            onMouseDown?.(event);
          }
        }}
        onMouseUp={(event: MouseEvent<HTMLInputElement>) => {
          setPressed(false);
          onMouseUp?.(event);
        }}
      />
    );
  }
  const displayName = `WithControl(${getDisplayName(Component)})`;
  return Object.assign(memo(WithControl), { displayName });
}
