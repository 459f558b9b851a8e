import type { AsyncProcessor, PluginData, PluginFactory, ViewerPlugin } from "./plugin.ts";
import type { DisplayOptions, MessageData, ViewerSettings } from "./types.ts";
import type { WidgetsEngine } from "./WidgetsEngine.ts";
import type { WidgetsRoot } from "./WidgetsRoot.tsx";

/** Renders one message body through an ordered list of plugins. */
export class PluginsEngine {
  readonly plugins: ViewerPlugin[] = [];
  bodyNode: Element | undefined;
  widgetsEngine: WidgetsEngine | undefined;
  pluginData: Partial<PluginData> = {};
  readonly messageDataOverrides: Partial<MessageData> = {};

  constructor(
    _pluginFactories: readonly PluginFactory[],
    _onOverrideMessageData: (overrides: Partial<MessageData>) => void,
    _onMessageBodyUpdated: () => void,
  ) {}

  processMessageBody(_data: PluginData, _bodyNode: Element, _widgetsRoot: WidgetsRoot): void {}
  resetBodyClassNames(): void {}
  getPlugin(_name: string): ViewerPlugin | undefined {
    return undefined;
  }
  async runAsyncProcessor(_processor: AsyncProcessor): Promise<void> {}
  handleMessageBodyResize(): void {}
  handleMessageDataUpdate(_messageData: MessageData): void {}
  handleSettingsUpdate(_settings: ViewerSettings): void {}
  handleDisplayOptionsUpdate(_displayOptions: DisplayOptions): void {}
  handleMessageBodyWillUnmount(_bodyNode: Element): void {}
  overrideMessageData(_data: Partial<MessageData>): void {}
}
