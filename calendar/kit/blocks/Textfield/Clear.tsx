/*
 * Draws the icon that clears a field, as the element "clear" of the block that owns it. The
 * control state gives its modifiers and attributes; what a click does is left to the handlers
 * passed in.
 */
import type { MouseEvent } from "react";
import type { Mix } from "../core/entity.ts";
import { useControl } from "../core/useControl.ts";
import { Icon, type IconProps } from "../Icon/Icon.tsx";

interface ClearProps extends Pick<IconProps, "type" | "glyph" | "size"> {
  block: "textinput" | "textarea";
  theme: string | undefined;
  /**
   * Becomes a modifier and nothing else: the icon is still rendered when this is false.
   */
  visible: boolean;
  disabled: boolean;
  mix?: Mix;
  onMouseDown?: (event: MouseEvent<HTMLElement>) => void;
  onClick: (event: MouseEvent<HTMLElement>) => void;
}

/** The cross that empties a field. */
export function Clear({ block, theme, visible, mix, type, glyph, size, ...props }: ClearProps) {
  const { mods, disabled, getAttrs } = useControl(props);
  return (
    <Icon
      type={type}
      glyph={glyph}
      size={size}
      disabled={disabled}
      attrs={getAttrs(props)}
      mix={[{ block, elem: "clear", mods: { ...mods, theme, visible } }, mix]}
    />
  );
}
