/*
 * Puts back what translate stored: the source body, the widgets' contents and, by dropping its
 * override, the subject. All of it happens in putBack within replaceBody, so the parts change
 * together.
 */
import type { PluginsEngine } from "../../../PluginsEngine.ts";
import { isContentSettable } from "../../../plugin.ts";
import type { TranslateBarStorage } from "../TranslateBarStorage.ts";
import { TranslateState } from "../types.ts";
import { replaceBody } from "./shownState.ts";

/** Shows the message in its own words again. */
export async function revertTranslation(
  storage: TranslateBarStorage,
  engine: PluginsEngine,
): Promise<void> {
  const { sourceBody, sourceWidgetsData } = storage;
  const { widgetsEngine } = engine;
  const putBack = () => {
    if (engine.messageDataOverrides.subject) {
      engine.overrideMessageData({ subject: undefined });
    }
    for (const [widgetId, content] of sourceWidgetsData) {
      const plugin = widgetsEngine?.getPlugin(widgetId);
      // A widget without a settable plugin by now is passed over.
      if (plugin && isContentSettable(plugin)) {
        plugin.setContent(widgetId, content);
      }
    }
  };
  // Without a stored body nothing is touched, and the state stays translated.
  const isReverted = sourceBody !== undefined && (await replaceBody(engine, sourceBody, putBack));
  // A new body has set the state anew.
  if (engine.widgetsEngine !== widgetsEngine) {
    return;
  }
  // The source is kept after a failure, so that reverting can be tried again.
  if (isReverted) {
    storage.clearSource();
  }
  const { initial, translated } = TranslateState;
  storage.setState({ translateState: isReverted ? initial : translated });
}
