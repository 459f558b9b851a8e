import type { ComponentType } from "react";
import { isChild } from "./dom.ts";
import type { PluginsEngine } from "./PluginsEngine.ts";
import type { ViewerPlugin, WidgetProps } from "./plugin.ts";
import type { WidgetsRoot } from "./WidgetsRoot.tsx";
import { getNewWidgetId } from "./widgetId.ts";

/** The widgets of one processing. The three maps always hold the same ids. */
export class WidgetsEngine {
  readonly nodesMap = new Map<string, Element>();
  readonly widgetsMap = new Map<string, ComponentType<WidgetProps>>();
  readonly pluginsMap = new Map<string, ViewerPlugin>();
  widgetsRoot: WidgetsRoot | undefined;

  constructor(readonly pluginsEngine: PluginsEngine) {}

  setWidgetsRoot(widgetsRoot: WidgetsRoot): void {
    this.widgetsRoot = widgetsRoot;
  }

  /** Marks the node as a place for the plugin's widget, which is drawn when the body is in place. */
  registerWidget(plugin: ViewerPlugin, node: Element | undefined): string | undefined {
    if (!plugin.Widget || !node) {
      return undefined;
    }
    const widgetId = getNewWidgetId();
    node.setAttribute("data-widget-id", widgetId);
    this.nodesMap.set(widgetId, node);
    this.widgetsMap.set(widgetId, plugin.Widget);
    this.pluginsMap.set(widgetId, plugin);
    return widgetId;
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

  start(): void {
    this.widgetsRoot?.forceUpdate();
  }

  /** Lets the widgets follow their nodes into a changed body. */
  update(): void {
    for (const [widgetId, node] of this.nodesMap) {
      this.remountWidget(widgetId, node);
    }
    this.widgetsRoot?.forceUpdate();
  }

  private remountWidget(widgetId: string, node: Element): void {
    const { bodyNode } = this.pluginsEngine;
    if (bodyNode && isChild(bodyNode, node)) {
      return;
    }
    // Whoever rewrites markup keeps the attribute on the copy.
    const copy = bodyNode?.querySelector(`[data-widget-id="${widgetId}"]`);
    if (copy) {
      this.nodesMap.set(widgetId, copy);
      return;
    }
    for (const map of [this.nodesMap, this.widgetsMap, this.pluginsMap]) {
      map.delete(widgetId);
    }
  }
}
