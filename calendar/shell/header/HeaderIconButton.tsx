/*
 * Draws a header button that holds nothing but an icon, in the colours and size of the bar it
 * stands in: 24 wide for "kw", 16 for "calendar". The title doubles as the accessible name, since
 * there is no text inside.
 */
import { classNames } from "../../../mail/shared/classNames.ts";
import { SvgIcon, type SvgIconProps } from "../../core/ui/SvgIcon.tsx";
import styles from "./HeaderIconButton.module.css";

export interface HeaderIconButtonProps extends Pick<SvgIconProps, "glyph"> {
  /** The bar in which it stands. */
  theme: "calendar" | "kw";
  title: string;
  className?: string | undefined;
  isActive?: boolean;
  onClick: () => void;
  onMouseEnter?: () => void;
}

/**
 * What is left in handlers is onClick and onMouseEnter, which go to the button as they are.
 */
export const HeaderIconButton = ({
  theme,
  title,
  glyph,
  className,
  isActive = false,
  ...handlers
}: HeaderIconButtonProps) => (
  <button
    type="button"
    className={classNames(styles.wrap, styles[theme], isActive && styles.isActive, className)}
    title={title}
    aria-label={title}
    aria-pressed={isActive}
    {...handlers}
  >
    <SvgIcon glyph={glyph} width={theme === "kw" ? 24 : 16} />
  </button>
);
