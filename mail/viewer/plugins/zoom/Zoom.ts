import "./Zoom.css";
import { DeferredFit } from "../../../thread/zoom/DeferredFit.ts";
import { optimizeFit } from "../../../thread/zoom/optimizeFit.ts";
import { ZoomSwipe } from "../../../thread/zoom/ZoomSwipe.ts";
import type { PluginsEngine } from "../../PluginsEngine.ts";
import type { ViewerPlugin } from "../../plugin.ts";

export const PLUGIN_NAME = "Zoom";

/** Fits the body to the width of its card, again whenever its size may have changed. */
export class Zoom implements ViewerPlugin {
  readonly name = PLUGIN_NAME;
  readonly storage = { init() {}, bodyClassName: "index_wrapper_TzjQf" };
  private zoom: ZoomSwipe | undefined;
  private readonly fit = new DeferredFit(() => this.zoom?.init());

  constructor(private readonly options: { isIos: boolean }) {}

  readonly updateZoom = this.fit.request;

  readonly processBodyAsDOMTreeSync = (tree: Node): Node => {
    if (tree instanceof DocumentFragment) {
      this.executeOnEverySummary(tree, (summary) =>
        summary.addEventListener("click", this.updateZoom),
      );
    }
    return tree;
  };

  onMessageBodyProcessed({ bodyNode, widgetsEngine }: PluginsEngine): void {
    const container = bodyNode?.parentElement;
    if (!(bodyNode instanceof HTMLElement && container)) {
      return;
    }
    this.fit.follow(bodyNode);
    const fit = () => {
      if (this.zoom) {
        this.zoom.init();
      } else if (bodyNode.isConnected) {
        this.zoom = new ZoomSwipe({
          zoomable: bodyNode,
          container,
          fitWidth: true,
          centerToContainer: true,
          use2d: this.options.isIos,
          measureContent: () => optimizeFit(bodyNode, container.offsetWidth),
        });
      }
    };
    if (widgetsEngine?.widgetsMap.size) {
      // The widgets are drawn after this, but before anybody sees the page.
      queueMicrotask(fit);
    } else {
      fit();
    }
  }

  onMessageBodyUpdated(): void {
    this.updateZoom();
  }

  onMessageBodyWillUnmount(_engine: PluginsEngine, bodyNode: Element): void {
    this.executeOnEverySummary(bodyNode, (summary) =>
      summary.removeEventListener("click", this.updateZoom),
    );
    this.fit.stop();
    this.zoom?.cleanup();
    this.zoom = undefined;
  }

  private executeOnEverySummary(root: ParentNode, callback: (summary: Element) => void): void {
    root.querySelectorAll("summary").forEach(callback);
  }
}
