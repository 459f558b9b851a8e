import { classNames } from "../../../mail/shared/classNames.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import styles from "./Expander.module.css";

interface ExpanderProps {
  /** Of the list, for those who can't see where the arrow stands. */
  title: string;
  isExpanded: boolean;
  onClick(): void;
}

/** Shows and hides the items of a list. */
export const Expander = ({ title, isExpanded, onClick }: ExpanderProps) => (
  <button
    type="button"
    className={classNames(styles.wrap, isExpanded && styles.isExpanded, "qa-TodoList-Expander")}
    aria-label={title}
    aria-expanded={isExpanded}
    onClick={onClick}
  >
    <SvgIcon glyph="arrowLeft" width={16} height={16} />
  </button>
);
