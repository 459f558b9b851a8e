import type { ReactNode } from "react";
import { VornCheckbox } from "../../kit/wrappers/index.ts";

interface CheckboxGroupProps {
  /** What is chosen, in the order of the choices. */
  value: readonly string[];
  onChange: (value: string[]) => void;
  items: readonly { val: string; text: ReactNode }[];
  itemClassName?: string | undefined;
}

/** Check boxes that together choose some of their values. */
export const CheckboxGroup = ({ value, onChange, items, itemClassName }: CheckboxGroupProps) => (
  <>
    {items.map(({ val, text }) => {
      const others = value.filter((each) => each !== val);
      const checked = value.includes(val);
      return (
        <VornCheckbox
          key={val}
          cls={itemClassName}
          checked={checked}
          onChange={() => onChange(checked ? others : [...others, val])}
        >
          {text}
        </VornCheckbox>
      );
    })}
  </>
);
