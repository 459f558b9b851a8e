/*
 * Wraps the kit's text field for searching, with a fixed look and two sizes. The text itself is
 * the owner's, passed through with the other props.
 */
import { compose, composeU } from "../../../../kit/core/modifiers.tsx";
import {
  Textinput as KitTextinput,
  type TextinputProps,
  withHasClear,
  withSizeM,
  withSizeS,
  withViewDefault,
} from "../../../../kit/Textinput/index.ts";
import { classNames } from "../../../../shared/classNames.ts";
import { GLYPHS, SVGIcon } from "../../../glyphs/SVGIcon.tsx";
import styles from "./SearchTextinput.module.css";

/**
 * The sizes composed in are S and M. For "l" the look rests on the large class added below.
 */
const Textinput = compose(
  withViewDefault,
  composeU(withSizeS, withSizeM),
  withHasClear,
)(KitTextinput);

interface SearchTextinputProps extends TextinputProps {
  size: "s" | "l";
}

/** A field that looks for something: a lens before its text, a cross to empty it. */
export function SearchTextinput({ size, ...props }: SearchTextinputProps) {
  return (
    <Textinput
      {...props}
      view="default"
      size={size}
      hasClear
      className={classNames(styles.field, size === "l" && styles.large)}
      iconLeft={
        <span className={styles.lens}>
          <SVGIcon glyph={GLYPHS.search} size={16} />
        </span>
      }
    />
  );
}
