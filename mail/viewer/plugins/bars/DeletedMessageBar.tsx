import type { ViewerPlugin } from "../../plugin.ts";

export class DeletedMessageBar implements ViewerPlugin {
  readonly name = "DeletedMessageBar";

  constructor(_onClose?: (mid: string) => void) {}
}
