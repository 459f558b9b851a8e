import { AsyncProcessorQueue } from "./AsyncProcessorQueue.ts";
import { attempt } from "./attempt.ts";
import type { AsyncProcessor, PluginData, PluginFactory, ViewerPlugin } from "./plugin.ts";
import type { DisplayOptions, MessageData, ViewerSettings } from "./types.ts";
import { WidgetsEngine } from "./WidgetsEngine.ts";
import type { WidgetsRoot } from "./WidgetsRoot.tsx";

/** Renders one message body through an ordered list of plugins. */
export class PluginsEngine {
  readonly plugins: ViewerPlugin[] = [];
  /** The element that the last processing filled; none before the first and after the unmount. */
  bodyNode: Element | undefined;
  widgetsEngine: WidgetsEngine | undefined;
  pluginData: Partial<PluginData> = {};
  readonly messageDataOverrides: Partial<MessageData> = {};

  private readonly asyncProcessorQueue = new AsyncProcessorQueue();
  /** What the plugins have put on the body element. */
  private bodyClassNames: string[] = [];

  constructor(
    pluginFactories: readonly PluginFactory[],
    private readonly onOverrideMessageData: (overrides: Partial<MessageData>) => void,
    private readonly onMessageBodyUpdated: () => void,
  ) {
    for (const makePlugin of pluginFactories) {
      const plugin = attempt(makePlugin);
      if (plugin) {
        this.plugins.push(plugin);
      }
    }
  }

  /** Builds the body off the page and puts it into the element in one step. */
  processMessageBody(pluginData: PluginData, bodyNode: Element, widgetsRoot: WidgetsRoot): void {
    this.asyncProcessorQueue.stop();
    this.bodyNode = bodyNode;
    bodyNode.textContent = "";
    this.pluginData = pluginData;
    this.callPlugins(({ storage }) => storage?.init(pluginData));

    const widgetsEngine = new WidgetsEngine(this, widgetsRoot);
    this.widgetsEngine = widgetsEngine;
    bodyNode.appendChild(this.buildBody(pluginData.messageData.body ?? "", widgetsEngine));
    this.resetBodyClassNames();
    widgetsEngine.start();

    this.onMessageBodyUpdated();
    this.callPlugins((plugin) => plugin.onMessageBodyProcessed?.(this));
  }

  /** Brings the body element's classes in line with what the plugins' storages ask for now. */
  resetBodyClassNames(): void {
    if (!this.bodyNode) {
      return;
    }
    const { classList } = this.bodyNode;
    const names = this.plugins.map(({ storage }) => storage?.bodyClassName ?? "").join(" ");
    const wanted = names.split(" ").filter(Boolean);
    classList.remove(...this.bodyClassNames.filter((name) => !wanted.includes(name)));
    classList.add(...wanted);
    this.bodyClassNames = wanted;
  }

  getPlugin(name: string): ViewerPlugin | undefined {
    return this.plugins.find((plugin) => plugin.name === name);
  }

  /**
   * Changes the drawn body once the changes before it are done. Never fails: a change that fails,
   * or that a new body overtakes, completes without a further word.
   */
  async runAsyncProcessor(processor: AsyncProcessor): Promise<void> {
    const { bodyNode, widgetsEngine } = this;
    if (!bodyNode || !widgetsEngine) {
      return;
    }
    if (await this.asyncProcessorQueue.enqueue(() => processor(bodyNode, widgetsEngine))) {
      attempt(() => this.widgetsEngine?.update());
      attempt(() => this.handleMessageBodyResize());
    }
  }

  handleMessageBodyResize(): void {
    this.onMessageBodyUpdated();
    this.callPlugins((plugin) => plugin.onMessageBodyUpdated?.(this));
  }

  handleMessageDataUpdate(messageData: MessageData): void {
    this.callPlugins((plugin) => plugin.onMessageDataUpdated?.(this, messageData));
  }

  handleSettingsUpdate(settings: ViewerSettings): void {
    this.callPlugins((plugin) => plugin.onSettingsUpdated?.(this, settings));
  }

  handleDisplayOptionsUpdate(displayOptions: DisplayOptions): void {
    this.callPlugins((plugin) => plugin.onDisplayOptionsUpdated?.(this, displayOptions));
  }

  handleMessageBodyWillUnmount(bodyNode: Element): void {
    this.callPlugins((plugin) => plugin.onMessageBodyWillUnmount?.(this, bodyNode));
    this.asyncProcessorQueue.stop();
    this.bodyNode = undefined;
  }

  /** An absent value takes the override of its field back; any other one sets it, null included. */
  overrideMessageData(data: Partial<MessageData>): void {
    const overrides = Object.assign(this.messageDataOverrides, data);
    for (const [field, value] of Object.entries(overrides)) {
      if (value === undefined) {
        Reflect.deleteProperty(overrides, field);
      }
    }
    this.onOverrideMessageData(overrides);
  }

  /** A processor that fails hands on what it was given. */
  private buildBody(body: string, widgetsEngine: WidgetsEngine): Node {
    // Nothing in a template loads, runs or is laid out.
    const template = document.createElement("template");
    template.innerHTML = this.plugins.reduce(
      (markup, { processBodyAsString: process }) =>
        attempt(() => process?.(markup, widgetsEngine)) ?? markup,
      body,
    );
    return this.plugins.reduce<Node>(
      (tree, { processBodyAsDOMTreeSync: process }) =>
        attempt(() => process?.(tree, widgetsEngine)) ?? tree,
      template.content,
    );
  }

  /** Runs in mount steps, where one uncaught error would take the whole conversation away. */
  private callPlugins(call: (plugin: ViewerPlugin) => void): void {
    for (const plugin of this.plugins) {
      attempt(() => call(plugin));
    }
  }
}
