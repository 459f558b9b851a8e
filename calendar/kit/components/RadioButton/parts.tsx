/*
 * Supplies the default parts from which the radio button is drawn. They hold no state: whether an
 * option is checked, disabled or focused reaches them as props. RadioButton.tsx takes only types
 * from here, so the two modules do not import each other at run time.
 */
import type { ComponentType, CSSProperties, InputHTMLAttributes, ReactNode, Ref } from "react";
import { cnRadioButton } from "./RadioButton.tsx";

interface RadioProps {
  htmlFor: string;
  checked: boolean;
  disabled: boolean;
  focused: boolean;
  innerRef?: Ref<HTMLLabelElement> | undefined;
  children: ReactNode;
}

/** What a registry further up may replace. */
export interface RadioButtonParts {
  Radio: ComponentType<RadioProps>;
  Control: ComponentType<InputHTMLAttributes<HTMLInputElement>>;
  Content: ComponentType<{ children: ReactNode }>;
  Plate: ComponentType<{ style: CSSProperties }>;
}

export const parts: RadioButtonParts = {
  // `|| undefined` leaves the attribute out when there is no focus; React would write false as
  // "false".
  Radio: ({ htmlFor, checked, disabled, focused, innerRef, children }) => (
    <label
      ref={innerRef}
      htmlFor={htmlFor}
      data-focused={focused || undefined}
      className={cnRadioButton("Radio", { checked, disabled })}
    >
      {children}
    </label>
  ),
  // The type and the class stand after the spread, so props cannot replace them.
  Control: (props) => <input {...props} type="radio" className={cnRadioButton("Control")} />,
  Content: ({ children }) => <span className={cnRadioButton("Content")}>{children}</span>,
  Plate: ({ style }) => <span style={style} className={cnRadioButton("Plate")} />,
};
