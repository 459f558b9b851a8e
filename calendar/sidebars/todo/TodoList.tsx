/*
 * Draws a list's title, or the input that replaces it, and below that its to-dos while the list is
 * expanded. The list hook supplies the items, the rights and the editor; whether the list is
 * expanded, and what its deletion does, come from the parent through props. The button that adds
 * an item belongs to the expanded part, so a collapsed list shows only its title.
 */
import { classNames } from "../../../mail/shared/classNames.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { VornTextinput } from "../../kit/wrappers/index.ts";
import { AddItem } from "./AddItem.tsx";
import { Expander } from "./Expander.tsx";
import { IconAction } from "./IconAction.tsx";
import { TodoItem } from "./TodoItem.tsx";
import styles from "./TodoList.module.css";
import { type TodoListProps, useTodoList } from "./useTodoList.ts";

/** A list with its to-dos below its title. */
export function TodoList(props: TodoListProps) {
  const { sendMetric, isExpanded } = props;
  // Two rights meet here: what the hook returns decides on the title and on adding, while the
  // items are passed as editable in any case. To-dos can therefore still be edited where their
  // list can't.
  const list = useTodoList(props);
  return (
    <div ref={list.row} className={classNames(styles.wrap, "qa-TodoList")}>
      <div className="qa-TodoList-TitleWrapper">
        {list.editor.isOpen ? (
          <div ref={list.editor.frame} className="qa-TodoList-EditContent">
            <VornTextinput
              {...list.editor.textProps}
              placeholder={Localizer.get("todo", "listTitlePlaceholder")}
            />
          </div>
        ) : (
          <Title {...props} list={list} />
        )}
      </div>
      {isExpanded && (
        <div className="qa-TodoList-ItemsWrapper">
          <div className={classNames(styles.items, "qa-TodoList-Items")}>
            {list.items.map((item) => (
              <TodoItem
                key={item.uuid}
                item={item}
                sendMetric={sendMetric}
                isDraggable={list.isDraggable}
                isEditable
                showDueDate
              />
            ))}
          </div>
          {list.isEditable && <AddItem className="qa-TodoList-CreateItem" onClick={list.addItem} />}
        </div>
      )}
    </div>
  );
}

interface TitleProps extends Omit<TodoListProps, "list"> {
  /**
   * Holds the hook's result and not the list record of the outer props, which is why that name is
   * omitted above.
   */
  list: ReturnType<typeof useTodoList>;
}

/**
 * Without the right to edit, the title takes no clicks and has no actions, but the expander stays.
 */
function Title({ list, isExpanded, onExpanderClick, onDeleteClick }: TitleProps) {
  const { editor, title, isEditable } = list;
  return (
    <div className={classNames(styles.viewContent, "qa-TodoList-ViewContent")}>
      {/* biome-ignore lint/a11y/noStaticElementInteractions: the keyboard has the picture beside it */}
      {/* biome-ignore lint/a11y/useKeyWithClickEvents: see above */}
      <span
        className={classNames(styles.title, isEditable && styles.isEditable, "qa-TodoList-Title")}
        title={title}
        onClick={isEditable ? editor.open : undefined}
      >
        {title}
      </span>
      <Expander title={title} isExpanded={isExpanded} onClick={onExpanderClick} />
      {isEditable && (
        <span className={styles.actions}>
          <IconAction action="edit" className="qa-TodoList-Edit" onClick={editor.open} />
          <IconAction action="delete" className="qa-TodoList-Delete" onClick={onDeleteClick} />
        </span>
      )}
    </div>
  );
}
