import { createElementFromHTML } from "../../dom.ts";
import { ContentType, isContentSettable } from "../../plugin.ts";
import type { WidgetsEngine } from "../../WidgetsEngine.ts";

/**
 * Changes folded quotes too, which are kept as text. To be called within an asynchronous processor:
 * that draws the widgets again.
 */
export function changeHtmlWidgets(
  widgetsEngine: WidgetsEngine,
  change: (content: Element, place: Element) => void,
): void {
  for (const [widgetId, { plugin, node }] of widgetsEngine.widgetsMap) {
    if (!isContentSettable(plugin) || plugin.contentType !== ContentType.html) {
      continue;
    }
    const content = createElementFromHTML(plugin.getContent(widgetId) ?? "");
    if (content) {
      change(content, node);
      plugin.setContent(widgetId, content.outerHTML);
    }
  }
}
