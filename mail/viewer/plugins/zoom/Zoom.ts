import "./Zoom.css";
import { DeferredFit } from "../../../thread/zoom/DeferredFit.ts";
import { getRoom } from "../../../thread/zoom/geometry.ts";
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

  onMessageBodyProcessed({ bodyNode }: PluginsEngine): void {
    const container = bodyNode?.parentElement;
    if (!(bodyNode instanceof HTMLElement && container)) {
      return;
    }
    this.fit.follow(bodyNode);
    const fitNow = () => {
      if (this.zoom) {
        this.zoom.init();
      } else if (bodyNode.isConnected) {
        this.zoom = new ZoomSwipe({
          zoomable: bodyNode,
          container,
          fitWidth: true,
          centerToContainer: true,
          use2d: this.options.isIos,
          measureContent: () => optimizeFit(bodyNode, getRoom(container).w),
        });
      }
    };
    // The widgets and the mails after this one are drawn first, but before anybody sees the page.
    queueMicrotask(fitNow);
  }

  onMessageBodyUpdated(): void {
    this.fit.request();
  }

  onMessageBodyWillUnmount(): void {
    this.fit.stop();
    this.zoom?.cleanup();
    this.zoom = undefined;
  }
}
