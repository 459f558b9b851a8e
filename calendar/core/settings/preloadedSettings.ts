import { page } from "../runtime/page.ts";
import type { SettingsFields } from "./SettingsRecord.ts";

/** What came with the page; nothing where the server sent none. */
export const getPreloadedSettings = (): Partial<SettingsFields> =>
  Object(page.preloadedState?.["get-user-settings"]);
