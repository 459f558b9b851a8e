import { classNames } from "../../../../mail/shared/classNames.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { SvgIcon } from "../../../core/ui/SvgIcon.tsx";
import { VornButton, VornIcon } from "../../../kit/wrappers/index.ts";
import styles from "./TouchDelete.module.css";

interface TouchDeleteProps {
  className?: string | undefined;
  onClick(): void;
}

/** Stands beside the input of what it deletes, and leaves it the focus: losing that would save it. */
export const TouchDelete = ({ className, onClick }: TouchDeleteProps) => (
  <VornButton
    cls={classNames(styles.wrap, className)}
    theme="clear"
    title={Localizer.get("todo", "delete")}
    onMouseDown={(event) => event.preventDefault()}
    onClick={onClick}
  >
    <VornIcon>
      <SvgIcon glyph="trash" width={24} height={24} />
    </VornIcon>
  </VornButton>
);
