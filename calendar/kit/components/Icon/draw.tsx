import type { Wrapper } from "../../../../mail/kit/core/modifiers.tsx";
import { withGlyph } from "../../../../mail/kit/Icon/glyphs.tsx";
import type { IconProps } from "../../../../mail/kit/Icon/Icon.tsx";

interface Drawing {
  width: number;
  height: number;
  path: string;
}

/** Draws one path in the icon that names the glyph; some have a drawing of their own for size xs. */
/* @__NO_SIDE_EFFECTS__ */
export function draw(glyph: string, normal: Drawing, small = normal): Wrapper<IconProps> {
  return withGlyph(glyph, ({ size }) => {
    const { width, height, path } = size === "xs" ? small : normal;
    return (
      <svg
        focusable="false"
        aria-hidden="true"
        width={width}
        height={height}
        viewBox={`0 0 ${width} ${height}`}
      >
        <path d={path} />
      </svg>
    );
  });
}
