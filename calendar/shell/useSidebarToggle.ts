import { useStore } from "react-redux";
import { useSidebars } from "../common/WithSidebarsActions.tsx";
import { getQuery } from "../core/router/selectors.ts";
import type { SidebarQuery } from "../core/sidebar/actions.ts";
import type { CalendarState } from "../core/store/state.ts";

/** Whether the address names this very panel. */
export function isSidebarOpen(state: CalendarState, sidebar: SidebarQuery): boolean {
  const query = getQuery(state);
  return Object.entries(sidebar).every(([name, value]) => query[name] === value);
}

/** Opens a panel, and closes it when it is open already. Another address draws nothing anew. */
export function useSidebarToggle(): (sidebar: SidebarQuery) => void {
  const { getState } = useStore<CalendarState>();
  const { showSidebar, hideSidebar } = useSidebars();
  return (sidebar) => (isSidebarOpen(getState(), sidebar) ? hideSidebar() : showSidebar(sidebar));
}
