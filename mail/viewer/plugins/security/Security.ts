import { createElement } from "../../dom.ts";
import type { PluginsEngine } from "../../PluginsEngine.ts";
import type { PluginData, ViewerPlugin } from "../../plugin.ts";
import type { WidgetsEngine } from "../../WidgetsEngine.ts";

type OnFormSubmit = (event: Event, mid: string) => void;

/** Keeps embedded objects below the page's own layers and hands form submissions to the host. */
export class Security implements ViewerPlugin {
  readonly name = "Security";
  private mid = "";

  constructor(private readonly options: { onFormSubmit?: OnFormSubmit } = {}) {}

  readonly storage = {
    init: ({ messageData }: PluginData) => {
      this.mid = messageData.mid;
    },
  };

  readonly processBodyAsDOMTreeSync = (tree: Node, { pluginsEngine }: WidgetsEngine): Node => {
    if (tree instanceof DocumentFragment) {
      for (const object of tree.querySelectorAll("object")) {
        object.append(createElement("param", { name: "wmode", value: "opaque" }));
      }
      for (const embed of tree.querySelectorAll("embed")) {
        embed.setAttribute("wmode", "opaque");
      }
      for (const leaving of tree.querySelectorAll("area, form")) {
        leaving.setAttribute("target", "_blank");
        leaving.setAttribute("rel", "noopener noreferrer");
      }
    }
    // On the body and in the capture phase it comes before any handler of the form itself.
    pluginsEngine.bodyNode?.addEventListener("submit", this.onSubmit, true);
    return tree;
  };

  onMessageBodyWillUnmount(_engine: PluginsEngine, bodyNode: Element): void {
    bodyNode.removeEventListener("submit", this.onSubmit, true);
  }

  private readonly onSubmit = (event: Event) => this.options.onFormSubmit?.(event, this.mid);
}
