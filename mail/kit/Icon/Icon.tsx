import type { HTMLAttributes } from "react";
import { cn } from "../core/cn.ts";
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

const ESCAPES: Record<string, string> = {
  "'": "\\'",
  "\\": "\\\\",
  "\n": "\\a ",
  "\r": "\\d ",
  "\f": "\\c ",
};

const quote = (text: string) => `'${text.replace(/['\\\n\r\f]/g, (sign) => ESCAPES[sign] ?? "")}'`;

/** A picture beside words that say the same: hidden from screen readers. */
export function Icon({ size, direction, url, style, type, glyph, className, ...rest }: IconProps) {
  return (
    <span
      {...rest}
      aria-hidden
      className={cnIcon({ direction, size }, [className])}
      style={url ? { ...style, backgroundImage: `url(${quote(url)})` } : style}
    />
  );
}
Icon.displayName = cnIcon();
