/*
 * Draws the strip of tabs from the fixed table of list tabs, and passes a click on to the sidebar,
 * which holds the active one.
 */
import { useSelector } from "react-redux";
import { Tabs, type TabsProps } from "../../common/Tabs.tsx";
import type { CalendarState } from "../../core/store/state.ts";
import { Localizer } from "../../core/texts/Localizer.ts";
import { allTodos, type ListTab, listTabs } from "./tabs.ts";
import type { TodoSidebar } from "./useTodoSidebar.ts";

interface TodoTabsProps extends Pick<TabsProps, "className"> {
  sidebar: TodoSidebar;
}

export const TodoTabs = ({ sidebar, className }: TodoTabsProps) => (
  <Tabs className={className}>
    {listTabs.map((tab) => (
      <TodoTab key={tab.name} tab={tab} sidebar={sidebar} />
    ))}
  </Tabs>
);

function TodoTab({ tab, sidebar }: { tab: ListTab; sidebar: TodoSidebar }) {
  // Selects a boolean and not the lists, so the tab is drawn anew only when it becomes empty or
  // filled. The tab of all to-dos stays enabled even when empty.
  const isEmpty = useSelector((state: CalendarState) => tab.getLists(state).length === 0);
  return (
    <Tabs.Item
      className={tab.className}
      isActive={tab === sidebar.activeTab}
      disabled={isEmpty && tab !== allTodos}
      onClick={() => sidebar.chooseTab(tab)}
    >
      {Localizer.get("todo", tab.text)}
    </Tabs.Item>
  );
}
