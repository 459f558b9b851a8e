import { ContentType, type ViewerPlugin } from "../../plugin.ts";
import type { WidgetsEngine } from "../../WidgetsEngine.ts";
import { withQuotesContext } from "./contexts.tsx";
import { registerQuotes } from "./registerQuotes.ts";
import { Storage } from "./Storage.ts";
import type { QuotesSettings } from "./types.ts";
import { RootQuote } from "./widget/RootQuote.tsx";

/** Folds the quoted history of a message into trees that open on demand. */
export class QuotesPlugin implements ViewerPlugin {
  readonly name = "Quotes";
  readonly storage: Storage;
  readonly Widget: NonNullable<ViewerPlugin["Widget"]>;
  readonly contentType = ContentType.html;

  constructor(settings?: QuotesSettings) {
    this.storage = new Storage(settings);
    this.Widget = withQuotesContext(this.storage, RootQuote);
  }

  readonly processBodyAsDOMTreeSync = (body: Node, widgetsEngine: WidgetsEngine): Node => {
    if (body instanceof DocumentFragment) {
      registerQuotes(body, this.storage, (node) => widgetsEngine.registerWidget(this, node));
    }
    return body;
  };

  getContent(widgetId: string): string | undefined {
    return this.storage.getQuoteByWidgetId(widgetId)?.content;
  }

  setContent(widgetId: string, content: string): void {
    this.storage.setQuoteContent(widgetId, content);
  }
}
