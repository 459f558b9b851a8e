import { events } from "../../../shared/eventBus.ts";
import { contentIdOf, INLINE_IMAGE, replaceByImage } from "../../../shared/inlineImages.ts";
import { holdNewPictures } from "../../../thread/zoom/optimizeFit.ts";
import type { PluginsEngine } from "../../PluginsEngine.ts";
import type { PluginData, ViewerPlugin } from "../../plugin.ts";
import type { WidgetsEngine } from "../../WidgetsEngine.ts";
import { changeHtmlWidgets } from "../shared/changeHtmlWidgets.ts";

/** Asks the native application for the pictures inside a body and puts them in when they arrive. */
export class InlineAttachmentsProcessor implements ViewerPlugin {
  readonly name = "InlineAttachmentsProcessor";
  private mid = "";
  private engine: PluginsEngine | undefined;
  private placeholders = new Map<string, Element[]>();

  readonly storage = {
    init: ({ messageData }: PluginData) => {
      this.mid = messageData.mid;
    },
  };

  readonly processBodyAsDOMTreeSync = (tree: Node, { pluginsEngine }: WidgetsEngine): Node => {
    if (!this.engine) {
      events.on(`replaceInlineImage:${this.mid}`, this.replaceInlineImages);
    }
    this.engine = pluginsEngine;
    this.placeholders = new Map();
    if (tree instanceof DocumentFragment) {
      for (const placeholder of tree.querySelectorAll(INLINE_IMAGE)) {
        const id = contentIdOf(placeholder);
        this.placeholders.set(id, [...(this.placeholders.get(id) ?? []), placeholder]);
      }
    }
    events.emit("processInlineAttachments", {
      mid: this.mid,
      content_ids: [...this.placeholders.keys()],
    });
    return tree;
  };

  onMessageBodyWillUnmount(): void {
    events.off(`replaceInlineImage:${this.mid}`, this.replaceInlineImages);
    this.engine = undefined;
  }

  private readonly replaceInlineImages = (addresses: Record<string, string>): void => {
    const arrived = new Map(Object.entries(addresses));
    let areSomeFolded = false;
    for (const [id, address] of arrived) {
      for (const placeholder of this.placeholders.get(id) ?? []) {
        areSomeFolded ||= !this.engine?.bodyNode?.contains(placeholder);
        replaceByImage(placeholder, address);
      }
      this.placeholders.delete(id);
    }
    if (this.engine?.bodyNode instanceof HTMLElement) {
      holdNewPictures(this.engine.bodyNode);
    }
    if (areSomeFolded) {
      this.engine?.runAsyncProcessor((_bodyNode, widgetsEngine) =>
        replaceInQuotes(widgetsEngine, arrived),
      );
    }
  };
}

/** Quotes hold their own copy of the placeholders, as text. */
function replaceInQuotes(widgetsEngine: WidgetsEngine, arrived: Map<string, string>): void {
  changeHtmlWidgets(widgetsEngine, (content) => {
    for (const placeholder of content.querySelectorAll(INLINE_IMAGE)) {
      const address = arrived.get(contentIdOf(placeholder));
      if (address !== undefined) {
        replaceByImage(placeholder, address);
      }
    }
  });
}
