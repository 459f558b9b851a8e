/*
 * Draws one to-do either as a row with checkbox, title and date, or as the touch editor in the
 * same place. useTodoItem decides which and does the saving; this component only connects its
 * handlers to the controls.
 */
import { classNames } from "../../../../mail/shared/classNames.ts";
import { VornCheckbox } from "../../../kit/wrappers/index.ts";
import { type TodoItemProps, useTodoItem } from "../useTodoItem.ts";
import { TouchEditor } from "./TouchEditor.tsx";
import styles from "./TouchTodoItem.module.css";

/** One to-do in a list; a tap on its title opens the editor. */
export function TouchTodoItem(props: TodoItemProps) {
  // A new draft starts with its editor open. While it is being saved it shows as a plain row,
  // whose checkbox is disabled and whose title opens nothing, because isEditable is false for
  // drafts. In read-only state the checkbox is left out altogether. A draft gets no delete handler
  // either: Escape or an empty text drops it.
  const { editor, readOnly, isDraft, isExpired, isEditable, ...todo } = useTodoItem(props);
  return (
    <div ref={todo.row} className="qa-TouchTodoItem">
      {editor.isOpen ? (
        <TouchEditor
          name="TouchTodoItem"
          editor={editor}
          dateType="date"
          onDateChange={(date) => editor.change({ date })}
          onDeleteClick={isDraft ? undefined : todo.handleDelete}
        />
      ) : (
        <div className={classNames(styles.viewContent, "qa-TouchTodoItem-ViewContent")}>
          {!readOnly && (
            <VornCheckbox
              cls={classNames(styles.checkbox, "qa-TouchTodoItem-Checkbox")}
              size="m"
              theme="pseudo"
              checked={todo.isTicked}
              disabled={isDraft}
              controlAttrs={{ "aria-label": todo.title }}
              onChange={todo.handleCheck}
            />
          )}
          <button
            type="button"
            className={classNames(styles.title, "qa-TouchTodoItem-Title")}
            onClick={isEditable ? editor.open : undefined}
          >
            {todo.title}
          </button>
          {todo.formattedDueDate && (
            <span
              className={classNames(
                styles.date,
                isExpired && styles.isExpired,
                "qa-TouchTodoItem-Date",
              )}
            >
              {todo.formattedDueDate}
            </span>
          )}
        </div>
      )}
    </div>
  );
}
