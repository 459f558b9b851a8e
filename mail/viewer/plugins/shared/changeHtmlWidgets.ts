import { createElementFromHTML } from "../../dom.ts";
import { ContentType, isContentSettable } from "../../plugin.ts";
import type { WidgetsEngine } from "../../WidgetsEngine.ts";

/**
 * Folded quotes keep their markup as text, out of reach for whoever changes the drawn body. This
 * applies a change to that text too; call it within an asynchronous processor, so that the widgets
 * are drawn again.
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
