/*
 * Opens the compose page with the given body and, inside the page, turns the bars in its texts
 * into a caret or a selection before a test gets the page.
 */
import type { LoadedPage } from "../../host/LoadedPage.ts";
import type { PageOptions } from "../../host/loadPage.ts";
import { openPage } from "../../host/openPage.ts";

/** For page tests: the caret stands where the body has a bar, two bars hold a selection. */
export async function openCompose(body: string, options: PageOptions = {}): Promise<LoadedPage> {
  // Values in the options come last, so they win over the body.
  const values = { body, render_show_quote: false, ...options.values };
  const page = await openPage("mail/compose", { ...options, values });
  await page.view.evaluate(() => {
    const walker = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    const selection = window.getSelection();
    const bars: [Node, number][] = [];
    for (let text = walker.nextNode(); text; text = walker.nextNode()) {
      // Each bar goes before the next is sought, so places count letters without bars: "a|b|c"
      // gives 1 and 2.
      while (text instanceof Text && text.data.includes("|") && bars.length < 2) {
        const place = text.data.indexOf("|");
        text.deleteData(place, 1);
        bars.push([text, place]);
      }
    }
    const [start, end = start] = bars;
    if (start && end) {
      selection?.setBaseAndExtent(...start, ...end);
    }
  });
  return page;
}

export const getHtml = (page: LoadedPage) => page.call("getContentHTML_body");
