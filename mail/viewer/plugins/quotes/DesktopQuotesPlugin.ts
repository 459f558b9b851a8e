import { PointerControls } from "./controls/PointerControls.tsx";
import { QuotesPlugin } from "./QuotesPlugin.tsx";
import type { QuotesSettings } from "./types.ts";

/** Folds quotes for hosts that readers with a pointer use too. */
export class DesktopQuotesPlugin extends QuotesPlugin {
  constructor(settings: QuotesSettings = {}) {
    super(settings.isTouchBehaviour ? settings : { ...settings, Controls: PointerControls });
  }
}
