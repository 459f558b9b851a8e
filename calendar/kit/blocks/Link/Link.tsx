/*
 * Draws an anchor when there is an address and a span with the role of a button when there is
 * none. useControl supplies the disabled and pressed state and wraps the handlers, which differ
 * for pseudo links and others. LinkContent arranges icons and text, taken either from the children
 * or from the separate props, never from both.
 */
import type { CSSProperties, ElementType, Ref } from "react";
import { secureRel } from "../../../../mail/kit/core/secureRel.ts";
import { pressByKey } from "../../pressByKey.ts";
import { type ContentProps, readIcons, splitChildren } from "../core/content.ts";
import { type ElementAttrs, type MixProps, toClassName } from "../core/entity.ts";
import { keycodes } from "../core/keycodes.ts";
import { type ControlProps, useControl } from "../core/useControl.ts";
import { withMix } from "../core/withMix.tsx";
import "../core/controls.css";
import "./Link.css";

export interface LinkProps extends ControlProps, ContentProps, MixProps {
  ref?: Ref<HTMLElement>;
  theme?: "normal" | "pseudo" | "black" | "ghost" | "outer" | "strong";
  size?: string;
  /** Without an address it is a button that looks like a link. */
  url?: string;
  target?: string;
  rel?: string;
  id?: string;
  name?: string;
  title?: string;
  style?: CSSProperties;
  tabIndex?: string | number;
  /** Acts in the page, whatever its address. */
  pseudo?: boolean;
  /** Stands inside of the element that is underlined. */
  inner?: boolean;
  /** Seen only while it has the focus. */
  nonvisual?: boolean;
  attrs?: ElementAttrs;
}

/** Children win over everything else that could be shown. */
function LinkContent(props: LinkProps) {
  const split = splitChildren(props.children);
  // Either part is enough to set the props aside: with an icon as the only child, the text prop is
  // not shown.
  const isGiven = split.icons.length > 0 || split.rest.length > 0;
  const icons = isGiven ? split.icons : readIcons(props);
  const text = isGiven ? split.rest : props.text;
  const hasText = isGiven ? split.rest.length > 0 : Boolean(props.text);
  // The text gets its own span only beside an icon, so that it can be styled apart from it. Alone
  // it stands directly in the link.
  return (
    <>
      {icons.map(({ icon, side }) =>
        withMix(icon, { block: "link", elem: "icon" }, { key: `icon-${side}` }),
      )}
      {icons.length > 0 && hasText ? <span className="link__inner">{text}</span> : text}
    </>
  );
}

/**
 * An empty address counts as none and gives a span.
 */
const getTag = (url: string | undefined): ElementType => (url ? "a" : "span");

export function Link(props: LinkProps) {
  const { url, theme, size, inner, nonvisual, pseudo, tabIndex = "0" } = props;
  const control = useControl(props);
  const { disabled, pressed, setPressed } = control;

  // The spread of props comes first in both sets, so the handlers written below it replace the
  // owner's; those that should still run are called explicitly.
  const handlers = control.getAttrs(
    pseudo
      ? {
          ...props,
          onClick(event) {
            // Prevented before the owner's handler runs, so the address is not followed even if
            // that handler throws.
            event.preventDefault();
            props.onClick?.(event);
          },
          onKeyDown(event) {
            if (keycodes.is(event.keyCode, "ENTER", "SPACE")) {
              setPressed(true);
            }
            if (keycodes.is(event.keyCode, "SPACE")) {
              // The page would scroll.
              event.preventDefault();
            }
          },
          onKeyUp(event) {
            if (keycodes.is(event.keyCode, "ENTER", "SPACE")) {
              setPressed(false);
            }
          },
        }
      : {
          ...props,
          onKeyDown(event) {
            // The browser turns Enter on an anchor with an address into a click by itself; a span
            // needs help, and helping both would press the anchor twice.
            if (!url) {
              pressByKey(event);
            }
            props.onKeyDown?.(event);
          },
        },
  );
  // A disabled anchor needs tabIndex -1, because its href alone would keep it in the tab order. A
  // span is not focusable without a tabIndex, so there undefined is enough. Otherwise "0" becomes
  // the number 0. The attrs come last and may replace each of these.
  const attrs: ElementAttrs = {
    id: props.id,
    name: props.name,
    title: props.title,
    style: props.style,
    target: props.target,
    rel: secureRel(props),
    href: url,
    role: url ? undefined : "button",
    tabIndex: disabled ? (url ? -1 : undefined) : Number(tabIndex),
    "aria-disabled": disabled || undefined,
    ...props.attrs,
  };
  // Spread after the control's own modifiers, so for a pseudo link the pressed value given here is
  // the one that counts.
  const mods = {
    size,
    theme,
    inner,
    nonvisual,
    pseudo,
    ...control.mods,
    ...(pseudo && { pressed }),
  };
  const Tag = getTag(url);

  // A pseudo link puts icons and text together into one inner span. With inner set it leaves that
  // out, as it already stands inside such an element.
  return (
    <Tag
      {...handlers}
      {...attrs}
      ref={props.ref}
      className={toClassName({ block: "link", mods }, props.mix, props.cls)}
    >
      {pseudo && !inner ? (
        <span className="link__inner">
          <LinkContent {...props} />
        </span>
      ) : (
        <LinkContent {...props} />
      )}
    </Tag>
  );
}
Link.displayName = "link";
