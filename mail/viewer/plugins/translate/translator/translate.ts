/*
 * Translates a copy of the message and shows it once all parts have succeeded. translateAll stores
 * the sources in the storage for revertTranslation, runs the parts side by side and applies them
 * through replaceBody; translate turns the outcome into the bar's state. Both compare
 * widgetsEngine with the one they started with, since it is another after a new body, whose state
 * must not be overwritten.
 */
import { createElementFromHTML } from "../../../dom.ts";
import type { PluginsEngine } from "../../../PluginsEngine.ts";
import { type ContentSettablePlugin, ContentType, isContentSettable } from "../../../plugin.ts";
import type { TranslateBarStorage } from "../TranslateBarStorage.ts";
import { TranslateState } from "../types.ts";
import { replaceBody, takeShownState } from "./shownState.ts";
import { translateNode, translateText } from "./translateNode.ts";

/** Translates body, subject and widgets; the reader sees all of it at once, or nothing. */
export async function translate(
  storage: TranslateBarStorage,
  engine: PluginsEngine,
  fromLang: string,
  toLang: string,
): Promise<void> {
  const { widgetsEngine } = engine;
  // A rejection counts as untranslated, or the bar would stay in its translating state.
  const isTranslated = await translateAll(storage, engine, fromLang, toLang).catch((error) => {
    console.error(error);
    return false;
  });
  // A new body has set the state anew.
  if (engine.widgetsEngine === widgetsEngine) {
    const { translated, initial } = TranslateState;
    storage.setState({ translateState: isTranslated ? translated : initial });
  }
}

async function translateAll(
  storage: TranslateBarStorage,
  engine: PluginsEngine,
  ...langs: [fromLang: string, toLang: string]
): Promise<boolean> {
  const { bodyNode, widgetsEngine, pluginData } = engine;
  if (!bodyNode) {
    return false;
  }
  // Nothing loads there. Never as text: read anew, a widget's placeholder would end its paragraph.
  const inert = document.implementation.createHTMLDocument("");
  const copy = inert.importNode(bodyNode, true);
  // Works on the copy, so the body on the screen keeps its present look meanwhile.
  takeShownState(engine, copy);

  const changes: (() => void)[] = [];
  const steps: Promise<boolean>[] = [];
  // Holds a change back until all parts are there. A null or empty translation makes the step
  // false, and one false step fails the whole.
  const addStep = (translating: Promise<string | null>, change: (translated: string) => void) => {
    const step = translating.then((translated) => {
      if (translated) {
        changes.push(() => change(translated));
      }
      return Boolean(translated);
    });
    steps.push(step);
  };

  for (const place of copy.querySelectorAll("[data-widget-id]")) {
    const widgetId = place.getAttribute("data-widget-id") ?? "";
    const plugin = widgetsEngine?.getPlugin(widgetId);
    // The attribute alone may come from the sender, with text that is kept nowhere else.
    if (!plugin) {
      continue;
    }
    // Takes the widget's drawn text out of the body's translation, as its content has a step of
    // its own.
    place.innerHTML = "<div></div>";
    // A widget that can't be set, or is empty, adds no step and so can't fail the whole.
    const content = isContentSettable(plugin) && getSource(engine, plugin, widgetId);
    if (content) {
      storage.sourceWidgetsData.set(widgetId, content);
      addStep(translateContent(plugin.contentType, content, langs), (translated) =>
        plugin.setContent(widgetId, translated),
      );
    }
  }
  // Must come after the placeholders are in and before translateNode, which changes the copy in
  // place.
  storage.sourceBody = inert.importNode(copy, true);

  const subject = pluginData.messageData?.subject;
  if (subject) {
    addStep(translateText(subject, ...langs), (translated) =>
      engine.overrideMessageData({ subject: translated }),
    );
  }
  // Adds no change, as the translated copy is itself the new body.
  steps.push(translateNode(copy, ...langs).then(Boolean));

  // Waits for every step even when one fails. If the body succeeds and the subject doesn't,
  // isWhole is false and neither is shown.
  const results = await Promise.allSettled(steps);
  const isWhole = results.every((result) => result.status === "fulfilled" && result.value);
  if (!isWhole || engine.widgetsEngine !== widgetsEngine) {
    return false;
  }
  return replaceBody(engine, copy, () => {
    for (const change of changes) {
      change();
    }
  });
}

/**
 * Returns the content to translate and to restore later. Text and empty content pass unchanged;
 * HTML is parsed to lose the spam and dark theme changes, and gives undefined if no element comes
 * of it.
 */
function getSource(
  engine: PluginsEngine,
  plugin: ContentSettablePlugin,
  widgetId: string,
): string | undefined {
  const content = plugin.getContent(widgetId);
  if (!content || plugin.contentType === ContentType.text) {
    return content;
  }
  const element = createElementFromHTML(content);
  if (element) {
    takeShownState(engine, element);
  }
  return element?.outerHTML;
}

async function translateContent(
  contentType: ContentSettablePlugin["contentType"],
  content: string,
  langs: [fromLang: string, toLang: string],
): Promise<string | null> {
  if (contentType === ContentType.text) {
    return translateText(content, ...langs);
  }
  const element = createElementFromHTML(content);
  // Null, for no element or no translation, is what addStep counts as a failure.
  return (element && (await translateNode(element, ...langs))?.outerHTML) ?? null;
}
