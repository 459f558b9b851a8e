import { Tooltip } from "./controls/Tooltip.tsx";
import { QuotesPlugin } from "./QuotesPlugin.tsx";
import type { QuotesSettings, QuoteTooltipProps } from "./types.ts";

const TOOLTIP_DIRECTION = ["top"] as const;
const TOOLTIP_DELAY = 800;

/** Folds quotes for readers with a pointer, whom the controls tell what they do. */
export class DesktopQuotesPlugin extends QuotesPlugin {
  constructor(settings?: QuotesSettings) {
    super({ ...settings, Tooltip: QuoteTooltip });
  }
}

function QuoteTooltip(props: QuoteTooltipProps) {
  return <Tooltip {...props} direction={TOOLTIP_DIRECTION} mainOffset={5} delay={TOOLTIP_DELAY} />;
}
