import type { ComponentType } from "react";
import type { PluginsEngine } from "./PluginsEngine.ts";
import type { ViewerPlugin, WidgetProps } from "./plugin.ts";
import type { WidgetsRoot } from "./WidgetsRoot.tsx";

/** The widgets of one processing. The three maps always hold the same ids. */
export class WidgetsEngine {
  readonly nodesMap = new Map<string, Element>();
  readonly widgetsMap = new Map<string, ComponentType<WidgetProps>>();
  readonly pluginsMap = new Map<string, ViewerPlugin>();
  widgetsRoot: WidgetsRoot | undefined;

  constructor(readonly pluginsEngine: PluginsEngine) {}

  registerWidget(_plugin: ViewerPlugin, _node: Element | undefined): string | undefined {
    return undefined;
  }
  getNode(widgetId: string): Element | undefined {
    return this.nodesMap.get(widgetId);
  }
  getWidget(widgetId: string): ComponentType<WidgetProps> | undefined {
    return this.widgetsMap.get(widgetId);
  }
  getPlugin(widgetId: string): ViewerPlugin | undefined {
    return this.pluginsMap.get(widgetId);
  }
  start(): void {}
  update(): void {}
  setWidgetsRoot(widgetsRoot: WidgetsRoot): void {
    this.widgetsRoot = widgetsRoot;
  }
}
