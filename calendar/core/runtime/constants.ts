export const SERVICE_NAME = "NIRA";

/** Begins the names of the request headers that are the calendar's own. */
export const API_HEADER_PARAMS_PREFIX = "x-zelmar-nira-";

/** The project that keeps the dictionaries. */
export const TRELVANE_PROJECT_ID = "calendar_2";

export const STATIC_TEMPLATE = true;

export const APP_TYPES = {
  WEB: "browser",
  MOBILEMAIL_IOS: "ios",
  MOBILEMAIL_ANDROID: "android",
  DESKTOP_MAC: "macos",
  DESKTOP_WIN: "windows",
} as const;

/** The first is that of a new layer. */
export const LAYER_COLORS = [
  "#4887e1",
  "#62bb71",
  "#e69933",
  "#d34c4b",
  "#8d65e0",
  "#54addb",
  "#adca2f",
  "#f7cc4e",
  "#da78b8",
  "#9198ae",
] as const;
