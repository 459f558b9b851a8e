import type { ReactNode } from "react";
import { VornCheckbox } from "../../kit/wrappers/index.ts";

export interface CheckboxFieldProps {
  /** Of a form's field. */
  input: { value: unknown; onChange(value: boolean): void };
  disabled?: boolean | undefined;
  /** The label, unless children give it. */
  text?: string | undefined;
  children?: ReactNode;
  /** Told before the form. */
  onChange?: ((value: boolean) => void) | undefined;
}

/** A field of a form that is on or off. */
export function CheckboxField({ input, disabled, text, children, onChange }: CheckboxFieldProps) {
  const checked = Boolean(input.value);
  return (
    <VornCheckbox
      disabled={disabled}
      checked={checked}
      onChange={() => {
        onChange?.(!checked);
        input.onChange(!checked);
      }}
    >
      {text || children}
    </VornCheckbox>
  );
}
