import type { ViewerPlugin } from "../../plugin.ts";

export class QuotesPlugin implements ViewerPlugin {
  readonly name = "Quotes";

  constructor(_options: { horizontalScrollThreshold: number; isTouchBehaviour: boolean }) {}
}
