/*
 * Draws a sidebar as a full screen when the query names one. It keeps no state of its own: the
 * address tells which screen is open and on which tab, and the screen gets hideSidebar to close
 * itself. The wrapper is rendered even with nothing in it, so that a closed screen can play its
 * leaving transition.
 */
import type { ComponentType } from "react";
import { useRouter } from "../common/router.tsx";
import { styleSize } from "../common/styleVariables.ts";
import { TransitionWrapper } from "../common/TransitionWrapper.tsx";
import { useSidebars } from "../common/WithSidebarsActions.tsx";
import { own } from "../core/own.ts";
import { parseQuery } from "../core/router/queryParams.ts";
import type { TouchTodoProps } from "../sidebars/todo/touch/TouchTodo.tsx";
import { screens } from "./screens.ts";
import styles from "./TouchSidebarsManager.module.css";

/** By the value of the query's "sidebar". */
const sidebars: Record<string, ComponentType<Pick<TouchTodoProps, "close" | "initialTab">>> = {
  todo: screens.TouchTodo,
};

/** The screens above the screen that have an address of their own. */
export function TouchSidebarsManager() {
  const { location } = useRouter();
  const { hideSidebar } = useSidebars();
  const { sidebar, sidebarTab } = parseQuery(location.search);
  // Without the parameter this is the text "undefined", which is no key of the table, so no screen
  // is drawn.
  const name = String(sidebar);
  const Screen = own(sidebars, name);
  return (
    <TransitionWrapper
      component="div"
      className={styles.wrap}
      transitionName={styles}
      transitionLeaveTimeout={styleSize("sidebarMenu_transitionDuration")}
    >
      {Screen && (
        <div key={name} className={styles.content}>
          <Screen
            close={hideSidebar}
            initialTab={sidebarTab === undefined ? undefined : String(sidebarTab)}
          />
        </div>
      )}
    </TransitionWrapper>
  );
}
