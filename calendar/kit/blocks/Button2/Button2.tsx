/*
 * Draws a button as one of three elements: a native button or a given tag, a link, or a span
 * around a native input. `useButton` holds the state and wraps the handlers, and its `checked` and
 * `disabled` are used from there on instead of the raw properties. From them come a set of
 * attributes that fits the element and the class name with its modifiers. Icons from properties
 * and children are drawn first, then the text, and last the hidden input if there is one.
 */
import type { CSSProperties, ElementType, KeyboardEventHandler, Ref } from "react";
import { secureRel } from "../../../../mail/kit/core/secureRel.ts";
import { type ContentProps, readIcons, splitChildren } from "../core/content.ts";
import { type ElementAttrs, type Mix, type MixProps, toClassName } from "../core/entity.ts";
import type { KeyName } from "../core/keycodes.ts";
import type { ControlProps } from "../core/useControl.ts";
import { withMix } from "../core/withMix.tsx";
import { useButton } from "./useButton.ts";
import "../core/controls.css";
import "./Button2.css";

type Value = string | number;

export interface Button2Props extends ControlProps, ContentProps, MixProps {
  theme?: "normal" | "pseudo" | "action" | "clear" | "link" | "raised" | "websearch";
  view?: "classic" | "default";
  /** Read by the view "default". */
  tone?: "default" | "dark" | "grey" | "red";
  size?: "ns" | "xs" | "s" | "m" | "l" | "n" | "head";
  /** The shapes of the left and of the right side, such as "round-brick". */
  pin?: string;
  width?: "auto" | "max";
  action?: boolean;
  pale?: boolean;
  /** Busy, and so disabled. */
  progress?: boolean;
  checked?: boolean;
  /** "check" and "radio" keep `checked` themselves. */
  type?: "button" | "check" | "radio" | "link" | "submit";
  url?: string;
  target?: string;
  rel?: string;
  id?: string;
  name?: string;
  title?: string;
  style?: CSSProperties;
  val?: Value;
  tabIndex?: number;
  /**
   * Has no effect on a link or together with `hasControl`.
   */
  tag?: ElementType;
  textAttrs?: ElementAttrs;
  /** Carries a native input for forms. */
  hasControl?: boolean;
  control?: { type?: string; attrs?: ElementAttrs; mix?: Mix };
  /** The value of that input. */
  value?: Value;
  pressKeys?: readonly KeyName[];
  /** Keys whose own doing in the page is stopped. */
  prvntKeys?: readonly KeyName[];
  innerRef?: Ref<HTMLElement>;
  attrs?: ElementAttrs;
  onKeyPress?: KeyboardEventHandler<HTMLElement>;
}

/** A "button" is what it is without a type. */
const TYPES = ["check", "radio", "link", "submit"];

export function Button2(props: Button2Props) {
  const { type = "button", view = "classic", size, hasControl, id, name, tabIndex = 0 } = props;
  // `disabled` also covers `progress`, and `checked` follows the clicks, so the properties of the
  // same names may differ from these.
  const { disabled, checked, mods, handlers, ref } = useButton(props);
  const isLink = type === "link";

  // All that the span around a native input gets. The id, the name and the tab stop go to the
  // input, so that they don't stand twice in the page.
  const common: ElementAttrs = {
    title: props.title,
    style: props.style,
    "aria-pressed": checked,
    onKeyPress: disabled ? undefined : props.onKeyPress,
  };
  const focusable: ElementAttrs = {
    ...common,
    id,
    name,
    value: props.val,
    "aria-disabled": disabled,
    tabIndex: disabled ? undefined : tabIndex,
  };
  // A link has no native disabled state: without its `href` it leads nowhere, and -1 takes it out
  // of the tab order.
  const linked: ElementAttrs = {
    ...focusable,
    href: disabled ? undefined : props.url,
    target: props.target,
    rel: secureRel(props),
    tabIndex: disabled ? -1 : tabIndex,
  };
  // "check" and "radio" become a plain "button" here, because a native button without a type would
  // submit its form.
  const pressable: ElementAttrs = {
    ...focusable,
    disabled,
    type: type === "submit" ? "submit" : "button",
    autoComplete: "off",
  };

  // `hasControl` wins over a link, and a link over `tag`. The line below must choose in the same
  // order, or an element gets the attributes of another.
  const Tag: ElementType = hasControl ? "span" : isLink ? "a" : (props.tag ?? "button");
  const attrs = hasControl ? common : isLink ? linked : pressable;
  // The states from `useButton` come last and win over modifiers of the same name.
  const className = toClassName(
    {
      block: "button2",
      mods: {
        view,
        tone: props.tone,
        size,
        theme: props.theme,
        pin: props.pin,
        width: props.width,
        type: TYPES.includes(type) && type,
        action: props.action,
        pale: props.pale,
        progress: props.progress,
        checked,
        "has-control": hasControl,
        ...mods,
      },
    },
    props.mix,
    props.cls,
  );

  // Parts the children into icons and the rest, so an icon written after a text is still drawn
  // before it, with its side kept as a modifier.
  const { icons, rest } = splitChildren(props.children);
  // The order of the spreads matters: `attrs` of the caller can replace handlers and attributes,
  // but not the class name.
  return (
    <Tag {...handlers} {...attrs} ref={ref} {...props.attrs} className={className}>
      {[...readIcons(props), ...icons].map(({ icon, side }) =>
        withMix(
          icon,
          { block: "button2", elem: "icon", mods: { side } },
          { size, key: `icon-${side}` },
        ),
      )}
      {(rest.length > 0 || props.text) && (
        <span {...props.textAttrs} className="button2__text">
          {rest}
          {props.text}
        </span>
      )}
      {hasControl && <HiddenControl {...props} disabled={disabled} checked={checked} />}
    </Tag>
  );
}
Button2.displayName = "button2";

/** The native input that forms read, and that the keyboard reaches. */
function HiddenControl({ control = {}, checked, disabled, ...props }: Button2Props) {
  const { type } = control;
  // Only these types have a checked state; for others, `checked` is left off the input altogether.
  const isChoice = type === "checkbox" || type === "radio";
  // The disabled and checked states are those of the button, handed down so that the two agree.
  // `control.attrs` comes last and can replace any of them.
  const attrs: ElementAttrs = {
    autoComplete: "off",
    disabled,
    "aria-disabled": disabled || undefined,
    type,
    id: props.id,
    name: props.name,
    value: props.value,
    tabIndex: props.tabIndex,
    ...(isChoice && { checked, "aria-checked": checked || undefined }),
    ...control.attrs,
  };
  return (
    <input {...attrs} className={toClassName({ block: "button2", elem: "control" }, control.mix)} />
  );
}
