/*
 * Draws a button, or any element or component given as "as", with icons, addons and a label. It
 * keeps one state of its own, whether it is pressed, which keys and the mouse set and which shows
 * as a class. Handlers of the caller run after the button's own, so they see the event as the
 * button left it.
 */
import {
  type AllHTMLAttributes,
  type ElementType,
  type FocusEvent,
  type HTMLAttributes,
  type KeyboardEvent,
  type MouseEvent,
  memo,
  type ReactNode,
  type Ref,
  useMemo,
  useRef,
  useState,
} from "react";
import { cn } from "../core/cn.ts";
import { isKeyCode, type KeyName, Keys } from "../core/keys.ts";
import { mergeAllRefs } from "../core/refs.ts";
import "./Button.css";

export const cnButton = cn("Button2");

/** Draws an icon with the class that places it. */
export type IconProvider = (className: string) => ReactNode;

/**
 * Leaves out the names that ButtonProps declares with types of its own; an interface cannot extend
 * a type whose members clash with it.
 */
type Attributes = Omit<
  AllHTMLAttributes<HTMLElement>,
  "as" | "type" | "autoComplete" | "size" | "width"
>;

export interface ButtonProps extends Attributes {
  as?: ElementType | undefined;
  /** Null leaves the attribute out. */
  type?: "button" | "submit" | "reset" | "link" | null | undefined;
  autoComplete?: string | null | undefined;
  /**
   * Keys that make the button look pressed while they are held; Space and Enter unless given.
   */
  pressKeys?: readonly KeyName[] | undefined;
  /** Keys whose own doing in the page is stopped. */
  prvntKeys?: readonly KeyName[] | undefined;
  /** Busy: looks and acts disabled. */
  progress?: boolean | undefined;
  checked?: boolean | undefined;
  /**
   * Stands in when iconLeft is missing, and gets no side even beside a label.
   */
  icon?: IconProvider | undefined;
  iconLeft?: IconProvider | undefined;
  iconRight?: IconProvider | undefined;
  addonBefore?: ReactNode;
  addonAfter?: ReactNode;
  innerRef?: Ref<HTMLElement> | undefined;
  controlRef?: Ref<HTMLElement> | undefined;
  /** The address of a button of type "link". */
  url?: string | undefined;
  /**
   * This and the looks below are for the modifiers; Button takes view, theme, pin, baseline and
   * width out of the props so that they do not become attributes.
   */
  view?: "action" | "clear" | "default" | "link" | "pseudo" | "raised" | undefined;
  theme?: "action" | "clear" | "link" | "normal" | "pseudo" | "raised" | "websearch" | undefined;
  size?: "s" | "m" | "l" | undefined;
  pin?: string | undefined;
  baseline?: boolean | undefined;
  width?: "auto" | "max" | undefined;
}

const PRESS_KEYS = [Keys.SPACE, Keys.ENTER];

// There a press moves the focus to the page's body, not to the button.
const isPressPrevented = () => /safari/i.test(navigator.userAgent);

export function ButtonIcon({
  side,
  provider,
}: {
  side?: "left" | "right" | undefined;
  provider: IconProvider;
}) {
  // Without a side the class is just "Button2-Icon"; "left" adds "Button2-Icon_side_left".
  return provider(cnButton("Icon", { side }));
}

export function ButtonText({ className, ...rest }: HTMLAttributes<HTMLSpanElement>) {
  return <span {...rest} className={cnButton("Text", null, [className])} />;
}

export const Button = /* @__PURE__ */ memo(function Button({
  as: Element = "button",
  type = "button",
  autoComplete = "off",
  pressKeys = PRESS_KEYS,
  prvntKeys = [],
  disabled,
  progress,
  checked,
  children,
  icon,
  iconLeft,
  iconRight,
  addonBefore,
  addonAfter,
  className,
  innerRef,
  controlRef,
  onKeyDown,
  onKeyUp,
  onClick,
  onMouseDown,
  onMouseUp,
  onMouseLeave,
  onBlur,
  view: _view,
  theme: _theme,
  pin: _pin,
  baseline: _baseline,
  width: _width,
  ...rest
}: ButtonProps) {
  const [pressed, setPressed] = useState(false);
  const element = useRef<HTMLElement>(null);
  // Kept between renders, because React would detach and attach a new reference function each
  // time.
  const ref = useMemo(() => mergeAllRefs(element, innerRef, controlRef), [innerRef, controlRef]);

  const isDisabled = Boolean(progress || disabled);
  // React renders again at once when state is set here; asking for pressed first keeps that from
  // going on forever.
  if (isDisabled && pressed) {
    // A disabled element hears nothing of the key's release.
    setPressed(false);
  }

  // Follows what React draws: 0 is a label, while true, false, null and an empty string are none.
  const hasLabel = children === 0 || (Boolean(children) && children !== true);
  const left = iconLeft ?? icon;

  return (
    <Element
      {...rest}
      {...(typeof Element === "string" ? { ref } : { innerRef: ref })}
      type={type}
      autoComplete={autoComplete}
      disabled={isDisabled}
      aria-disabled={disabled}
      aria-busy={progress}
      aria-pressed={checked}
      className={cnButton({ checked, progress, pressed }, [className])}
      onKeyDown={(event: KeyboardEvent<HTMLElement>) => {
        if (isKeyCode(event.keyCode, pressKeys)) {
          setPressed(true);
          // Inside the check for press keys, so a listed key that does not press keeps its own
          // doing until its release.
          if (isKeyCode(event.keyCode, prvntKeys)) {
            event.preventDefault();
          }
        }
        onKeyDown?.(event);
      }}
      onKeyUp={(event: KeyboardEvent<HTMLElement>) => {
        if (isKeyCode(event.keyCode, prvntKeys)) {
          event.preventDefault();
        }
        if (isKeyCode(event.keyCode, pressKeys)) {
          setPressed(false);
        }
        onKeyUp?.(event);
      }}
      onMouseDown={(event: MouseEvent<HTMLElement>) => {
        if (isPressPrevented()) {
          event.preventDefault();
        }
        setPressed(true);
        onMouseDown?.(event);
      }}
      onMouseUp={(event: MouseEvent<HTMLElement>) => {
        setPressed(false);
        onMouseUp?.(event);
      }}
      onMouseLeave={(event: MouseEvent<HTMLElement>) => {
        // A mouse that leaves while held ends the press, and coming back does not bring it on
        // again.
        setPressed(false);
        onMouseLeave?.(event);
      }}
      onBlur={(event: FocusEvent<HTMLElement>) => {
        setPressed(false);
        onBlur?.(event);
      }}
      onClick={(event: MouseEvent<HTMLElement>) => {
        // Focuses before the caller's handler runs, so that one may move the focus elsewhere. The
        // reference is empty if a component does not pass innerRef on.
        element.current?.focus();
        onClick?.(event);
      }}
    >
      {addonBefore}
      {left && <ButtonIcon side={hasLabel && iconLeft ? "left" : undefined} provider={left} />}
      {iconRight && <ButtonIcon side={hasLabel ? "right" : undefined} provider={iconRight} />}
      {hasLabel && <ButtonText>{children}</ButtonText>}
      {addonAfter}
    </Element>
  );
});
Button.displayName = cnButton();
