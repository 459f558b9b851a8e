/*
 * Draws sample icons in two rows: first the plain Icon with one picture from a data URL at sides
 * of 16, 24 and 32 pixels, then the composed Glyph, which gets its picture by a glyph or a type
 * name.
 */
import { compose, composeU } from "../core/modifiers.tsx";
import * as glyphs from "../Icon/glyphs.tsx";
import { Icon } from "../Icon/Icon.tsx";
import { Row, Section } from "./Section.tsx";

/**
 * The encoding is needed: a bare "#" in the fill colour would begin the URL's fragment and cut the
 * drawing off there.
 */
const SUN = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24"><circle cx="12" cy="12" r="8" fill="#e09b00"/></svg>',
)}`;

const Glyph = compose(
  composeU(glyphs.withGlyphTypeCheck, glyphs.withGlyphXSign),
  composeU(glyphs.withTypeCross, glyphs.withTypeCrossWebsearch),
)(Icon);
const BOX = { width: 24, height: 24 };

export function Icons() {
  return (
    <Section title="Icon">
      <Row title="url">
        {[16, 24, 32].map((side) => (
          <Icon key={side} url={SUN} style={{ width: side, height: side, backgroundSize: side }} />
        ))}
      </Row>
      <Row title="glyph, type">
        {["type-check", "x-sign"].map((glyph) => (
          <Glyph key={glyph} glyph={glyph} size="s" style={BOX} />
        ))}
        {["cross", "cross-websearch"].map((type) => (
          <Glyph key={type} type={type} size="m" style={BOX} />
        ))}
      </Row>
    </Section>
  );
}
