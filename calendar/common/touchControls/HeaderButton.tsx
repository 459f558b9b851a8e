import { classNames } from "../../../mail/shared/classNames.ts";
import { SvgIcon, type SvgIconProps } from "../../core/ui/SvgIcon.tsx";
import styles from "./HeaderButton.module.css";

export interface HeaderButtonProps extends Pick<SvgIconProps, "glyph" | "width" | "height"> {
  /** For those who don't see the picture. */
  label: string;
  onClick(): void;
  className?: string | undefined;
}

/** A picture to tap at either end of a screen's header. */
export const HeaderButton = ({ label, onClick, className, ...icon }: HeaderButtonProps) => (
  <button
    // Another picture is another button: the second half of a double tap mustn't count for it.
    key={icon.glyph}
    type="button"
    className={classNames(styles.wrap, className)}
    aria-label={label}
    onClick={() => onClick()}
  >
    <SvgIcon {...icon} />
  </button>
);
