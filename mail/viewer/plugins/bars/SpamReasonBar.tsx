import type { ViewerPlugin } from "../../plugin.ts";

export class SpamReasonBar implements ViewerPlugin {
  readonly name = "SpamReasonBar";

  constructor(_onNotSpam?: (mid: string) => void) {}
}
