import type { ViewerPlugin } from "../../plugin.ts";

export class LongTapHandler implements ViewerPlugin {
  readonly name = "LongTapHandler";
}
