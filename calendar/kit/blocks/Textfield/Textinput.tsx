/*
 * Draws the one-line field: a native input with optional icons at its sides, a box behind its look
 * and a cross. useTextField supplies the behaviour, and Field chooses sizes, modifiers and the
 * kind of cross from the theme and view. The native attributes of the owner are spread after the
 * field's own and win over them. The exported component is Field wrapped by withSuggest, for which
 * TextinputSlots opens the box, the clearing and a place for children.
 */
import { cloneElement, type ReactElement } from "react";
import { useForkRef } from "../../../../mail/kit/core/refs.ts";
import { type MixProps, toClassName } from "../core/entity.ts";
import { Clear } from "./Clear.tsx";
import type { TextinputProps, TextinputSlots } from "./types.ts";
import { useTextField } from "./useTextField.ts";
import { withSuggest } from "./withSuggest.tsx";
import "../core/controls.css";
import "./Textfield.css";

/** The node is placed by what it is mixed with, in place of its own mix. */
function SideSlot({
  side,
  children,
}: {
  side: "left" | "right";
  children?: ReactElement<MixProps>;
}) {
  // Cloning overrides `mix` and keeps the node's other properties; without a node nothing is
  // drawn.
  return (
    children &&
    cloneElement(children, { mix: { block: "textinput", elem: "icon", mods: { side } } })
  );
}

function Field(props: TextinputProps & TextinputSlots) {
  const { theme, view = "classic", tone = "default", type = "text", pin, hasClear } = props;
  // `icon` stands in for the left icon and gives way to `iconLeft` when both are passed.
  const { icon, iconLeft = icon, iconRight, innerRef } = props;
  const { autoFocus, ...controlAttrs } = props.controlAttrs ?? {};
  const isDefault = view === "default";
  // The view "default" falls back to size "n"; the classic view without a size gets no size
  // modifier.
  const size = props.size ?? (isDefault ? "n" : undefined);
  const isWebsearch = theme === "websearch";
  // The theme "websearch" brings a cross without hasClear, but a read-only field has none in
  // either case.
  const isClearable = (hasClear || isWebsearch) && !controlAttrs.readOnly;

  const field = useTextField<HTMLInputElement>({
    ...props,
    autoFocus: props.autoFocus || autoFocus,
    report: (text, ...detail) => props.onChange?.(text, props, ...detail),
  });
  // Both refs need the same input: the hook focuses it through its own, and innerRef hands it to
  // the owner.
  const ref = useForkRef(field.native, innerRef);

  const mods = {
    ...field.mods,
    type: type !== "text" && type,
    theme,
    view,
    size,
    pin,
    tone: isDefault && tone,
    "has-pin": Boolean(pin),
    "has-icon": isClearable ? hasClear : Boolean(iconLeft || iconRight),
    "has-clear": hasClear || isWebsearch,
    suggest: props.suggest,
  };

  return (
    <span
      {...field.outerAttrs}
      className={toClassName({ block: "textinput", mods }, props.mix, props.cls)}
    >
      <SideSlot side="left">{iconLeft}</SideSlot>
      <SideSlot side="right">{iconRight}</SideSlot>
      <input
        {...field.fieldAttrs}
        type={type}
        ref={ref}
        {...controlAttrs}
        className="textinput__control"
      />
      <span ref={props.boxRef} className="textinput__box" />
      {isClearable && (
        <Clear
          {...field.clearProps}
          block="textinput"
          size={size}
          mix={{ block: "textinput", elem: "icon" }}
          {...(isWebsearch && { type: "cross-websearch" })}
          {...(!isWebsearch && (isDefault ? { glyph: "x-sign" } : { type: "cross" }))}
        />
      )}
      {props.children}
    </span>
  );
}

export const Textinput = withSuggest(Field);
