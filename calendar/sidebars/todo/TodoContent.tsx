/*
 * Draws what stands under the tabs: a spinner while loading, a notice after an error, otherwise
 * the lists of the chosen tab or the children. State and actions come from the sidebar object, the
 * lists from the store through the tab's own getLists. The caller supplies the look of a list and
 * of the create button, so layouts can differ there and share the rest.
 */
import type { ComponentType, ReactNode } from "react";
import { shallowEqual, useSelector } from "react-redux";
import { Confirm } from "../../common/Confirm.tsx";
import { SidebarsSlider } from "../../common/panel/SidebarsSlider.tsx";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { Spinner } from "../../kit/wrappers/index.ts";
import { MaterialList } from "./MaterialList.tsx";
import styles from "./TodoContent.module.css";
import { TodoNotice } from "./TodoNotice.tsx";
import { allTodos, type ListTab } from "./tabs.ts";
import type { TodoListProps } from "./useTodoList.ts";
import type { TodoSidebar } from "./useTodoSidebar.ts";

export interface TodoContentProps {
  sidebar: TodoSidebar;
  List: ComponentType<TodoListProps>;
  /** Draws what begins a new list. */
  renderCreate(hasLists: boolean): ReactNode;
  /** What the tab without lists shows. */
  children?: ReactNode;
}

/** The content of the chosen tab, as all layouts have it. */
export function TodoContent({ children, ...props }: TodoContentProps) {
  // Loading wins over an error, and hides the question about deletion too. Otherwise that question
  // is drawn beside the notice or the slides, so a change of tab doesn't remove it.
  const { isLoading, isError, activeTab, listTab, deletion } = props.sidebar;
  if (isLoading) {
    return (
      <div className={styles.loading}>
        <Spinner size="m" />
      </div>
    );
  }
  return (
    <div className={styles.wrap}>
      {isError ? (
        <TodoNotice glyph="sad">{Localizer.get("todo", "error")}</TodoNotice>
      ) : (
        <SidebarsSlider>
          <div key={activeTab.name} className={styles.slide}>
            {listTab ? <Lists {...props} tab={listTab} /> : children}
          </div>
        </SidebarsSlider>
      )}
      <Confirm
        autoclosable
        visible={deletion.visible}
        text={Localizer.get("todo", "deletingWarningText")}
        disagreeText={Localizer.get("todo", "deletingWarningDisagree")}
        agreeText={Localizer.get("todo", "deletingWarningAgree")}
        onDisagreeClick={deletion.disagree}
        onOutsideClick={deletion.disagree}
        onAgreeClick={deletion.agree}
      />
    </div>
  );
}

interface ListsProps extends TodoContentProps {
  tab: ListTab;
}

function Lists({ sidebar, tab, List, renderCreate }: ListsProps) {
  // shallowEqual compares the entries, so getLists may build a new array each time without causing
  // a redraw while the lists in it are the same.
  const lists = useSelector((state: CalendarState) => tab.getLists(state), shallowEqual);
  // As onMove, loadMore runs on every scroll and on changes of size, so it is called often.
  const { scroller, loadMore, readOnly, sendMetric } = sidebar;
  // An empty tab still gets the create button if it is allTodos and may be edited.
  const hasLists = lists.length > 0;
  return (
    <>
      {hasLists ? (
        <MaterialList scroller={scroller} onMove={loadMore}>
          <div className={styles.lists}>
            {lists.map((list) => {
              const id = list.id ?? "";
              return (
                <List
                  key={id}
                  list={list}
                  tab={tab}
                  sendMetric={sendMetric}
                  isExpanded={sidebar.isExpanded(id, tab)}
                  onExpanderClick={() => sidebar.toggleList(id, tab)}
                  onDeleteClick={() => sidebar.deleteList(id)}
                />
              );
            })}
          </div>
        </MaterialList>
      ) : (
        <TodoNotice glyph="zzz">{Localizer.get("todo", "empty")}</TodoNotice>
      )}
      {tab === allTodos && !readOnly && (
        <div className={styles.footer}>{renderCreate(hasLists)}</div>
      )}
    </>
  );
}
