import { type ComponentType, memo, type ReactNode, type SVGProps } from "react";

export type Glyph = ComponentType<SVGProps<SVGSVGElement>>;

/** A picture over shared shapes. Without a view box it keeps its own size in pixels. */
/* @__NO_SIDE_EFFECTS__ */
export function glyph(viewBox: string | undefined, ...shapes: ReactNode[]): Glyph {
  return memo((attributes: SVGProps<SVGSVGElement>) => (
    // biome-ignore lint/a11y/noSvgWithoutTitle: whoever draws it says what it means, or hides it
    <svg width="1em" height="1em" viewBox={viewBox} {...attributes}>
      {shapes}
    </svg>
  ));
}

/** The family's stroke: round ends, in the text's colour unless a picture fixes its own. */
export const line = (d: string, width = 1.5, color = "currentColor") => (
  <path
    key={d}
    d={d}
    fill="none"
    stroke={color}
    strokeWidth={width}
    strokeLinecap="round"
    strokeLinejoin="round"
  />
);

/** A filled shape; what lies inside it a second time is cut out. */
export const solid = (d: string, color = "currentColor") => (
  <path key={d} d={d} fill={color} fillRule="evenodd" />
);

/** A shape without a colour of its own: the caller's fill paints it. */
export const plain = (d: string, transform?: string) => (
  <path key={d} d={d} fillRule="evenodd" transform={transform} />
);

/** A circle as part of a path. */
export const disc = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`;
