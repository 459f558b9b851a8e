/*
 * Draws a group of native radio inputs as one control with a plate for the chosen option. The
 * owner holds `value`; the component itself remembers only which option has the focus. The parts
 * come from the registry under the name of the block, so this component needs one that is filled,
 * as index.ts does it.
 */
import { type ChangeEvent, type ReactNode, useState } from "react";
import { cn } from "../../../../mail/kit/core/cn.ts";
import { useUniqId } from "../../../../mail/kit/core/useUniqId.ts";
import { useComponentRegistry } from "../../../../mail/kit/registry/registry.tsx";
import { useRedraw } from "../../blocks/core/useRedraw.ts";
import { useSlidingPlate } from "../../blocks/core/useSlidingPlate.ts";
import type { RadioButtonParts } from "./parts.tsx";
import "./RadioButton.css";

export const cnRadioButton = cn("RadioButton");

interface RadioOption {
  value: string;
  children?: ReactNode;
  disabled?: boolean | undefined;
}

/**
 * `size` and `view` are not read by the component below: the modifiers in index.ts are matched
 * against them.
 */
export interface RadioButtonProps {
  options: readonly RadioOption[];
  value?: string | undefined;
  onChange?: ((event: ChangeEvent<HTMLInputElement>) => void) | undefined;
  disabled?: boolean | undefined;
  size?: "s" | "m" | "l" | undefined;
  view?: "default" | undefined;
  className?: string | undefined;
}

/** A choice of one, drawn as one control. */
export function RadioButton({ options, value, onChange, disabled, className }: RadioButtonProps) {
  const { Content, Control, Plate, Radio } = useComponentRegistry<RadioButtonParts>(
    cnRadioButton(),
  );
  // `option` goes to the label of the chosen option alone, and `plate` comes back as the style of
  // the plate.
  const { option, plate } = useSlidingPlate<HTMLLabelElement>();
  // The value of the focused option, or undefined. When the focus moves within the group, blur
  // comes before focus, so the newly focused option is what remains.
  const [focused, setFocused] = useState<string>();
  const redraw = useRedraw();
  // The shared name makes the browser treat the inputs as one group. It also begins each id.
  const name = useUniqId("radio");

  return (
    <div role="radiogroup" className={cnRadioButton(null, [className])}>
      <Plate style={plate} />
      {options.map((choice) => {
        // Without a `value` no option is chosen, as undefined equals no string.
        const isChosen = choice.value === value;
        // Links the label with its input. Values must differ within a group, because they make
        // both the id and the key.
        const id = `${name}-${choice.value}`;
        const isDisabled = Boolean(disabled || choice.disabled);
        return (
          <Radio
            key={choice.value}
            htmlFor={id}
            innerRef={isChosen ? option : undefined}
            checked={isChosen}
            disabled={isDisabled}
            focused={choice.value === focused}
          >
            <Control
              id={id}
              name={name}
              value={choice.value}
              checked={isChosen}
              disabled={isDisabled}
              onFocus={() => setFocused(choice.value)}
              onBlur={() => setFocused(undefined)}
              onChange={(event) => {
                // The owner hears of the change first. The redraw follows even if the owner keeps
                // its old `value`, and the marks are then drawn from that value again.
                onChange?.(event);
                redraw();
              }}
            />
            <Content>{choice.children}</Content>
          </Radio>
        );
      })}
    </div>
  );
}
RadioButton.displayName = cnRadioButton();
