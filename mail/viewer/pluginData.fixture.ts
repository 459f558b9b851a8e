import {
  DEFAULT_DISPLAY_OPTIONS,
  DEFAULT_EXTERNALS,
  DEFAULT_MESSAGE_DATA,
  DEFAULT_SETTINGS,
} from "./defaults.ts";
import type { PluginData } from "./plugin.ts";
import type { MessageData } from "./types.ts";

/** What the engine is given for one processing. */
export const toPluginData = (messageData: Partial<MessageData>): PluginData => ({
  messageData: { ...DEFAULT_MESSAGE_DATA, ...messageData },
  externals: DEFAULT_EXTERNALS,
  settings: DEFAULT_SETTINGS,
  displayOptions: DEFAULT_DISPLAY_OPTIONS,
});
