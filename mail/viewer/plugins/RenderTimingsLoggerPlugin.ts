import type { MessageRenderTimingsLogger } from "../../thread/timings.ts";
import type { ViewerPlugin } from "../plugin.ts";

/** Last in every list, so that it counts what all other plugins did. */
export class RenderTimingsLoggerPlugin implements ViewerPlugin {
  readonly name = "RenderTimingsLogger";
  readonly storage = { init() {} };

  constructor(private readonly logger: MessageRenderTimingsLogger) {}

  onMessageBodyProcessed(): void {
    this.logger.end();
    this.logger.report();
  }
}
