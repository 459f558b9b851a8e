/*
 * Wraps the select with the calendar's defaults and adapts what it reports. Select2 hands over an
 * array of values; type "check" passes it on whole, while the other types get its first entry.
 */
import type { MenuValue } from "../blocks/Menu/types.ts";
import { Select2 } from "../blocks/Select2/Select2.tsx";
import type { Select2Props } from "../blocks/Select2/types.ts";

interface SingleProps {
  type?: "radio" | "radiocheck";
  /** Nothing where a choice was taken back. */
  onChange?(value: MenuValue | undefined): void;
}

interface MultipleProps {
  type: "check";
  onChange?(values: MenuValue[]): void;
}

export type VornSelectProps = Omit<Select2Props, "type" | "onChange"> &
  (SingleProps | MultipleProps);

/** Reports the value itself where only one can be chosen. */
export function VornSelect(props: VornSelectProps) {
  const report = (values: MenuValue[]) => {
    // Tested on props, not on a destructured type, so that TypeScript narrows onChange along with
    // it. For a single choice ["work"] becomes "work", and an empty array becomes undefined.
    if (props.type === "check") {
      props.onChange?.(values);
    } else {
      props.onChange?.(values[0]);
    }
  };
  const { theme = "normal", size = "m", type = "radio", ...rest } = props;
  return <Select2 {...rest} theme={theme} size={size} type={type} onChange={report} />;
}
VornSelect.Item = Select2.Item;
VornSelect.Group = Select2.Group;
