import { useRouter } from "../common/router.tsx";
import { useSidebars } from "../common/WithSidebarsActions.tsx";
import { parseQuery } from "../core/router/queryParams.ts";
import type { SidebarQuery } from "../core/sidebar/actions.ts";

/** For the controls that open a panel, and close it when it is open already. */
export function useSidebarToggle() {
  const { search } = useRouter().location;
  const { showSidebar, hideSidebar } = useSidebars();
  const query = parseQuery(search);
  const isOpen = (sidebar: SidebarQuery) =>
    Object.entries(sidebar).every(([name, value]) => query[name] === value);
  return {
    isOpen,
    toggle: (sidebar: SidebarQuery) => (isOpen(sidebar) ? hideSidebar() : showSidebar(sidebar)),
  };
}
