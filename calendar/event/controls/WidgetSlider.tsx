/*
 * Draws a panel with a body and, where given, a spinner, a warning and a header whose title stands
 * between arrows. It keeps no state: the owner supplies the content through render functions,
 * hears of clicks through callbacks, and pages by rendering anew. The body is drawn in every case,
 * even while loading or without a title.
 */
import type { ReactNode } from "react";
import { classNames } from "../../../mail/shared/classNames.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import type { Glyph } from "../../kit/icons/glyphs.ts";
import { Spinner } from "../../kit/wrappers/index.ts";
import styles from "./WidgetSlider.module.css";

export interface WidgetSliderProps {
  /** Without a title there are no arrows. */
  renderTitle: () => ReactNode;
  renderBody: () => ReactNode;
  renderWarning?: (() => ReactNode) | undefined;
  /**
   * Adds the spinner and changes nothing else: the arrows still react unless they are disabled
   * separately.
   */
  isLoading?: boolean | undefined;
  /**
   * Concerns the single arrow only. The double one depends on eventDateLeftArrow.
   */
  disabledPrev?: boolean | undefined;
  disabledNext?: boolean | undefined;
  onPrevClick?: (() => void) | undefined;
  onNextClick?: (() => void) | undefined;
  /** The arrows lead from day to day; double ones lead back to the event's. */
  isDateSlider?: boolean | undefined;
  /** The event's day lies before the shown one. */
  eventDateLeftArrow?: boolean | undefined;
  /** The event's day lies after the shown one. */
  eventDateRightArrow?: boolean | undefined;
  /**
   * Shared by both double arrows and called without arguments, so the owner must know by itself
   * which day to go to.
   */
  onEventDateArrowClick?: (() => void) | undefined;
}

interface ArrowProps {
  glyph: Glyph;
  label: string;
  disabled?: boolean | undefined;
  /**
   * Adds a class and leaves the button in the markup, so its looks and reach depend on the
   * stylesheet.
   */
  hidden?: boolean;
  /**
   * May be undefined, and then a click does nothing.
   */
  onClick: (() => void) | undefined;
}

const Arrow = ({ glyph, label, disabled, hidden, onClick }: ArrowProps) => (
  <button
    type="button"
    className={classNames(styles.arrow, hidden && styles.hidden)}
    aria-label={label}
    disabled={disabled}
    onClick={() => onClick?.()}
  >
    <SvgIcon glyph={glyph} width={16} height={16} />
  </button>
);

/** A panel that is paged back and forth. */
export function WidgetSlider(props: WidgetSliderProps) {
  const { isDateSlider, eventDateLeftArrow, eventDateRightArrow, onEventDateArrowClick } = props;
  // Rendered ahead of the markup, because the result decides whether there is a header at all.
  const title = props.renderTitle();
  // Undefined without a render function. An empty result such as null drops the styled box, too.
  const warning = props.renderWarning?.();
  // The single and the double arrow share this label, so in a date slider it names two buttons.
  const previous = Localizer.get("grid", "nav_prev");
  const next = Localizer.get("grid", "nav_next");
  return (
    <div className={styles.wrap}>
      {props.isLoading && (
        <div className={styles.loader}>
          <Spinner size="m" />
        </div>
      )}
      {warning && <div className={styles.warning}>{warning}</div>}
      {title && (
        <div className={styles.header}>
          {isDateSlider && (
            <Arrow
              glyph="arrowLeftDouble"
              label={previous}
              hidden={!eventDateLeftArrow}
              onClick={onEventDateArrowClick}
            />
          )}
          <Arrow
            glyph="arrowLeft"
            label={previous}
            disabled={props.disabledPrev}
            onClick={props.onPrevClick}
          />
          <div className={classNames(styles.title, isDateSlider && styles.date)}>{title}</div>
          <Arrow
            glyph="arrowRight"
            label={next}
            disabled={props.disabledNext}
            onClick={props.onNextClick}
          />
          {isDateSlider && (
            <Arrow
              glyph="arrowRightDouble"
              label={next}
              hidden={!eventDateRightArrow}
              onClick={onEventDateArrowClick}
            />
          )}
        </div>
      )}
      <div className={styles.body}>{props.renderBody()}</div>
    </div>
  );
}
