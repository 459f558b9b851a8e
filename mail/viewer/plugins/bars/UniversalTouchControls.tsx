/*
 * Lays out a pair of language buttons with an arrow between them, followed by an action button.
 * The component keeps no state: names, locks and handlers come in as props, and taps go straight
 * back to the caller. The languages share one shrinkable block, while the action stands outside
 * it.
 */
import type { Ref } from "react";
import type { IconProvider } from "../../../kit/Button/index.ts";
import { classNames } from "../../../shared/classNames.ts";
import { GlyphIcon } from "../../glyphs/GlyphIcon.tsx";
import { Arrow, PrevNextArrow } from "../../glyphs/icons.tsx";
import { Button } from "./blocks/Button.tsx";
import { Button as ActionButton } from "./blocks/TouchMessageViewerBar.tsx";
import styles from "./UniversalTouchControls.module.css";

interface LangSelectorProps {
  /** The language's. */
  name: string;
  /**
   * The explicit `undefined` lets a caller hand on an optional value as it is, the way the
   * translation bar does with `selectionDisabled`.
   */
  onClick?: (() => void) | undefined;
  className?: string | undefined;
  disabled?: boolean | undefined;
  /** What a choice of languages opens beside. */
  innerRef?: Ref<HTMLElement> | undefined;
  "aria-label"?: string | undefined;
}

interface UniversalTouchControlsProps {
  fromLang: LangSelectorProps;
  toLang: LangSelectorProps;
  action: {
    name: string;
    onClick(): void;
    className?: string | undefined;
    /**
     * Stands beside `name`, not instead of it: a caller that wants the icon alone must pass an
     * empty name.
     */
    icon?: IconProvider | undefined;
  };
  /** Of the action; each language has its own. */
  disabled?: boolean | undefined;
  /**
   * Changes the arrow's class and nothing else. The languages keep their order, so a caller that
   * swaps them must swap the props.
   */
  reversed?: boolean | undefined;
}

/** Two languages and what to do with them, on the one line that a phone has for it. */
export function UniversalTouchControls(props: UniversalTouchControlsProps) {
  const { fromLang, toLang, action, disabled, reversed } = props;
  return (
    <>
      <div className={classNames(styles.shrinkable, styles.row)}>
        <div className={styles.maxWidthWrapper}>
          <LangSelector {...fromLang} />
          <GlyphIcon
            glyph={PrevNextArrow}
            size={16}
            className={classNames(styles.arrow, reversed && styles.reverseArrow)}
          />
          <LangSelector {...toLang} />
        </div>
        <div className={styles.shrinkable} />
      </div>
      <ActionButton
        className={classNames(styles.action, action.className)}
        disabled={disabled}
        icon={action.icon}
        onClick={action.onClick}
      >
        {action.name}
      </ActionButton>
    </>
  );
}

/**
 * `className` is taken out to be merged with the button's own style. The rest is spread first, so
 * it cannot override `view` or the arrow icon set after it; the label, the ref, the lock and the
 * handler pass through this way.
 */
function LangSelector({ name, className, ...rest }: LangSelectorProps) {
  return (
    <Button
      {...rest}
      view="clear"
      className={classNames(styles.button, className)}
      iconRight={(iconClass) => (
        <span className={classNames(iconClass, styles.buttonIcon)}>
          <GlyphIcon glyph={Arrow} size={16} />
        </span>
      )}
    >
      {name}
    </Button>
  );
}
