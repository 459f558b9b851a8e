import type { ViewerPlugin } from "../../plugin.ts";

export class Zoom implements ViewerPlugin {
  readonly name = "Zoom";

  constructor(_options: { isIos: boolean }) {}
}
