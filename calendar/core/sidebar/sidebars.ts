/** Values of the query's "sidebar". */
export const SIDEBARS = {
  ADD_LAYER: "addLayer",
  ADD_FEED: "addFeed",
  EDIT_LAYER: "editLayer",
  SETTINGS: "settings",
  TODO: "todo",
} as const;

/** They stand in the left column and close with it. */
export const LAYER_SIDEBARS = [SIDEBARS.ADD_LAYER, SIDEBARS.ADD_FEED, SIDEBARS.EDIT_LAYER] as const;
export const OTHER_SIDEBARS = [SIDEBARS.SETTINGS, SIDEBARS.TODO] as const;

/** Values of the query's "sidebarTab". */
export const SETTINGS_TABS = { COMMON: "common", NOTIFICATIONS: "notifications" } as const;
export const ADD_LAYER_TABS = { NEW: "new", IMPORT: "import" } as const;
export const EDIT_LAYER_TABS = {
  SETTINGS: "settings",
  ACCESS: "access",
  EXPORT: "export",
} as const;
export const TODO_TABS = {
  ALL: "all",
  EXPIRED: "expired",
  COMPLETED: "completed",
  REMINDERS: "reminders",
} as const;
