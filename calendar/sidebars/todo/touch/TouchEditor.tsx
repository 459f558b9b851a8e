/*
 * Lays out the phone's editing row for both to-dos and reminders: a text input, a native date
 * control and, if the caller can delete, a button for that. It keeps no state: text and focus go
 * through the given editor, while a chosen date goes to the caller.
 */
import { classNames } from "../../../../mail/shared/classNames.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { VornTextinput } from "../../../kit/wrappers/index.ts";
import type { InlineEditor } from "../useInlineEditor.ts";
import { scrollToInput } from "./scrollToInput.ts";
import { TouchDatePickerNative } from "./TouchDatePickerNative.tsx";
import { TouchDelete } from "./TouchDelete.tsx";
import styles from "./TouchEditor.module.css";

interface TouchEditorProps {
  /** Begins the names by which tests find the parts. */
  name: "TouchTodoItem" | "TouchReminder";
  editor: InlineEditor;
  dateType: "date" | "datetime-local";
  /**
   * Gets the native input's text, which is empty when the date was taken away. The caller decides
   * whether that is allowed, as a reminder can't do without its date.
   */
  onDateChange(value: string): void;
  /** Nothing for what isn't saved yet. */
  onDeleteClick?: (() => void) | undefined;
}

/** A text with its date, and the way to delete both. */
export const TouchEditor = ({
  name,
  editor: { frame, values, inputProps, textProps },
  dateType,
  onDateChange,
  onDeleteClick,
}: TouchEditorProps) => (
  <div ref={frame} className={classNames(styles.wrap, `qa-${name}-EditContent`)}>
    <VornTextinput
      {...textProps}
      cls={classNames(styles.titleInput, `qa-${name}-TitleInput`)}
      onFocus={scrollToInput}
    />
    <TouchDatePickerNative
      type={dateType}
      value={values.date ?? ""}
      aria-label={Localizer.get("todo", "itemDueDatePlaceholder")}
      onBlur={inputProps.onBlur}
      onChange={onDateChange}
    />
    {onDeleteClick && <TouchDelete className={`qa-${name}-Delete`} onClick={onDeleteClick} />}
  </div>
);
