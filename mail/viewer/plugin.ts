import type { ComponentType } from "react";
import type { PluginsEngine } from "./PluginsEngine.ts";
import type { DisplayOptions, MessageData, ProvidedExternals, ViewerSettings } from "./types.ts";
import type { WidgetsEngine } from "./WidgetsEngine.ts";

/** What every storage gets at the start of every processing. */
export interface PluginData {
  messageData: MessageData;
  externals: ProvidedExternals;
  settings: ViewerSettings;
  displayOptions: DisplayOptions;
}

export interface PluginStorage {
  init(pluginData: PluginData): void;
  /** Classes for the body element, separated by single blanks. */
  bodyClassName?: string | undefined;
}

export const ContentType = { text: "text", html: "html" } as const;

/** Fields that a widget keeps in the widgets root between draws. */
export type WidgetState = Record<string, unknown>;

export interface WidgetProps {
  widgetId: string;
  /** The body node the widget is drawn into; its earlier content is still there. */
  node: Element;
  widgetState: WidgetState | undefined;
  setWidgetState(widgetId: string, state: WidgetState): void;
  setWidgetsState(changes: { widgetId: string; state: WidgetState }[]): void;
}

/**
 * One feature of a message body. The engine calls the two processors without a receiver, all else on
 * the plugin.
 */
export interface ViewerPlugin {
  readonly name: string;
  readonly processBodyAsString?: (markup: string, widgetsEngine: WidgetsEngine) => string;
  readonly processBodyAsDOMTreeSync?: (tree: Node, widgetsEngine: WidgetsEngine) => Node;
  readonly storage?: PluginStorage;
  readonly Widget?: ComponentType<WidgetProps>;
  readonly BarComponent?: ComponentType;

  onMessageBodyProcessed?(engine: PluginsEngine): void;
  onMessageDataUpdated?(engine: PluginsEngine, messageData: MessageData): void;
  onSettingsUpdated?(engine: PluginsEngine, settings: ViewerSettings): void;
  onDisplayOptionsUpdated?(engine: PluginsEngine, displayOptions: DisplayOptions): void;
  onMessageBodyUpdated?(engine: PluginsEngine): void;
  onMessageBodyWillUnmount?(engine: PluginsEngine, bodyNode: Element): void;

  /** With all three, other plugins may read and replace the content of this plugin's widgets. */
  readonly contentType?: (typeof ContentType)[keyof typeof ContentType];
  getContent?(widgetId: string): string | undefined;
  setContent?(widgetId: string, content: string): void;
}

export type PluginFactory = () => ViewerPlugin;

/** Changes the drawn body in place; its result is ignored. */
export type AsyncProcessor = (bodyNode: Element, widgetsEngine: WidgetsEngine) => unknown;

export type ContentSettablePlugin = ViewerPlugin &
  Required<Pick<ViewerPlugin, "contentType" | "getContent" | "setContent">>;

export function isContentSettable(plugin: ViewerPlugin): plugin is ContentSettablePlugin {
  return "contentType" in plugin && "getContent" in plugin && "setContent" in plugin;
}
