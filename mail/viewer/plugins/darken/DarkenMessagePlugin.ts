import { extractContent } from "../../../shared/extractContent.ts";
import { nextNumber } from "../../nextNumber.ts";
import type { PluginsEngine } from "../../PluginsEngine.ts";
import type { PluginData, ViewerPlugin } from "../../plugin.ts";
import type { MessageData } from "../../types.ts";
import type { WidgetsEngine } from "../../WidgetsEngine.ts";
import { changeHtmlWidgets } from "../shared/changeHtmlWidgets.ts";
import { readColourRules } from "./colourRules.ts";
import { DARK_BODY_CLASS, DEFAULT_BG } from "./darkBody.ts";
import { type DarkenOptions, darkenNode } from "./darkenNode.ts";
import { standIn } from "./standIn.ts";

const PROCESSOR_ID = "data-processor-id";

class Storage {
  shouldDarkenMessage = false;
  /** Set while the body is dark, which follows the flag only later. */
  bodyClassName: string | undefined;

  init({ messageData }: PluginData): void {
    this.shouldDarkenMessage = messageData.shouldDarkenMessage;
  }
}

/** Recolours the body for the dark theme, and back without processing it again. */
export class DarkenMessagePlugin implements ViewerPlugin {
  readonly name = "DarkenMessage";
  readonly storage = new Storage();
  /** The light theme's inline style of each element that carries a processor id. */
  private readonly styleCache = new Map<string, string>();

  readonly processBodyAsDOMTreeSync = (tree: Node, { pluginsEngine }: WidgetsEngine): Node => {
    const { bodyNode } = pluginsEngine;
    this.storage.bodyClassName = undefined;
    if (tree instanceof DocumentFragment && bodyNode) {
      this.keepSourceIds(tree);
      if (this.storage.shouldDarkenMessage) {
        this.storage.bodyClassName = DARK_BODY_CLASS;
        const body = standIn(tree, bodyNode, bodyNode);
        try {
          this.darken(body);
        } finally {
          tree.append(extractContent(body));
        }
      }
    }
    return tree;
  };

  onMessageDataUpdated(engine: PluginsEngine, { shouldDarkenMessage }: MessageData): void {
    if (shouldDarkenMessage === this.storage.shouldDarkenMessage) {
      return;
    }
    this.storage.shouldDarkenMessage = shouldDarkenMessage;
    this.recolour(engine);
  }

  /** Brings a drawn body in line with the theme. */
  recolour(engine: PluginsEngine): Promise<void> {
    const { shouldDarkenMessage } = this.storage;
    return engine.runAsyncProcessor((bodyNode, widgetsEngine) => {
      this.storage.bodyClassName = shouldDarkenMessage ? DARK_BODY_CLASS : undefined;
      engine.resetBodyClassNames();
      this.repaint(bodyNode, widgetsEngine);
    });
  }

  /** Within an asynchronous processor: for parts that came to the body in colours of either theme. */
  repaint(bodyNode: Element, widgetsEngine: WidgetsEngine): void {
    this.revert(bodyNode);
    const isDark = this.storage.bodyClassName !== undefined;
    const rules = isDark ? readColourRules(bodyNode.querySelectorAll("style")) : [];
    // Before the body: what surrounds a quote must still have the colours that the sender chose.
    changeHtmlWidgets(widgetsEngine, (content, place) => {
      this.revert(content);
      if (isDark) {
        this.darken(standIn(content, place, bodyNode), { rules });
      }
    });
    if (isDark) {
      const places = Array.from(widgetsEngine.widgetsMap.values(), ({ node }) => node);
      this.darken(bodyNode, { except: new Set(places), rules });
    }
  }

  private darken(root: Element, options: Partial<DarkenOptions> = {}): void {
    darkenNode(root, { ...options, defaultBg: DEFAULT_BG, onRewrite: this.remember });
  }

  /** Gives the light theme's colours back to markup that was darkened here. */
  readonly revert = (root: Element): void => {
    for (const element of [root, ...root.querySelectorAll(`[${PROCESSOR_ID}]`)]) {
      const style = this.styleCache.get(element.getAttribute(PROCESSOR_ID) ?? "");
      if (style !== undefined) {
        element.setAttribute("style", style);
      }
    }
  };

  private readonly remember = (element: Element): void => {
    let id = element.getAttribute(PROCESSOR_ID);
    if (!id) {
      do {
        id = String(nextNumber());
      } while (this.styleCache.has(id));
      element.setAttribute(PROCESSOR_ID, id);
    }
    this.styleCache.set(id, element.getAttribute("style") ?? "");
  };

  /** Quoted mail may have been darkened once, and bring ids that several elements share. */
  private keepSourceIds(tree: DocumentFragment): void {
    const seen = new Set<string | null>();
    for (const element of tree.querySelectorAll(`[${PROCESSOR_ID}]`)) {
      const id = element.getAttribute(PROCESSOR_ID);
      if (!id || seen.has(id)) {
        element.removeAttribute(PROCESSOR_ID);
      } else {
        seen.add(id);
        this.styleCache.set(id, element.getAttribute("style") ?? "");
      }
    }
  }
}
