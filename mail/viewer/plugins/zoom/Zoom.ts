import "./Zoom.css";
import { DeferredFit } from "../../../thread/zoom/DeferredFit.ts";
import { optimizeFit } from "../../../thread/zoom/optimizeFit.ts";
import { finishTogether, type Turns } from "../../../thread/zoom/turns.ts";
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

  onMessageBodyProcessed({ bodyNode }: PluginsEngine): void {
    const container = bodyNode?.parentElement;
    if (!(bodyNode instanceof HTMLElement && container)) {
      return;
    }
    this.fit.follow(bodyNode);
    // The widgets and the mails after this one are drawn first, but before anybody sees the page.
    finishTogether(this.fitBody(bodyNode, container));
  }

  onMessageBodyUpdated(): void {
    this.fit.request();
  }

  onMessageBodyWillUnmount(): void {
    this.fit.stop();
    this.zoom?.cleanup();
    this.zoom = undefined;
  }

  private *fitBody(bodyNode: HTMLElement, container: HTMLElement): Turns {
    if (!this.zoom && bodyNode.isConnected) {
      this.zoom = new ZoomSwipe({
        zoomable: bodyNode,
        container,
        fitWidth: true,
        fitsLater: true,
        centerToContainer: true,
        use2d: this.options.isIos,
        measureContent: (width) => optimizeFit(bodyNode, width),
      });
    }
    yield* this.zoom?.fit() ?? [];
  }
}
