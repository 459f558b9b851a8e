import type { ViewerPlugin } from "../../plugin.ts";

export class Security implements ViewerPlugin {
  readonly name = "Security";

  constructor(_options: { onFormSubmit?: (event: Event, mid: string) => void }) {}
}
