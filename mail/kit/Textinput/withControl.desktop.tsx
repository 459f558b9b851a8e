/*
 * Keeps the hover state of a text field, fed by the pointer's events and by the owner's `hovered`.
 * The events set the state and then go on to the owner's handlers; a new set of properties is
 * merged in while rendering.
 */
import { type ComponentType, type MouseEvent, memo, useRef, useState } from "react";
import { getDisplayName } from "../core/getDisplayName.ts";
import type { TextinputProps } from "./Textinput.tsx";

/** Tells a field whether the pointer is over it; the owner can turn that on but not off. */
export function withControl(
  Component: ComponentType<TextinputProps>,
): ComponentType<TextinputProps> {
  function WithControl(props: TextinputProps) {
    const { disabled, onMouseEnter, onMouseLeave } = props;
    const [hovered, setHovered] = useState(Boolean(props.hovered));

    const lastProps = useRef(props);
    // A render caused by this component's own state keeps the same props object, so a pointer that
    // leaves turns the flag off even if `props.hovered` is still true. The next new object turns
    // it on again. Storing the object first keeps the state change below from looping.
    if (lastProps.current !== props) {
      lastProps.current = props;
      const isHovered = !disabled && Boolean(hovered || props.hovered);
      if (isHovered !== hovered) {
        setHovered(isHovered);
      }
    }

    if (disabled) {
      // Spread after the properties, these undefined values replace what the owner gave.
      const untracked = { hovered: undefined, onMouseEnter: undefined, onMouseLeave: undefined };
      return <Component {...props} {...untracked} />;
    }
    return (
      <Component
        {...props}
        hovered={hovered}
        onMouseEnter={(event: MouseEvent<HTMLElement>) => {
          setHovered(true);
          onMouseEnter?.(event);
        }}
        onMouseLeave={(event: MouseEvent<HTMLElement>) => {
          setHovered(false);
          onMouseLeave?.(event);
        }}
      />
    );
  }
  const displayName = `WithControl@desktop(${getDisplayName(Component)})`;
  return Object.assign(memo(WithControl), { displayName });
}
