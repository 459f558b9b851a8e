/*
 * Builds a button that holds just an icon, out of the plain icon and the three glyphs needed here.
 * The glyph's name is also the key of its text, which becomes the label for screen readers.
 */
import { compose } from "../../../mail/kit/core/modifiers.tsx";
import { Icon as PlainIcon } from "../../../mail/kit/Icon/Icon.tsx";
import { Button } from "../../kit/components/Button.ts";
import {
  withGlyphArrowShortBack,
  withGlyphArrowShortForward,
  withGlyphCross,
} from "../../kit/components/Icon/moreGlyphs.tsx";
import { i18n } from "./texts.ts";

const Icon = compose(
  withGlyphArrowShortBack,
  withGlyphArrowShortForward,
  withGlyphCross,
)(PlainIcon);

export interface IconButtonProps {
  /**
   * A new name needs a glyph in the composed Icon and a text in each language of texts.ts; without
   * a text, the label would be the bare key.
   */
  glyph: "arrow-short-back" | "arrow-short-forward" | "cross";
  size: "m" | "l";
  className?: string;
  onClick: () => void;
}

export const IconButton = ({ glyph, ...button }: IconButtonProps) => (
  <Button
    view="clear"
    aria-label={i18n(glyph)}
    {...button}
    icon={(className) => <Icon className={className} glyph={glyph} />}
  />
);
