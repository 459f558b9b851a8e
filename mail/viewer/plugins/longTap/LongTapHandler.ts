import "../../../thread/pageGlobals.ts";
import { LinkLongTap } from "../../../shared/LinkLongTap.ts";
import type { PluginsEngine } from "../../PluginsEngine.ts";
import type { ViewerPlugin } from "../../plugin.ts";

export class LongTapHandler implements ViewerPlugin {
  readonly name = "LongTapHandler";
  readonly storage = { init() {} };
  private readonly longTap = new LinkLongTap();

  onMessageBodyProcessed({ bodyNode }: PluginsEngine): void {
    if (bodyNode) {
      this.longTap.listen(bodyNode);
    }
  }

  /** A press that is held while its card closes is still reported. */
  onMessageBodyWillUnmount(_engine: PluginsEngine, bodyNode: Element): void {
    this.longTap.unlisten(bodyNode);
  }
}
