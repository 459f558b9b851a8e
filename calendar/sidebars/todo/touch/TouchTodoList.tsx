/*
 * Draws one list on a phone: its title or the title's editor, and below it the to-dos while the
 * list is expanded. useTodoList supplies the items and the editor, while expanding and deleting
 * belong to the parent and come in through the props. Deleting first ends the title's editor and
 * then hands over to the parent after a delay.
 */
import { classNames } from "../../../../mail/shared/classNames.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { VornTextinput } from "../../../kit/wrappers/index.ts";
import { AddItem } from "../AddItem.tsx";
import { Expander } from "../Expander.tsx";
import { type TodoListProps, useTodoList } from "../useTodoList.ts";
import { KEYBOARD_DELAY, scrollToInput } from "./scrollToInput.ts";
import { TouchDelete } from "./TouchDelete.tsx";
import { TouchTodoItem } from "./TouchTodoItem.tsx";
import styles from "./TouchTodoList.module.css";

/** A list with its to-dos below its title, which is tapped to change it. */
export function TouchTodoList(props: TodoListProps) {
  const { sendMetric, isExpanded, onExpanderClick, onDeleteClick } = props;
  // For a draft list isEditable is false, so it has neither a delete button nor a way to add items
  // until it is saved.
  const { row, editor, title, items, isEditable, addItem } = useTodoList(props);
  const handleDelete = () => {
    // Null lies outside the editor's frame, so this ends the editor as a tap elsewhere would: a
    // changed title is saved, an empty one leaves the stored list as it was. The blur that follows
    // when the input goes finds the editor closed and does nothing.
    editor.leaveFor(null);
    // The question comes when the keyboard has gone.
    window.setTimeout(onDeleteClick, KEYBOARD_DELAY);
  };
  // The items get isEditable unconditionally, as useTodoItem itself rules out read-only state and
  // drafts. The delete button lies inside editor.frame, so focus moving to it doesn't end the
  // editor before its click arrives.
  return (
    <div ref={row} className={classNames(styles.wrap, "qa-TouchTodoList")}>
      <div className="qa-TouchTodoList-TitleWrapper">
        {editor.isOpen ? (
          <div
            ref={editor.frame}
            className={classNames(styles.editContent, "qa-TouchTodoList-EditContent")}
          >
            <VornTextinput
              {...editor.textProps}
              onFocus={scrollToInput}
              placeholder={Localizer.get("todo", "listTitlePlaceholder")}
            />
            {isEditable && (
              <TouchDelete className="qa-TouchTodoList-Delete" onClick={handleDelete} />
            )}
          </div>
        ) : (
          <div className={classNames(styles.viewContent, "qa-TouchTodoList-ViewContent")}>
            <button
              type="button"
              className={classNames(styles.title, "qa-TouchTodoList-Title")}
              onClick={isEditable ? editor.open : undefined}
            >
              {title}
            </button>
            <Expander title={title} isExpanded={isExpanded} onClick={onExpanderClick} />
          </div>
        )}
      </div>
      {isExpanded && (
        <div className="qa-TouchTodoList-ItemsWrapper">
          <div className={classNames(styles.items, "qa-TouchTodoList-Items")}>
            {items.map((item) => (
              <TouchTodoItem
                key={item.uuid}
                item={item}
                sendMetric={sendMetric}
                isEditable
                showDueDate
              />
            ))}
          </div>
          {isEditable && <AddItem className="qa-TouchTodoList-CreateItem" onClick={addItem} />}
        </div>
      )}
    </div>
  );
}
