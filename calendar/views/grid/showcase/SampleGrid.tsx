/*
 * Shows the grid with working popups over a store that the caller makes, under fixed settings that
 * can be changed one by one. The popups' contents are bare views that print a form's name or a
 * timestamp.
 */
import { Provider } from "react-redux";
import "../../../../mail/kit/Theme/look.css";
import { type GridSettings, GridSettingsProvider } from "../contracts.ts";
import { Grid } from "../Grid.tsx";
import { WithGridPopups } from "../popups/WithGridPopups.tsx";
import type { SampleStore } from "./makeSampleStore.ts";

const settings: GridSettings = {
  readOnly: false,
  showTodosInGrid: false,
  hasSmallDates: false,
  hasShadow: true,
  baseUrl: "",
  showWeekends: true,
  shouldUpdateSettings: true,
};

const Preview = ({ form }: { form: string }) => <div style={{ padding: 20 }}>{form}</div>;
const Todos = ({ timestamp }: { timestamp?: number }) => <div>{timestamp}</div>;
/**
 * Wrapped once, outside the component: a wrap made during rendering would be a new type each time,
 * and React would mount the grid anew.
 */
const GridWithPopups = WithGridPopups({
  canCreate: true,
  views: { todos: Todos, preview: Preview },
})(Grid);

interface SampleGridProps {
  store: SampleStore;
  /**
   * Spread after the defaults, so what is named here wins.
   */
  changes?: Partial<GridSettings>;
}

/** A grid as the desktop calendar shows it, over sample events. */
export const SampleGrid = ({ store, changes }: SampleGridProps) => (
  <Provider store={store}>
    <GridSettingsProvider value={{ ...settings, ...changes }}>
      <GridWithPopups />
    </GridSettingsProvider>
  </Provider>
);
