import { PureComponent } from "react";
import type { PluginsEngine } from "./PluginsEngine.ts";
import type { WidgetState } from "./plugin.ts";

/** Draws every registered widget into its node of the body. */
export class WidgetsRoot extends PureComponent<
  { pluginsEngine: PluginsEngine },
  Record<string, WidgetState>
> {
  override render() {
    return null;
  }
}
