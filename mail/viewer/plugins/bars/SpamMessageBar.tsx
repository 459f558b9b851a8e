import type { ViewerPlugin } from "../../plugin.ts";

export class SpamMessageBar implements ViewerPlugin {
  readonly name = "SpamMessageBar";
}
