import { createContext, useContext } from "react";

/** What the screen that shows a grid decides for all of it. */
export interface GridSettings {
  /** Nothing can be dragged; on one's own grid nothing can be created either. */
  readOnly: boolean;
  /** Whether the to-do items of the shown period are loaded. */
  showTodosInGrid: boolean;
  hasSmallDates: boolean;
  hasShadow: boolean;
  /** Comes before "/day" in the links to a single day. */
  baseUrl: string;
  showWeekends: boolean;
  /** Whether an expanded all-day strip stays so on the next visit. */
  shouldUpdateSettings: boolean;
}

const GridSettingsContext = createContext<GridSettings | null>(null);

export const GridSettingsProvider = GridSettingsContext.Provider;

export function useGridSettings(): GridSettings {
  const settings = useContext(GridSettingsContext);
  if (!settings) {
    throw new Error("A grid needs its settings around it");
  }
  return settings;
}

/** The views that a grid can show, as the switches list them. */
export const GRID_VIEWS = ["day", "week", "month"] as const;
/** What a grid shows at a time. */
export type GridUnit = (typeof GRID_VIEWS)[number];
