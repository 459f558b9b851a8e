/*
 * Turns the current widgets engine's map into portals, so that a widget belongs to this React tree
 * while its markup sits inside the message body. Nothing here watches the map: WidgetsEngine calls
 * forceUpdate at its start and after its update. Widget states are kept by widget id and handed
 * back to the widget as a prop.
 */
import { PureComponent, type ReactNode } from "react";
import { createPortal } from "react-dom";
import { ErrorBoundary } from "./ErrorBoundary.tsx";
import type { PluginsEngine } from "./PluginsEngine.ts";
import type { WidgetProps, WidgetState } from "./plugin.ts";

/** Draws every registered widget into its node of the body and keeps the widgets' states. */
export class WidgetsRoot extends PureComponent<
  { pluginsEngine: PluginsEngine },
  Record<string, WidgetState>
> {
  override state: Record<string, WidgetState> = {};

  setWidgetState: WidgetProps["setWidgetState"] = (widgetId, state) =>
    this.setWidgetsState([{ widgetId, state }]);

  setWidgetsState: WidgetProps["setWidgetsState"] = (changes) => {
    this.setState((held) => {
      const changed: Record<string, WidgetState> = {};
      for (const { widgetId, state } of changes) {
        const record = held[widgetId];
        changed[widgetId] = record ? { ...record, ...state } : state;
      }
      // React merges this shallowly into the state, so widgets that the changes do not name keep
      // theirs.
      return changed;
    });
  };

  clearWidgetState = (widgetId: string): void => {
    delete this.state[widgetId];
  };

  override render() {
    const { widgetsEngine } = this.props.pluginsEngine;
    const widgets: ReactNode[] = [];
    // Before the first processing there is no widgets engine, and the empty list draws nothing.
    for (const [widgetId, { plugin, node }] of widgetsEngine?.widgetsMap ?? []) {
      const { Widget } = plugin;
      if (Widget) {
        const widget = (
          <Widget
            widgetId={widgetId}
            node={node}
            widgetState={this.state[widgetId]}
            setWidgetState={this.setWidgetState}
            setWidgetsState={this.setWidgetsState}
          />
        );
        widgets.push(<ErrorBoundary key={widgetId}>{createPortal(widget, node)}</ErrorBoundary>);
      }
    }
    return widgets;
  }
}
