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

  private readonly pluginsMap = new Map<string, ViewerPlugin>();
  private readonly stringProcessors: NonNullable<ViewerPlugin["processBodyAsString"]>[] = [];
  private readonly domProcessors: NonNullable<ViewerPlugin["processBodyAsDOMTreeSync"]>[] = [];
  private readonly asyncProcessorQueue = new AsyncProcessorQueue();
  /** What the plugins have put on the body element. */
  private bodyClassNames = new Set<string>();

  constructor(
    pluginFactories: readonly PluginFactory[],
    private readonly onOverrideMessageData: (overrides: Partial<MessageData>) => void,
    private readonly onMessageBodyUpdated: () => void,
  ) {
    for (const makePlugin of pluginFactories) {
      const plugin = attempt(makePlugin);
      if (plugin) {
        this.register(plugin);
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

    const widgetsEngine = new WidgetsEngine(this);
    widgetsEngine.setWidgetsRoot(widgetsRoot);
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
    const wanted = new Set(
      this.plugins
        .map(({ storage }) => storage?.bodyClassName ?? "")
        .join(" ")
        .split(" ")
        .filter(Boolean),
    );
    for (const className of wanted) {
      if (!classList.contains(className)) {
        classList.add(className);
      }
    }
    for (const className of this.bodyClassNames) {
      if (!wanted.has(className)) {
        classList.remove(className);
      }
    }
    this.bodyClassNames = wanted;
  }

  getPlugin(name: string): ViewerPlugin | undefined {
    return this.pluginsMap.get(name);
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
    try {
      await this.asyncProcessorQueue.enqueue(() => processor(bodyNode, widgetsEngine));
    } catch {
      return;
    }
    attempt(() => this.widgetsEngine?.update());
    attempt(() => this.handleMessageBodyResize());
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

  private register(plugin: ViewerPlugin): void {
    this.plugins.push(plugin);
    this.pluginsMap.set(plugin.name, plugin);
    if (plugin.processBodyAsString) {
      this.stringProcessors.push(plugin.processBodyAsString);
    }
    if (plugin.processBodyAsDOMTreeSync) {
      this.domProcessors.push(plugin.processBodyAsDOMTreeSync);
    }
  }

  /** A processor that fails hands on what it was given. */
  private buildBody(body: string, widgetsEngine: WidgetsEngine): Node {
    // Nothing in a template loads, runs or is laid out.
    const template = document.createElement("template");
    template.innerHTML = this.stringProcessors.reduce(
      (markup, process) => attempt(() => process(markup, widgetsEngine)) ?? markup,
      body,
    );
    return this.domProcessors.reduce<Node>(
      (tree, process) => attempt(() => process(tree, widgetsEngine)) ?? tree,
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
