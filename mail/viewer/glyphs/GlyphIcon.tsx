import type { CSSProperties } from "react";
import type { Glyph } from "./glyph.tsx";

/** Named sizes in pixels. */
export const SIZES = { xs: 8, s: 12, m: 20, l: 24 } as const;
const sizes = new Map<unknown, number>(Object.entries(SIZES));

interface GlyphIconProps {
  glyph: Glyph;
  /** Sets both sides, whatever `width` and `height` say. */
  size?: keyof typeof SIZES | number | string | null | undefined;
  width?: number | string;
  height?: number | string;
  className?: string | undefined;
  style?: CSSProperties | undefined;
}

/** Decoration only: what can be tapped or spoken is the caller's element around it. */
export function GlyphIcon({
  glyph: Picture,
  size,
  width,
  height,
  className,
  style,
}: GlyphIconProps) {
  const side = String(sizes.get(size) ?? size ?? "");
  return (
    <Picture
      width={side || width || "100%"}
      height={side || height || "100%"}
      {...(className !== undefined && { className })}
      {...(style !== undefined && { style })}
      aria-hidden={true}
    />
  );
}
