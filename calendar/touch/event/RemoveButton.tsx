import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon, type SvgIconProps } from "../../core/ui/SvgIcon.tsx";
import styles from "./RemoveButton.module.css";

interface RemoveButtonProps extends Partial<Pick<SvgIconProps, "glyph">> {
  /** For those who don't see the cross. */
  label?: string;
  size?: number;
  onClick: () => void;
}

/** A cross beside a row, or in a field: takes it out, or empties it. */
export const RemoveButton = ({
  glyph = "close",
  label = Localizer.get("notices", "delete"),
  size = 16,
  onClick,
}: RemoveButtonProps) => (
  <button type="button" className={styles.wrap} aria-label={label} onClick={() => onClick()}>
    <SvgIcon glyph={glyph} width={size} height={size} />
  </button>
);
