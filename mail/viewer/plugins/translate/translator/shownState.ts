import { extractContent } from "../../../../shared/extractContent.ts";
import type { PluginsEngine } from "../../../PluginsEngine.ts";
import { SpamMessageBar } from "../../bars/SpamMessageBar.tsx";
import { restore } from "../../bars/spam/spamNodes.ts";
import { DarkenMessagePlugin } from "../../darken/DarkenMessagePlugin.ts";

/*
 * Spam loses its links and pictures, and the dark theme changes colours. Both may change while a
 * translation is made or shown, so markup is kept without them and gets them when it is shown.
 */

export function takeShownState({ plugins }: PluginsEngine, content: Element): void {
  for (const plugin of plugins) {
    if (plugin instanceof SpamMessageBar) {
      restore(content, plugin.storage);
    } else if (plugin instanceof DarkenMessagePlugin) {
      plugin.revert(content);
    }
  }
}

/** Shows the element's content as the body. Answers whether it did: a new message may come first. */
export async function replaceBody(
  engine: PluginsEngine,
  body: Element,
  replaceContents: () => void,
): Promise<boolean> {
  let isReplaced = false;
  await engine.runAsyncProcessor((bodyNode, widgetsEngine) => {
    replaceContents();
    for (const plugin of engine.plugins) {
      if (plugin instanceof SpamMessageBar && plugin.storage.isSpam) {
        plugin.processSpamNodes(body, widgetsEngine);
      }
    }
    bodyNode.textContent = "";
    bodyNode.append(extractContent(body));
    isReplaced = true;
  });
  for (const plugin of isReplaced ? engine.plugins : []) {
    if (plugin instanceof DarkenMessagePlugin && plugin.storage.shouldDarkenMessage) {
      await plugin.recolour(engine);
    }
  }
  return isReplaced;
}
