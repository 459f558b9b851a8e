import { classNames } from "../../../mail/shared/classNames.ts";
import { Add } from "../../common/controls/Add.tsx";
import { Localizer } from "../../core/texts/Localizer.ts";
import styles from "./AddItem.module.css";
import { endEditing } from "./endEditing.ts";

interface AddItemProps {
  className: string;
  onClick(): void;
}

/**
 * Begins a to-do. What is being written ends with the click, not with the press before it: an empty
 * draft above would take its row away, and the button from under the pointer.
 */
export const AddItem = ({ className, onClick }: AddItemProps) => (
  // biome-ignore lint/a11y/noStaticElementInteractions: only keeps the focus where it is
  <div onMouseDown={(event) => event.preventDefault()}>
    <Add
      className={classNames(styles.wrap, className)}
      onClick={() => {
        endEditing();
        onClick();
      }}
    >
      {Localizer.get("todo", "createItem")}
    </Add>
  </div>
);
