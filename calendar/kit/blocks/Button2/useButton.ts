/*
 * Keeps the checked state of a button and adds its own steps to the caller's mouse and key
 * handlers. Focus, press and disabled state live in `useControl`, which gets the combined handlers
 * and returns the attributes to spread. Changes of the properties are copied into that state, so a
 * button can be driven by clicks and from outside alike.
 */
import { useRef, useState } from "react";
import { useUpdateEffect } from "../../../../mail/kit/core/hooks.ts";
import { useForkRef } from "../../../../mail/kit/core/refs.ts";
import { keycodes } from "../core/keycodes.ts";
import { useChange } from "../core/useChange.ts";
import { useControl } from "../core/useControl.ts";
import type { Button2Props } from "./Button2.tsx";

/** It clicks the button of its form, too, but the user is still in the field. */
const isEnterInField = ({ detail }: { detail: number }) =>
  detail === 0 && document.activeElement instanceof HTMLInputElement;

/** What a button remembers, and how it takes presses and keys. */
export function useButton(props: Button2Props) {
  const { type } = props;
  const element = useRef<HTMLElement>(null);
  const ref = useForkRef(element, props.innerRef);
  const [checked, setChecked] = useState(Boolean(props.checked));
  // A busy button counts as disabled in everything that follows.
  const control = useControl({ ...props, disabled: props.disabled || props.progress });

  useChange(props.checked, (next) => setChecked(Boolean(next)));
  useChange(props.pressed, (next) => control.setPressed(!control.disabled && Boolean(next)));
  useChange(props.focused, (next) => {
    control.setFocused(Boolean(next));
    if (!next) {
      // Without focus the button wouldn't hear the key being let go, and would stay pressed.
      control.setPressed(false);
    }
  });
  useUpdateEffect(() => {
    if (props.focused) {
      element.current?.focus();
    }
  }, [props.focused]);

  // These keys only give the pressed look; the handlers below don't call `onClick` for them.
  const pressKeys = props.pressKeys ?? (type === "link" ? ["ENTER"] : ["SPACE", "ENTER"]);
  const prvntKeys = props.prvntKeys ?? [];
  const handlers = control.getAttrs({
    ...props,
    onMouseDown(event) {
      props.onMouseDown?.(event);
      // Only a click moves the focus.
      event.preventDefault();
    },
    onClick(event) {
      if (!isEnterInField(event)) {
        // The press has prevented the browser's own focusing, so the click has to do it.
        element.current?.focus();
      }
      // The caller hears of the click before the state changes: on an unchecked button it runs
      // while `checked` is still false.
      props.onClick?.(event);
      if (type === "check") {
        setChecked(!checked);
      } else if (type === "radio") {
        setChecked(true);
      }
    },
    onKeyDown(event) {
      if (keycodes.is(event.keyCode, pressKeys)) {
        control.setPressed(true);
        // On the way down only a key that also presses is stopped; on the way up `prvntKeys` alone
        // decides.
        if (keycodes.is(event.keyCode, prvntKeys)) {
          event.preventDefault();
        }
      }
      props.onKeyDown?.(event);
    },
    onKeyUp(event) {
      if (keycodes.is(event.keyCode, prvntKeys)) {
        event.preventDefault();
      }
      if (keycodes.is(event.keyCode, pressKeys)) {
        control.setPressed(false);
      }
      props.onKeyUp?.(event);
    },
  });

  return { ...control, checked, ref, handlers };
}
