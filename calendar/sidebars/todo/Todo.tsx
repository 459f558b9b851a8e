import { classNames } from "../../../mail/shared/classNames.ts";
import { SidebarsContent, SidebarsHeader, SidebarsWrap } from "../../common/panel/layout.tsx";
import { Localizer } from "../../core/texts/Localizer.ts";
import { VornButton } from "../../kit/wrappers/index.ts";
import styles from "./Todo.module.css";
import { TodoContent } from "./TodoContent.tsx";
import { TodoList } from "./TodoList.tsx";
import { TodoTabs } from "./TodoTabs.tsx";
import { type TodoScreenProps, useTodoSidebar } from "./useTodoSidebar.ts";

/** The to-do lists. */
export function Todo(props: TodoScreenProps) {
  // Its createProps are spread last on the button, so they would win over the text and theme set
  // there.
  const sidebar = useTodoSidebar(props);
  return (
    <SidebarsWrap className={classNames(styles.wrap, "qa-Todo")}>
      <SidebarsHeader onCloserClick={sidebar.close}>
        <TodoTabs sidebar={sidebar} />
      </SidebarsHeader>
      <SidebarsContent>
        <TodoContent
          sidebar={sidebar}
          List={TodoList}
          renderCreate={(hasLists) => (
            <VornButton
              cls="qa-Todo-CreateList"
              theme={hasLists ? "normal" : "action"}
              text={Localizer.get("todo", "createList")}
              {...sidebar.createProps}
            />
          )}
        />
      </SidebarsContent>
    </SidebarsWrap>
  );
}

export default Todo;
