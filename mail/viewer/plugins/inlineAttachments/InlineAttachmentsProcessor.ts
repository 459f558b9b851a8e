import type { ViewerPlugin } from "../../plugin.ts";

export class InlineAttachmentsProcessor implements ViewerPlugin {
  readonly name = "InlineAttachmentsProcessor";
}
