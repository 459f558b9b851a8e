import { useLayoutEffect, useState } from "react";
import { Provider } from "react-redux";
import { MigrationsPersistor } from "../../core/persistence/MigrationsPersistor.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { WithErrorBoundary } from "../../core/ui/WithErrorBoundary.tsx";
import { WithLazy } from "../../core/ui/WithLazy.tsx";
import { type AppStore, restoreStore } from "./restoreStore.ts";

const loadApp = () => import("../../shell/App.tsx");
const loadTouchApp = () => import("../../touch/TouchApp.tsx");
const LazyApp = WithErrorBoundary()(WithLazy(loadApp)());
const LazyTouchApp = WithErrorBoundary()(WithLazy(loadTouchApp)());
const Root = Environment.isTouch ? LazyTouchApp : LazyApp;

/** Most pages open with the week. */
const isWeek = /^\/(?:(?:week|day)(?:\/|$)|$)/;
const isMonth = /^\/month(?:\/|$)/;

/** Lets the code of the first screen come together with its texts. */
export function preloadApp(): void {
  const { isTouch } = Environment;
  const { pathname } = window.location;
  const loads: Promise<unknown>[] = [isTouch ? loadTouchApp() : loadApp()];
  if (!isTouch && isWeek.test(pathname)) {
    loads.push(import("../../views/grid/week/WeekGrid.tsx"));
  } else if (!isTouch && isMonth.test(pathname)) {
    loads.push(import("../../views/grid/month/MonthGrid.tsx"));
  }
  // What fails now is tried again when it is drawn.
  Promise.all(loads).catch(() => {});
}

interface Props {
  store: AppStore;
  /** Called when the calendar is drawn for the first time. */
  onOpen(): void;
}

/** Draws nothing before the store has back what the last run has left. */
export const RehydrationGate = WithErrorBoundary()(({ store, onOpen }: Props) => {
  const [isOpen, setIsOpen] = useState(false);
  useLayoutEffect(() => {
    MigrationsPersistor.init(store);
    restoreStore(store).then(() => {
      setIsOpen(true);
      onOpen();
    });
  }, [store, onOpen]);
  return (
    isOpen && (
      <Provider store={store}>
        <Root />
      </Provider>
    )
  );
});
