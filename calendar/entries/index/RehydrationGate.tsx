import { useLayoutEffect, useState } from "react";
import { Provider } from "react-redux";
import { MigrationsPersistor } from "../../core/persistence/MigrationsPersistor.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { WithErrorBoundary } from "../../core/ui/WithErrorBoundary.tsx";
import { WithLazy } from "../../core/ui/WithLazy.tsx";
import { type AppStore, restoreStore } from "./restoreStore.ts";

const LazyApp = WithErrorBoundary()(WithLazy(() => import("../../shell/App.tsx"))());
const LazyTouchApp = WithErrorBoundary()(WithLazy(() => import("../../touch/TouchApp.tsx"))());
const Root = Environment.isTouch ? LazyTouchApp : LazyApp;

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
