/*
 * Wraps the radio button with the calendar's default theme and size, and hands its caller the
 * chosen string; onChange may be left out.
 */
import { RadioButton } from "../blocks/RadioGroup/RadioButton.tsx";
import type { RadioButtonProps } from "../blocks/RadioGroup/types.ts";

export interface VornRadioButtonProps extends Omit<RadioButtonProps, "onChange"> {
  onChange?: (value: string) => void;
}

/** Reports the chosen value instead of the event. */
export function VornRadioButton({
  theme = "normal",
  size = "m",
  onChange,
  ...props
}: VornRadioButtonProps) {
  return (
    <RadioButton
      {...props}
      theme={theme}
      size={size}
      onChange={({ target }) => onChange?.(target.value)}
    />
  );
}
VornRadioButton.Radio = RadioButton.Radio;
