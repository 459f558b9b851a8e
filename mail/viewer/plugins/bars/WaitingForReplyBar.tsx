import type { ViewerPlugin } from "../../plugin.ts";

export class WaitingForReplyBar implements ViewerPlugin {
  readonly name = "WaitingForReplyBar";

  constructor(_onStopWaiting?: (mid: string) => void) {}
}
