/*
 * Draws the cross of a text field by way of the Icon part registered under the block's name.
 * `theme` and `view` settle the picture, which is made into a ClearIcon element and handed to the
 * part as `component`; handlers and other remaining properties go to the part itself.
 */
import { compose, composeU } from "../core/modifiers.tsx";
import { withGlyphXSign, withTypeCross, withTypeCrossWebsearch } from "../Icon/glyphs.tsx";
import { Icon, type IconProps } from "../Icon/Icon.tsx";
import { useComponentRegistry } from "../registry/registry.tsx";
import { cnTextinput } from "./cnTextinput.ts";
import type { TextinputParts } from "./parts.tsx";
import type { TextinputProps } from "./Textinput.tsx";

export interface TextinputClearProps extends Omit<IconProps, "type" | "glyph"> {
  visible?: boolean | undefined;
  theme?: TextinputProps["theme"];
  view?: TextinputProps["view"];
}

const ClearIcon = /* @__PURE__ */ compose(
  withGlyphXSign,
  /* @__PURE__ */ composeU(withTypeCross, withTypeCrossWebsearch),
)(Icon);

/**
 * `view` is asked first, so "default" gives the glyph "x-sign" even with `theme="websearch"`.
 * Otherwise that theme gives "cross-websearch", and another or absent theme gives "cross".
 */
function getPicture({ theme, view }: TextinputClearProps): IconProps {
  if (view === "default") {
    return { glyph: "x-sign" };
  }
  return { type: theme === "websearch" ? "cross-websearch" : "cross" };
}

export function TextinputClear({ visible, className, theme, view, ...rest }: TextinputClearProps) {
  const parts = useComponentRegistry<TextinputParts>(cnTextinput());
  const icon = (
    <ClearIcon
      {...getPicture({ theme, view })}
      className={cnTextinput("Clear", { visible }, [className])}
    />
  );
  return <parts.Icon {...rest} component={icon} />;
}
