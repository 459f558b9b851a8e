import type { HTMLAttributes } from "react";
import { cn } from "../core/cn.ts";
import { cssUrl } from "./cssUrl.ts";
import "./Icon.css";

export const cnIcon = cn("Icon");

export interface IconProps extends HTMLAttributes<HTMLSpanElement> {
  size?: string | undefined;
  direction?: string | undefined;
  /** The address of a picture. */
  url?: string | undefined;
  /** Read by the wrappers that bring a drawing. */
  type?: string | undefined;
  glyph?: string | undefined;
}

/** A picture beside words that say the same: hidden from screen readers. */
export function Icon({ size, direction, url, style, type, glyph, className, ...rest }: IconProps) {
  return (
    <span
      {...rest}
      aria-hidden
      className={cnIcon({ direction, size }, [className])}
      style={url ? { ...style, backgroundImage: cssUrl(url) } : style}
    />
  );
}
Icon.displayName = cnIcon();
