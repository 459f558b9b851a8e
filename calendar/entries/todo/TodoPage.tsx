import { Provider } from "react-redux";
import type { Store } from "redux";
import { configureRootTheme } from "../../../mail/kit/Theme/theme.ts";
import { NotificationsContainer } from "../../common/page/NotificationsContainer.tsx";
// The style sheets of all screens take their sizes from it.
import "../../common/styleVariables.ts";
import { queryParams } from "../../core/router/queryParams.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { TODO_TABS } from "../../core/sidebar/sidebars.ts";
import { WithErrorBoundary } from "../../core/ui/WithErrorBoundary.tsx";
import { WithLazy } from "../../core/ui/WithLazy.tsx";
import { Pointerfocus } from "../../kit/blocks/core/Pointerfocus.tsx";
import styles from "./TodoPage.module.css";

const LazyTodo = WithErrorBoundary()(WithLazy(() => import("../../sidebars/todo/Todo.tsx"))());
const LazyTouchTodo = WithErrorBoundary()(
  WithLazy(() => import("../../sidebars/todo/touch/TouchTodo.tsx"))(),
);

configureRootTheme({ theme: { root: "default", color: "zelmar-default" } });

/** The to-do lists without a calendar around them. The address says how they begin. */
export const TodoPage = WithErrorBoundary()(({ store }: { store: Store }) => {
  const Screen = Environment.isTouch ? LazyTouchTodo : LazyTodo;
  const initialTab = queryParams.get("tab");
  const hasReminders = Number(queryParams.get("reminders")) || initialTab === TODO_TABS.REMINDERS;
  return (
    <Provider store={store}>
      <Pointerfocus />
      <div className={styles.wrap}>
        <Screen
          client={queryParams.get("client")}
          initialTab={initialTab}
          withReminders={Boolean(hasReminders)}
        />
      </div>
      <NotificationsContainer />
    </Provider>
  );
});
