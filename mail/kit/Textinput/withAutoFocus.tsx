import { type ComponentType, memo, useRef } from "react";
import { getDisplayName } from "../core/getDisplayName.ts";
import { useUpdateEffect } from "../core/hooks.ts";
import { mergeAllRefs } from "../core/refs.ts";
import type { TextinputProps } from "./Textinput.tsx";

/** Moves the keyboard's focus with the property `focused`, though not when the field appears. */
export function withAutoFocus(
  Component: ComponentType<TextinputProps>,
): ComponentType<TextinputProps> {
  function WithAutoFocus(props: TextinputProps) {
    const { controlRef, focused = false } = props;
    const control = useRef<HTMLInputElement>(null);
    useUpdateEffect(() => {
      if (focused) {
        control.current?.focus();
      } else if (document.hasFocus()) {
        // A field that lost the focus with its window gets it back with the window.
        control.current?.blur();
      }
    }, [focused]);
    return <Component {...props} controlRef={mergeAllRefs(control, controlRef)} />;
  }
  const displayName = `withAutoFocus(${getDisplayName(Component)})`;
  return Object.assign(memo(WithAutoFocus), { displayName });
}
