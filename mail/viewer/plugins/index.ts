import type { PluginFactory } from "../plugin.ts";

/** The plugins of the thread page, in order. */
export const PLUGINS: readonly PluginFactory[] = [];
