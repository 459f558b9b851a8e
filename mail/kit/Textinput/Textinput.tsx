/*
 * Lays out a field for one line: a root `span` with icons, addons, the control, a box and a hint.
 * The parts aren't imported but looked up in the component registry, so whoever draws the field
 * must have filled it. Props the presenter doesn't name flow on to the control, and `withControl`
 * wraps the whole.
 */
import type { InputHTMLAttributes, MouseEvent, MouseEventHandler, ReactNode, Ref } from "react";
import { type RenderFunction, useRenderOverride } from "../core/renderOverride.tsx";
import { useUniqId } from "../core/useUniqId.ts";
import { useComponentRegistry } from "../registry/registry.tsx";
import { cnTextinput } from "./cnTextinput.ts";
import type { IconElement, TextinputControlProps, TextinputParts } from "./parts.tsx";
import { useTextFieldHint } from "./useTextFieldHint.ts";
import { withControl } from "./withControl.tsx";
import "./Textinput.css";

/**
 * Left out of the input's own attributes and declared again for `HTMLElement`, since they are
 * attached to the root `span`.
 */
type RootHandlers = "onMouseEnter" | "onMouseLeave";

/** Attributes go to the input, but for `className`, `style`, `title` and the pointer's coming and going. */
export interface TextinputProps
  extends Omit<InputHTMLAttributes<HTMLInputElement>, RootHandlers | "size"> {
  onMouseEnter?: MouseEventHandler<HTMLElement> | undefined;
  onMouseLeave?: MouseEventHandler<HTMLElement> | undefined;
  /** Shown under the field. */
  hint?: ReactNode;
  state?: "error" | undefined;
  focused?: boolean | undefined;
  pressed?: boolean | undefined;
  hovered?: boolean | undefined;
  iconLeft?: IconElement | undefined;
  iconRight?: IconElement | undefined;
  addonBefore?: ReactNode;
  addonAfter?: ReactNode;
  renderControl?: RenderFunction<TextinputControlProps> | undefined;
  innerRef?: Ref<HTMLElement> | undefined;
  controlRef?: Ref<HTMLInputElement> | undefined;
  /** A cross that asks the owner, by `onChange`, to empty the field. */
  hasClear?: boolean | undefined;
  onClearClick?: ((event: MouseEvent<HTMLElement>) => void) | undefined;
  /** Stands in the place of the text until there is one; for the view "material". */
  label?: ReactNode;
  variant?: string | undefined;
  view?: "default" | "material" | undefined;
  theme?: "normal" | "websearch" | undefined;
  /**
   * A name for a modifier; the input's numeric `size` attribute is left out of the type above.
   */
  size?: string | undefined;
  pin?: string | undefined;
  baseline?: boolean | undefined;
}

function TextinputPresenter({
  addonAfter,
  addonBefore,
  baseline,
  className,
  disabled,
  focused,
  hint: givenHint,
  iconLeft,
  iconRight,
  innerRef,
  onMouseEnter,
  onMouseLeave,
  pin,
  pressed,
  renderControl,
  size,
  state,
  style,
  theme,
  title,
  view,
  ...rest
}: TextinputProps) {
  const {
    Control: BaseControl,
    Box,
    Icon,
    Hint,
  } = useComponentRegistry<TextinputParts>(cnTextinput());
  // With `renderControl` the caller draws the control itself and is handed the base one to build
  // on.
  const Control = useRenderOverride(BaseControl, renderControl);
  const hintId = useUniqId("hint");
  // The returned hint can outlast the given one: after the owner clears it, the old text stays
  // until it has left. Everything below must therefore use `hint`, not `givenHint`.
  const { hint, hintProps } = useTextFieldHint({ hint: givenHint });
  // The icons are elements, so they are reduced to flags before they become class names.
  const mods = {
    disabled,
    focused,
    iconLeft: Boolean(iconLeft),
    iconRight: Boolean(iconRight),
    state,
  };
  // `rest` is spread first on the control, so the values set here win over the caller's. The
  // caller's `aria-describedby` is used only while there is no hint; with one, the input points at
  // `hintId`, which the Hint carries too.
  return (
    <span
      ref={innerRef}
      className={cnTextinput(mods, [className])}
      {...{ style, title, onMouseEnter, onMouseLeave }}
    >
      {addonBefore}
      {iconLeft && <Icon side="left" component={iconLeft} />}
      {iconRight && <Icon side="right" component={iconRight} />}
      <Control
        {...rest}
        disabled={disabled}
        aria-invalid={state === "error"}
        aria-describedby={hint ? hintId : rest["aria-describedby"]}
      />
      <Box />
      {addonAfter}
      {hint && (
        <Hint id={hintId} {...hintProps}>
          {hint}
        </Hint>
      )}
    </span>
  );
}
TextinputPresenter.displayName = cnTextinput();

/** A field for one line. The text stays with the owner. */
export const Textinput = /* @__PURE__ */ withControl(TextinputPresenter);
