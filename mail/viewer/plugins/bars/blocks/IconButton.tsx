/*
 * Draws controls whose whole content is a glyph, either as a button or as a link. `IconLink` goes
 * through `IconButton`, which in turn goes through the bars' `Button`, so the default size is set
 * there and only the view is changed here.
 */
import type { ButtonProps } from "../../../../kit/Button/index.ts";
import { classNames } from "../../../../shared/classNames.ts";
import { GlyphIcon } from "../../../glyphs/GlyphIcon.tsx";
import type { Glyph } from "../../../glyphs/glyph.tsx";
import { Button } from "./Button.tsx";
import styles from "./IconButton.module.css";

export interface IconButtonProps extends Omit<ButtonProps, "children" | "icon"> {
  glyph: Glyph;
  /** In pixels. */
  iconSize?: number;
  /**
   * Goes on the span around the glyph, not on the button.
   */
  iconClass?: string | undefined;
  /** A picture alone says nothing to a screen reader. */
  "aria-label": string;
}

/**
 * A caller may replace the view, but not the icon, which is set after the other props.
 */
export function IconButton({ glyph, iconSize = 16, iconClass, ...rest }: IconButtonProps) {
  return (
    <Button
      view="clear"
      {...rest}
      icon={(className) => (
        <span className={classNames(className, styles.icon, iconClass)}>
          <GlyphIcon glyph={glyph} size={iconSize} />
        </span>
      )}
    />
  );
}

/**
 * The kit's button takes the address as `url`, so `href` is renamed on the way.
 */
export function IconLink({ href, className, ...rest }: IconButtonProps) {
  return (
    <IconButton {...rest} type="link" url={href} className={classNames(styles.link, className)} />
  );
}
