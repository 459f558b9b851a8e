/*
 * Draws a group of native radio inputs, each inside a label with a circle. The group works out one
 * set of props and clones it into its direct children that are components; each option then
 * compares its own value with mainValue to know whether it is chosen. Texts and plain elements
 * among the children pass through as they are, so an option nested in a plain element gets nothing
 * from the group.
 */
import { Children, cloneElement, isValidElement } from "react";
import type { RadioBoxProps, RadioProps } from "./types.ts";
import { useRadio } from "./useRadio.ts";
import { useRadioGroup } from "./useRadioGroup.ts";
import "../core/controls.css";
import "./RadioBox.css";

function Radio(props: RadioProps) {
  const { labelAttrs, inputAttrs, getClassName, isChosen, disabled: isDisabled } = useRadio(props);
  // The hook hands back only the option's own flag here, so the group's is added: either alone
  // disables the input.
  const disabled = isDisabled || props.mainDisabled;
  return (
    <label {...labelAttrs} className={getClassName({ block: "radiobox", elem: "radio" })}>
      <span className="radiobox__box">
        <input
          {...inputAttrs}
          checked={props.checked || isChosen}
          disabled={disabled}
          tabIndex={disabled ? -1 : undefined}
          onChange={disabled ? undefined : props.onChange}
          className="radiobox__control"
        />
      </span>
      <span className="radiobox__text">{props.children}</span>
    </label>
  );
}
Radio.displayName = "radiobox__radio";

/** A choice of one, each with a circle of its own. */
export function RadioBox(props: RadioBoxProps) {
  // Cloning lets the group's props win: an option's own name or onChange is replaced.
  const { groupAttrs, optionProps } = useRadioGroup("radiobox", props);
  return (
    <span {...groupAttrs}>
      {Children.map(props.children, (child) =>
        isValidElement<RadioProps>(child) && typeof child.type !== "string"
          ? cloneElement(child, optionProps)
          : child,
      )}
    </span>
  );
}
RadioBox.displayName = "radiobox";
RadioBox.Radio = Radio;
