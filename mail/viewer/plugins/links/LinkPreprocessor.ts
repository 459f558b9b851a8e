import type { PluginsEngine } from "../../PluginsEngine.ts";
import type { ViewerPlugin } from "../../plugin.ts";
import type { WidgetsEngine } from "../../WidgetsEngine.ts";
import { getClickHandler } from "./getClickHandler.ts";
import { processLinks } from "./processLinks.ts";
import { type LinksStorageParams, Storage } from "./Storage.ts";

/** Shows where links really lead, and still lets the mail service count their clicks. */
export class LinkPreprocessor implements ViewerPlugin {
  readonly name = "LinkPreprocessor";
  readonly storage: Storage;
  private readonly handleClick: ReturnType<typeof getClickHandler>;

  constructor(params: LinksStorageParams = {}) {
    this.storage = new Storage(params);
    this.handleClick = getClickHandler(this.storage);
  }

  readonly processBodyAsDOMTreeSync = (body: Node, { pluginsEngine }: WidgetsEngine): Node => {
    const links = body instanceof DocumentFragment ? body.querySelectorAll("a") : [];
    if (links.length > 0) {
      processLinks(links, this.storage);
      // The same function each time: the element never has it twice.
      pluginsEngine.bodyNode?.addEventListener("click", this.handleClick);
      pluginsEngine.bodyNode?.addEventListener("auxclick", this.handleClick);
    }
    return body;
  };

  onMessageBodyWillUnmount(_engine: PluginsEngine, bodyNode: Element): void {
    bodyNode.removeEventListener("click", this.handleClick);
    bodyNode.removeEventListener("auxclick", this.handleClick);
  }
}
