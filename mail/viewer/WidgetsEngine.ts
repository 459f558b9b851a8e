import { isChild } from "./dom.ts";
import type { PluginsEngine } from "./PluginsEngine.ts";
import type { ViewerPlugin } from "./plugin.ts";
import type { WidgetsRoot } from "./WidgetsRoot.tsx";
import { getNewWidgetId } from "./widgetId.ts";

interface PlacedWidget {
  plugin: ViewerPlugin;
  /** What the widget is drawn into. */
  node: Element;
}

/** The widgets of one processing. */
export class WidgetsEngine {
  readonly widgetsMap = new Map<string, PlacedWidget>();

  constructor(
    readonly pluginsEngine: PluginsEngine,
    readonly widgetsRoot: WidgetsRoot,
  ) {}

  /** Marks the node as a place for the plugin's widget, which is drawn when the body is in place. */
  registerWidget(plugin: ViewerPlugin, node: Element): string {
    const widgetId = getNewWidgetId();
    node.setAttribute("data-widget-id", widgetId);
    this.widgetsMap.set(widgetId, { plugin, node });
    return widgetId;
  }

  getPlugin(widgetId: string): ViewerPlugin | undefined {
    return this.widgetsMap.get(widgetId)?.plugin;
  }

  start(): void {
    this.widgetsRoot.forceUpdate();
  }

  /** Lets the widgets follow their nodes into a changed body. */
  update(): void {
    const { bodyNode } = this.pluginsEngine;
    for (const [widgetId, widget] of this.widgetsMap) {
      if (bodyNode && isChild(bodyNode, widget.node)) {
        continue;
      }
      // Whoever rewrites markup keeps the attribute on the copy.
      const copy = bodyNode?.querySelector(`[data-widget-id="${widgetId}"]`);
      if (copy) {
        widget.node = copy;
      } else {
        this.widgetsMap.delete(widgetId);
      }
    }
    this.widgetsRoot.forceUpdate();
  }
}
