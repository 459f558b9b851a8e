import { Component, type ElementType, type HTMLAttributes, type ReactNode, type Ref } from "react";
import { recogniseTaps } from "./recogniseTaps.ts";

export interface TapOptions {
  /** Called with the event that ended the tap: a touch end or a click, which Enter and Space make too. */
  onTap?: ((event: Event) => void) | undefined;
  /** Called with the touch start; a press is no tap. */
  onPress?: ((event: Event) => void) | undefined;
  /** How far the touch may move on each axis, in pixels; 100 when not given. */
  moveThreshold?: number;
  /** Milliseconds until a held touch is a press; 1000 when not given. */
  pressDelay?: number;
  /** Both go for every touch and mouse event on the element, before any handler runs. */
  preventDefault?: boolean;
  stopPropagation?: boolean;
  disabled?: boolean;
}

export interface TappableProps extends TapOptions, Omit<HTMLAttributes<HTMLElement>, "onClick"> {
  component?: ElementType;
  elementRef?: Ref<HTMLElement> | undefined;
  children?: ReactNode;
}

/** An element that tells taps from scrolls. While a touch holds it, it carries `data-pressed`. */
export class Tappable extends Component<TappableProps> {
  protected readonly defaultComponent: ElementType = "span";
  protected readonly withTouches: boolean = true;
  private stop: (() => void) | undefined;

  private readonly setElement = (element: HTMLElement | null) => {
    this.stop?.();
    this.stop = element ? recogniseTaps(element, () => this.props, this.withTouches) : undefined;

    const { elementRef } = this.props;
    if (typeof elementRef === "function") {
      elementRef(element);
    } else if (elementRef) {
      elementRef.current = element;
    }
  };

  override render() {
    const {
      component: Element = this.defaultComponent,
      elementRef,
      onTap,
      onPress,
      moveThreshold,
      pressDelay,
      preventDefault,
      stopPropagation,
      ...attributes
    } = this.props;
    const tabIndex = onTap && !attributes.disabled ? 0 : undefined;
    return <Element tabIndex={tabIndex} {...attributes} ref={this.setElement} />;
  }
}
