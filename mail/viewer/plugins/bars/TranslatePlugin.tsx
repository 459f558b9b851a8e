import type { ViewerPlugin } from "../../plugin.ts";

export class TranslatePlugin implements ViewerPlugin {
  readonly name = "TranslatePlugin";
}
