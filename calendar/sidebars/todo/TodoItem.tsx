/*
 * Shows one to-do either as a row to read or as two inputs to edit. The state is made once at the
 * top by the item hook, and its editor part decides which of the two is drawn. The row opens the
 * editor through the same object whose values and handlers the inputs then get, so both work on
 * one state. Saving and deleting are left to the hooks; here their results are only laid out.
 */
import { useRef } from "react";
import { classNames } from "../../../mail/shared/classNames.ts";
import { DatePicker } from "../../common/datePicker/DatePicker.tsx";
import { parse, toDateText } from "../../core/dates/dates.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { SvgIcon } from "../../core/ui/SvgIcon.tsx";
import { FieldName } from "../../kit/blocks/Textfield/FieldName.ts";
import { VornCheckbox, VornTextinput } from "../../kit/wrappers/index.ts";
import { IconAction } from "./IconAction.tsx";
import styles from "./TodoItem.module.css";
import type { InlineEditor } from "./useInlineEditor.ts";
import { useItemDrag } from "./useItemDrag.ts";
import { type TodoItemProps, useTodoItem } from "./useTodoItem.ts";

/** One to-do in a list. */
export function TodoItem(props: TodoItemProps) {
  // Called above the switch between row and inputs: these two unmount each other, and the state
  // has to outlive that.
  const todo = useTodoItem(props);
  return (
    <div ref={todo.row} className="qa-TodoItem">
      {todo.editor.isOpen ? (
        <Editor
          {...todo.editor}
          name={Localizer.get("todo", todo.isDraft ? "createItem" : "edit")}
        />
      ) : (
        <View {...props} todo={todo} />
      )}
    </div>
  );
}

interface ViewProps extends TodoItemProps {
  /**
   * Taken from the hook itself, so the row's type follows whatever the hook returns.
   */
  todo: ReturnType<typeof useTodoItem>;
}

function View({ item, isDraggable, todo }: ViewProps) {
  // A second ref inside the one that the item hook holds: this one is for dragging, and is empty
  // while the inputs are shown.
  const row = useRef<HTMLDivElement>(null);
  const { editor, readOnly, isDraft, isEditable, formattedDueDate } = todo;
  // A draft can't be dragged, even in a list that allows it. It has no handle, its checkbox is
  // disabled and its actions are left out.
  const canDrag = Boolean(isDraggable) && !readOnly && !isDraft;
  // Hooks must run on every render, so the permission goes in as an argument instead of standing
  // in a condition around the call.
  const isDragged = useItemDrag(row, item, canDrag);
  return (
    <div
      ref={row}
      className={classNames(
        styles.viewContent,
        isEditable && styles.isEditable,
        canDrag && styles.isDraggable,
        isDragged && styles.isDragged,
        "qa-TodoItem-ViewContent",
      )}
    >
      {canDrag && (
        <span className={classNames(styles.drag, "qa-TodoItem-Drag")}>
          <SvgIcon glyph="list" width={16} height={16} />
        </span>
      )}
      <VornCheckbox
        cls={classNames(styles.checkbox, "qa-TodoItem-Checkbox")}
        size="m"
        checked={todo.isTicked}
        disabled={readOnly || isDraft}
        controlAttrs={{ "aria-label": todo.title }}
        onChange={todo.handleCheck}
      />
      {/* biome-ignore lint/a11y/noStaticElementInteractions: the keyboard has the picture beside it */}
      {/* biome-ignore lint/a11y/useKeyWithClickEvents: see above */}
      <span
        className={classNames(styles.title, "qa-TodoItem-Title")}
        onClick={isEditable ? editor.open : undefined}
      >
        {todo.title}
      </span>
      {formattedDueDate && (
        <span
          className={classNames(
            styles.date,
            todo.isExpired && styles.isExpired,
            "qa-TodoItem-Date",
          )}
        >
          {formattedDueDate}
        </span>
      )}
      {!readOnly && !isDraft && (
        <span className={styles.actions}>
          {isEditable && (
            <IconAction action="edit" className="qa-TodoItem-Edit" onClick={editor.open} />
          )}
          <IconAction action="delete" className="qa-TodoItem-Delete" onClick={todo.handleDelete} />
        </span>
      )}
    </div>
  );
}

/**
 * The date is held as text while the picker works with parsed dates, so it is parsed on the way in
 * and turned back on the way out; null means no date in both directions. A changed opening count
 * is a new key, which mounts a fresh picker without anything left from the last draft. Props
 * written after a spread win over those within it, so their order matters.
 */
const Editor = ({
  name,
  frame,
  opening,
  values,
  change,
  leaveFor,
  inputProps,
  textProps,
}: InlineEditor & { name: string }) => (
  <div ref={frame} className={classNames(styles.editContent, "qa-TodoItem-EditContent")}>
    <FieldName.Provider value={name}>
      <VornTextinput
        {...textProps}
        cls={classNames(styles.titleInput, "qa-TodoItem-TitleInput")}
        pin="brick-clear"
      />
    </FieldName.Provider>
    <div className={classNames(styles.dueDateInput, "qa-TodoItem-DateInput")}>
      <DatePicker
        key={opening}
        {...inputProps}
        // The focus may be in the calendar, whose end nobody else tells.
        onClickOutside={({ target }) => leaveFor(target)}
        width="available"
        placeholderText={Localizer.get("todo", "itemDueDatePlaceholder")}
        selected={values.date ? parse(values.date) : null}
        onChange={(date) => change({ date: date === null ? null : toDateText(date) })}
        popperPlacement="bottom-end"
        disabledKeyboardNavigation
        calendarClassName="qa-TodoItem-Calendar"
      />
    </div>
  </div>
);
