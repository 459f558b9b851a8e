import { classNames } from "../../../mail/shared/classNames.ts";
import { type MenuValue, VornSelect, type VornSelectProps } from "../../kit/wrappers/index.ts";
import styles from "./LinkSelect.module.css";

export interface LinkSelectProps extends Pick<VornSelectProps, "items" | "children" | "disabled"> {
  val: MenuValue;
  onChange(value: MenuValue): void;
  title?: string | undefined;
  /** What the link says instead of the chosen item's text. */
  getCheckedText?: ((val: MenuValue) => string) | undefined;
  cls?: string | undefined;
}

/** A select that stands in a text as a link. */
export const LinkSelect = ({
  val,
  onChange,
  title,
  getCheckedText,
  cls,
  ...options
}: LinkSelectProps) => (
  <VornSelect
    {...options}
    theme="link"
    val={val}
    cls={classNames(styles.button, cls)}
    button={{ type: "link", iconRight: undefined, title, text: getCheckedText?.(val) }}
    menu={{ cls: styles.menu }}
    onChange={(value) => value !== undefined && onChange(value)}
  />
);
LinkSelect.Item = VornSelect.Item;
