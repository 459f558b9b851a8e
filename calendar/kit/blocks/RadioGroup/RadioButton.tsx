/*
 * Draws radio options as a row of joined segments, in two looks. Children that fail isRadio are
 * dropped, and the rest are cloned with the props that the group shares. In the view "default"
 * they get a width and a plate follows the chosen one, found through a ref given to that option
 * alone; in the other view each outer option learns which edge it forms. The inputs are checked by
 * the group's value, so a choice lasts only if the owner passes it back.
 */
import { Children, cloneElement, type ReactElement, type ReactNode, useRef } from "react";
import { isBlock } from "../core/isBlock.ts";
import { useSlidingPlate } from "../core/useSlidingPlate.ts";
import type { RadioButtonProps, SegmentProps } from "./types.ts";
import { useRadio } from "./useRadio.ts";
import { useRadioGroup } from "./useRadioGroup.ts";
import "../core/controls.css";
import "./RadioButton.css";

function Radio(props: SegmentProps) {
  const { onlyIcon, side, children } = props;
  const input = useRef<HTMLInputElement>(null);
  const { labelAttrs, inputAttrs, getClassName, isChosen, disabled } = useRadio({
    ...props,
    onClick(event) {
      // Drawn anew between its click and its change, the input would lose the choice.
      if (event.target !== input.current) {
        // A click on the text arrives here before the browser passes it on to the input, so the
        // focus moves first and the choice changes after it.
        input.current?.focus();
      }
      props.onClick?.(event);
    },
  });
  return (
    <label
      {...labelAttrs}
      ref={props.innerRef}
      style={props.style}
      className={getClassName({
        block: "radio-button",
        elem: "radio",
        mods: { side, "only-icon": onlyIcon },
      })}
    >
      <input
        {...inputAttrs}
        ref={input}
        checked={isChosen}
        disabled={disabled}
        tabIndex={disabled ? -1 : undefined}
        onChange={(event) => {
          // Not every browser focuses what is clicked.
          input.current?.focus();
          props.onChange?.(event);
        }}
        className="radio-button__control"
      />
      {onlyIcon ? <>&nbsp;{children}</> : <span className="radio-button__text">{children}</span>}
    </label>
  );
}
Radio.displayName = "radio-button__radio";

function isRadio(node: ReactNode): node is ReactElement<SegmentProps> {
  return isBlock(node, "radio-button__radio");
}

/**
 * An option may carry its value in controlAttrs instead; 0 and an empty text count as values and
 * are not passed over.
 */
const getValue = ({ value, controlAttrs }: SegmentProps) => value ?? controlAttrs?.value;

/** A choice of one, as a row of joined buttons. */
export function RadioButton(props: RadioButtonProps) {
  const { freeWidth, value } = props;
  const { view, groupAttrs, optionProps } = useRadioGroup("radio-button", props);
  const { option, plate } = useSlidingPlate<HTMLLabelElement>();
  const options = Children.toArray(props.children).filter(isRadio);
  // Three options get 33.3333% each. With no options the division gives Infinity, but then nothing
  // is drawn that would use it.
  const share = `${(100 / options.length).toFixed(4)}%`;

  // The plate's ref goes to no option while the group has no value; without that test, an option
  // lacking a value would match.
  if (view === "default") {
    return (
      <span {...groupAttrs}>
        <span className="radio-button__plate" style={plate} />
        {options.map((child) =>
          cloneElement(child, {
            ...optionProps,
            style: freeWidth ? child.props.style : { ...child.props.style, width: share },
            innerRef: value !== undefined && getValue(child.props) === value ? option : undefined,
          }),
        )}
      </span>
    );
  }
  return (
    <span {...groupAttrs}>
      {options.map((child, index) => {
        const isFirst = index === 0;
        const isLast = index === options.length - 1;
        // Of three options the first gets "left", the last "right" and the middle one nothing. A
        // single option is first and last at once, hence "both".
        const side = isFirst ? (isLast ? "both" : "left") : isLast ? "right" : undefined;
        return cloneElement(child, { ...optionProps, side });
      })}
    </span>
  );
}
RadioButton.displayName = "radio-button";
RadioButton.Radio = Radio;
