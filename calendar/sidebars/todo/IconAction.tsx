import { classNames } from "../../../mail/shared/classNames.ts";
import { SvgIcon, type SvgIconProps } from "../../core/ui/SvgIcon.tsx";
import styles from "./IconAction.module.css";

interface IconActionProps extends Pick<SvgIconProps, "glyph"> {
  className: string;
  title: string;
  onClick(): void;
}

/** One of the small pictures at the end of a row. */
export const IconAction = ({ glyph, className, title, onClick }: IconActionProps) => (
  <button
    type="button"
    className={classNames(styles.wrap, className)}
    title={title}
    aria-label={title}
    // A double click would delete the next row, too: it stands under the pointer by then.
    onClick={({ detail }) => detail < 2 && onClick()}
  >
    <SvgIcon glyph={glyph} width={16} height={16} />
  </button>
);
