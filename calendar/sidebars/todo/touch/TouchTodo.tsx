/*
 * Lays out the phone's to-do screen: a header, the offline bar, the tabs and the content of the
 * chosen tab. One useTodoSidebar call holds the state, and its result is handed whole to both the
 * tabs and the content, so a choice in one shows in the other. The reminders are reached by the
 * bell in the header, which chooses a tab through the same chooseTab.
 */
import { SidebarsContent, SidebarsHeader, SidebarsWrap } from "../../../common/panel/layout.tsx";
import { HeaderButton } from "../../../common/touchControls/HeaderButton.tsx";
import { TouchHeader } from "../../../common/touchControls/TouchHeader.tsx";
import { TouchOfflineBar } from "../../../common/touchControls/TouchOfflineBar.tsx";
import { Localizer } from "../../../core/texts/Localizer.ts";
import { VornButton } from "../../../kit/wrappers/index.ts";
import { TodoContent } from "../TodoContent.tsx";
import { TodoTabs } from "../TodoTabs.tsx";
import { reminders } from "../tabs.ts";
import { type TodoScreenProps, useTodoSidebar } from "../useTodoSidebar.ts";
import { TouchReminders } from "./TouchReminders.tsx";
import styles from "./TouchTodo.module.css";
import { TouchTodoList } from "./TouchTodoList.tsx";

export type { TodoScreenProps as TouchTodoProps } from "../useTodoSidebar.ts";

/** The to-do lists, on a phone. */
export function TouchTodo(props: TodoScreenProps) {
  // Tabs and content must get this same object: a second call of the hook in one of them would not
  // share its local state.
  const sidebar = useTodoSidebar(props);
  // Without a close function the header has no back button.
  const { close, activeTab, chooseTab, sendMetric } = sidebar;
  // The bell is drawn only withReminders, and lights up when activeTab is the very value that its
  // click chooses. In the create button createProps is spread last, so a prop of the same name in
  // it would win over those written before it.
  return (
    <div className={styles.wrap}>
      <TouchHeader
        title={Localizer.get("header", "todoListTitle")}
        leftControl={
          close && (
            <HeaderButton
              glyph="arrowShaftLeft"
              width={16}
              height={16}
              label={Localizer.get("common", "close")}
              onClick={close}
            />
          )
        }
        rightControl={
          props.withReminders && (
            <HeaderButton
              glyph="bell"
              width={16}
              height={16}
              className={activeTab === reminders ? styles.isActive : undefined}
              label={Localizer.get("settings", "tab_notifications")}
              onClick={() => chooseTab(reminders)}
            />
          )
        }
      />
      <TouchOfflineBar />
      <SidebarsWrap className={`${styles.touchSideBarsWrap} qa-Todo`}>
        <SidebarsHeader className={styles.header}>
          <TodoTabs sidebar={sidebar} className={styles.tabs} />
        </SidebarsHeader>
        <SidebarsContent>
          <TodoContent
            sidebar={sidebar}
            List={TouchTodoList}
            renderCreate={() => (
              <VornButton
                cls={`${styles.addList} qa-Todo-CreateList`}
                theme="clear"
                text={Localizer.get("todo", "createList")}
                {...sidebar.createProps}
              />
            )}
          >
            <TouchReminders sendMetric={sendMetric} />
          </TodoContent>
        </SidebarsContent>
      </SidebarsWrap>
    </div>
  );
}

export default TouchTodo;
