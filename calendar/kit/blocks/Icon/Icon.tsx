/*
 * Draws a span whose picture comes from one of three sources: modifier classes for the style
 * sheet, an address set as background image, or a glyph drawn as inline SVG. Children are shown
 * when no drawing is found for the glyph. Other blocks use isIcon to pick icons out of mixed
 * children.
 */
import type { CSSProperties, ReactElement, ReactNode } from "react";
import { cssUrl } from "../../../../mail/kit/Icon/cssUrl.ts";
import { type Drawing, drawings, smallDrawings } from "../../icons/drawings.tsx";
import { type ElementAttrs, type MixProps, toClassName } from "../core/entity.ts";
import { isBlock } from "../core/isBlock.ts";
import "../../icons/drawings.css";
import "./Icon.css";

export interface IconProps extends MixProps {
  /** A picture of the style sheet. */
  type?: "arrow" | "close" | "cross" | "cross-websearch" | "filter";
  action?: "filter" | "settings" | "tableau";
  /** Where an arrow points; beside a button's text, its side. */
  direction?: "left" | "top" | "right" | "bottom";
  /** A drawing inside the icon; one without a picture centres and colours the icon's children. */
  glyph?: string;
  size?: "ns" | "xs" | "s" | "m" | "n" | "l" | "head";
  disabled?: boolean;
  /** The address of a picture. */
  url?: string;
  id?: string;
  alt?: string;
  style?: CSSProperties;
  attrs?: ElementAttrs;
  children?: ReactNode;
}

/**
 * The wider type lets any string be looked up and makes the result possibly undefined, so a name
 * without a drawing has to be handled.
 */
const glyphs: Readonly<Record<string, Drawing | undefined>> = drawings;

/**
 * Zero width and height leave the visible size to style rules; the viewBox keeps the path's own
 * coordinates whatever that size is.
 */
function Glyph({ width, height, path }: Drawing) {
  return (
    <svg
      xmlns="http://www.w3.org/2000/svg"
      focusable="false"
      aria-hidden="true"
      width="0"
      height="0"
      viewBox={`0 0 ${width} ${height}`}
    >
      <path d={path} />
    </svg>
  );
}

export function Icon(props: IconProps) {
  const { type, action, direction, glyph, size, disabled, url, style } = props;
  // Size "xs" tries the smaller drawing first and falls back to the usual one.
  const drawing = glyph && ((size === "xs" && smallDrawings[glyph]) || glyphs[glyph]);
  // "has-glyph" follows the given name, not the drawing found, so children under an unknown glyph
  // name are styled as a glyph too.
  const mods = { type, action, direction, glyph, size, disabled, "has-glyph": Boolean(glyph) };
  // The address wins over a backgroundImage in style and leaves the other properties as they were.
  // A style inside attrs replaces the whole result, as attrs are spread last.
  const attrs: ElementAttrs = {
    id: props.id,
    alt: props.alt,
    style: url ? { ...style, backgroundImage: cssUrl(url) } : style,
    ...props.attrs,
  };
  return (
    <span {...attrs} className={toClassName({ block: "icon", mods }, props.mix, props.cls)}>
      {drawing ? <Glyph {...drawing} /> : props.children}
    </span>
  );
}
Icon.displayName = "icon";

export function isIcon(node: ReactNode): node is ReactElement<IconProps> {
  return isBlock(node, "icon", "x-icon");
}
