import type { ViewerPlugin } from "../../plugin.ts";

export class PhishingMessageBar implements ViewerPlugin {
  readonly name = "PhishingMessageBar";

  constructor(_options: {
    onMessageDelete?: (mid: string) => void;
    onShow?: (mid: string) => void;
    onInfoClick?: (mid: string) => void;
  }) {}
}
