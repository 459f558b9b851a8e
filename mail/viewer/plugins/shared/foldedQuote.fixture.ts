import { ContentType, type ViewerPlugin } from "../../plugin.ts";

/** Cuts the quote out of a body and keeps its markup, as folded quotes do. */
export class FoldedQuote implements ViewerPlugin {
  readonly name = "FoldedQuote";
  readonly contentType = ContentType.html;
  readonly Widget = () => null;
  content = "";
  readonly getContent = () => this.content;
  readonly setContent = (_id: string, content: string) => {
    this.content = content;
  };
  readonly processBodyAsDOMTreeSync: ViewerPlugin["processBodyAsDOMTreeSync"] = (tree, widgets) => {
    const quote = tree instanceof DocumentFragment && tree.querySelector("blockquote");
    if (quote) {
      this.content = quote.outerHTML;
      quote.textContent = "";
      widgets.registerWidget(this, quote);
    }
    return tree;
  };
}
