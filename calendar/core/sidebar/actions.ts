import { actions, none, payload } from "../store/actions.ts";

/** Keys of the page's query; they begin with "sidebar". */
export interface SidebarQuery {
  sidebar?: string;
  sidebarTab?: string;
  sidebarLayerId?: string | number;
}

export const sidebarsActions = actions("Sidebars", {
  showSidebar: payload<SidebarQuery>(),
  hideSidebar: none,
});
