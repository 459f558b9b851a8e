/*
 * Draws a button with a small icon, titled and labelled for screen readers by its action.
 */
import { classNames } from "../../../mail/shared/classNames.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import styles from "./IconAction.module.css";

const GLYPHS = { edit: "edit", delete: "trash" } as const;

interface IconActionProps {
  action: keyof typeof GLYPHS;
  className: string;
  onClick(): void;
}

/** One of the small pictures at the end of a row. */
export const IconAction = ({ action, className, onClick }: IconActionProps) => (
  <button
    type="button"
    className={classNames(styles.wrap, className)}
    title={Localizer.get("todo", action)}
    aria-label={Localizer.get("todo", action)}
    onClick={onClick}
  >
    <SvgIcon glyph={GLYPHS[action]} width={16} height={16} />
  </button>
);
