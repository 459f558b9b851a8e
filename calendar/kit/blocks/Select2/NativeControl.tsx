/*
 * Mirrors the chosen values in a native select that the Tab key skips. Its change handler does
 * nothing, as the value comes from the props alone.
 */
import type { MenuItemProps, MenuValue } from "../Menu/types.ts";

interface NativeControlProps {
  name: string | undefined;
  disabled: boolean | undefined;
  isMultiple: boolean;
  options: readonly MenuItemProps[];
  chosen: readonly MenuValue[];
}

/** Out of sight: it only carries the choice into forms. */
export function NativeControl({ name, disabled, isMultiple, options, chosen }: NativeControlProps) {
  // The DOM holds option values as texts, so both sides are converted: 0 matches "0", and an
  // option without a value becomes "null".
  const values = chosen.map(String);
  return (
    <select
      className="select2__control"
      name={name}
      multiple={isMultiple}
      disabled={disabled}
      value={isMultiple ? values : values[0]}
      tabIndex={-1}
      aria-hidden="true"
      onChange={() => {}}
    >
      {options.map(({ val = null, disabled: isDisabled }) => (
        <option key={String(val)} value={String(val)} disabled={isDisabled} />
      ))}
    </select>
  );
}
