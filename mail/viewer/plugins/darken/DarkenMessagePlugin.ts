import type { ViewerPlugin } from "../../plugin.ts";

export class DarkenMessagePlugin implements ViewerPlugin {
  readonly name = "DarkenMessage";
}
