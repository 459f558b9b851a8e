/*
 * Draws a picture of the page's sprite by pointing to its symbol, and works out the size from the
 * symbol's proportions.
 */
import { type CSSProperties, type MouseEventHandler, memo } from "react";
import { GLYPHS, type Glyph } from "../../kit/icons/glyphs.ts";
import { symbols } from "../../kit/icons/sprite.ts";
import "./core.css";

export interface SvgIconProps {
  glyph: Glyph;
  width?: number | string | undefined;
  height?: number | string | undefined;
  className?: string | undefined;
  style?: CSSProperties | undefined;
  onClick?: MouseEventHandler<SVGSVGElement> | undefined;
}

/** A missing size follows from the other one by the picture's proportions. */
export function getIconSize(
  viewBox: string | undefined,
  { width, height }: Pick<SvgIconProps, "width" | "height">,
): { width: number | string; height: number | string } {
  // Zero and texts that are no plain number, such as "50%", count as missing.
  const givenWidth = Number(width) || 0;
  const givenHeight = Number(height) || 0;
  if (!givenWidth && !givenHeight) {
    return { width: "100%", height: "100%" };
  }
  // For the box "0 0 24 12" and a width of 48, the height is 48 * 12 / 24 = 24. Without a box the
  // picture counts as a square.
  const [, , boxWidth = 1, boxHeight = 1] = viewBox?.split(" ").map(Number) ?? [];
  return {
    width: givenWidth || (givenHeight * boxWidth) / boxHeight,
    height: givenHeight || (givenWidth * boxHeight) / boxWidth,
  };
}

/** One picture of the page's sprite. */
const Icon = memo(({ glyph, width, height, className, ...own }: SvgIconProps) => {
  const { id, viewBox } = symbols[glyph];
  return (
    <svg
      aria-hidden="true"
      className={className ? `svg-icon ${className}` : "svg-icon"}
      {...getIconSize(viewBox, { width, height })}
      {...own}
    >
      <use xlinkHref={`#${id}`} />
    </svg>
  );
});
// The function inside `memo` has no name of its own to show in developer tools.
Icon.displayName = "SvgIcon";

/**
 * Carries the glyphs along, so that one import is enough to pick a picture, as in
 * `SvgIcon.GLYPHS.sad`.
 */
export const SvgIcon = Object.assign(Icon, { GLYPHS });
