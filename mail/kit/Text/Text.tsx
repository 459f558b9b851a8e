/*
 * Draws a text in a tag of the caller's choice and cuts it after `maxLines`, by a fade or an
 * ellipsis. An ellipsis is left to the browser's line clamp, but a fade over several lines needs a
 * height in pixels. That takes two draws: the first puts the element in the page, the second reads
 * its line height and sets `max-height`.
 */
import { type AllHTMLAttributes, type CSSProperties, type ElementType, PureComponent } from "react";
import { cn } from "../core/cn.ts";
import { canUseDOM } from "../core/dom.ts";
import "./Text.css";

export const cnText = cn("Text");

type Scale<Group extends string, Size extends string> = `${Group}-${Size}`;

export type Typography =
  | Scale<"body-long" | "body-short" | "subheader", "s" | "m" | "l" | "xl">
  | Scale<"caption", "m" | "l" | "xl">
  | Scale<"control", "xxs" | "xs" | "s" | "m" | "l" | "xl" | "xxl">
  | Scale<"display", "s" | "m" | "l" | "xl">
  | Scale<"headline", "xs" | "s" | "m" | "l" | "xl">
  | Scale<"overline", "s" | "m" | "l">;

export type Weight = "light" | "regular" | "medium" | "bold";

export type TextColor =
  | "brand"
  | "inverse"
  | "promo"
  | "secondary"
  | "ghost"
  | "success"
  | "alert"
  | "disable"
  | "warning"
  | `control-${"primary" | "secondary" | "passive" | "ghost" | "faint" | "disable" | "link" | "error"}`
  | "link"
  | "link-external"
  | "link-minor"
  | "link-hover";

type TextOverflow = "fade" | "fade-horizontal" | "ellipsis";

export interface TextProps extends Omit<AllHTMLAttributes<HTMLElement>, "as" | "color"> {
  /** A tag, or a component that hands its reference on to its element. */
  as?: ElementType | undefined;
  typography?: Typography | undefined;
  weight?: Weight | undefined;
  color?: TextColor | undefined;
  align?: "start" | "center" | "end" | "justify" | undefined;
  /** How a text ends that is longer than `maxLines`. */
  overflow?: TextOverflow | undefined;
  maxLines?: number | undefined;
}

export class Text extends PureComponent<TextProps> {
  static displayName = cnText();

  /**
   * Gives NaN for a computed value that isn't a number, such as `normal`.
   */
  static getLineHeight(element: Element): number {
    return Number.parseFloat(getComputedStyle(element).lineHeight);
  }

  static isFade(overflow?: TextOverflow): boolean {
    return overflow === "fade" || overflow === "fade-horizontal";
  }

  static isEllipsis(overflow?: TextOverflow): boolean {
    return overflow === "ellipsis";
  }

  /**
   * Null until the first commit, so the first `render` can't know a line height.
   */
  private textElement: Element | null = null;

  override componentDidMount(): void {
    this.updateText();
  }

  /**
   * A new typography may change the line height, which `render` read before the new classes were
   * in place. `forceUpdate` leaves the props as they were, so the comparison fails on the next
   * pass and the redraw doesn't loop.
   */
  override componentDidUpdate({ typography }: TextProps): void {
    if (typography !== this.props.typography) {
      this.updateText();
    }
  }

  /**
   * One function for the life of the instance, so React doesn't detach and attach the reference at
   * every draw.
   */
  private setTextElement = (element: Element | null): void => {
    this.textElement = element;
  };

  private getLineHeight(): number | undefined {
    const lineHeight = this.textElement ? Text.getLineHeight(this.textElement) : Number.NaN;
    return Number.isNaN(lineHeight) ? undefined : lineHeight;
  }

  /** Several fading lines need the height of a line, which only a drawn element has. */
  private updateText(): void {
    if (this.textElement && Text.isFade(this.props.overflow) && canUseDOM()) {
      this.forceUpdate();
    }
  }

  private getStyle(): CSSProperties | undefined {
    const { style, overflow, maxLines = 1 } = this.props;
    if (Text.isEllipsis(overflow)) {
      return { ...style, WebkitLineClamp: maxLines };
    }
    if (!Text.isFade(overflow)) {
      return style;
    }
    // The caller's `white-space` is dropped for a fade, since a value such as `pre` would keep the
    // text from wrapping into lines.
    const { whiteSpace: _, ...cut }: CSSProperties = style ?? {};
    if (maxLines === 1) {
      return { ...cut, whiteSpace: "nowrap" };
    }
    // With `maxLines` 3 and lines of 20px the limit is 60px. For zero lines or an unknown height
    // no limit is set.
    const lineHeight = maxLines > 1 ? this.getLineHeight() : undefined;
    return lineHeight === undefined ? cut : { ...cut, maxHeight: `${maxLines * lineHeight}px` };
  }

  override render() {
    // `typography` and `maxLines` are taken out to keep them off the element; the methods above
    // read them from `this.props`.
    const {
      as: Element = "span",
      typography: _,
      color,
      align,
      overflow,
      maxLines: __,
      className,
      ...rest
    } = this.props;
    return (
      <Element
        {...rest}
        ref={this.setTextElement}
        style={this.getStyle()}
        className={cnText({ color, align, overflow }, [className])}
      />
    );
  }
}
