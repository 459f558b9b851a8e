/*
 * Tests the translation bar's storage without drawing anything: when the bar is visible, which
 * language it translates into, how picking a language affects the other side, and how the language
 * lists are ordered. Each test makes a new storage, mostly starts it with init, and reads the
 * outcome from getState.
 */
import { expect, test } from "vitest";
import type { PluginData } from "../../plugin.ts";
import { toPluginData } from "../../pluginData.fixture.ts";
import { TranslateBarStorage } from "./TranslateBarStorage.ts";
import type { TranslateBarParams } from "./types.ts";

/**
 * Without isWanted the display option is left out altogether, so that visibility falls back to the
 * language and the setting.
 */
function inHost(lang: string, locale: string, isOn = true, isWanted?: boolean): PluginData {
  const data = toPluginData({ lang });
  return {
    ...data,
    settings: { ...data.settings, locale, showTranslateBar: isOn },
    displayOptions: isWanted === undefined ? {} : { showTranslateBar: isWanted },
  };
}

// After the title and the data come the expected visibility and target. A message in "ru" for a
// "ru" reader cannot be translated into the locale, so the built-in pairs give "en"; "fr" has no
// pair and gets the default, also "en". The last row replaces the pairs as a whole, which leaves
// its default, "es".
test.each<[string, PluginData, boolean, string, TranslateBarParams?]>([
  ["a foreign language", inHost("de", "ru"), true, "ru"],
  ["a foreign language, with the bar switched off", inHost("de", "ru", false), false, "ru"],
  ["a foreign language in a host without bars", inHost("de", "ru", true, false), false, "ru"],
  ["an unknown language", inHost("", "ru"), false, "ru"],
  ["the reader's language", inHost("en", "en"), false, "ru"],
  ["the reader's language, with a bar wanted", inHost("ru", "ru", false, true), true, "en"],
  ["a reader's language without a pair", inHost("fr", "fr"), false, "en"],
  [
    "the host's own pairs",
    inHost("ru", "ru"),
    false,
    "es",
    { fallbackLangsData: { langs: {}, default: "es" } },
  ],
])("%s", (_title, pluginData, isVisible, toLang, params) => {
  const storage = new TranslateBarStorage(params);
  storage.init(pluginData);
  const fromLang = pluginData.messageData.lang;
  expect(storage.getState()).toMatchObject({ isVisible, fromLang, toLang });
});

test("the setting brings the bar, and never takes one away", () => {
  const storage = new TranslateBarStorage();
  storage.init(inHost("de", "en", false));
  // Turning the setting on shows the bar, since "de" is foreign to an "en" reader. Turning it off
  // is just remembered; the display option is what hides the bar.
  const shown = [true, false].map((isOn) => {
    storage.setShowTranslateBarSetting(isOn);
    return storage.getState().isVisible;
  });
  storage.setShowTranslateBarDisplayOption(false);
  expect([...shown, storage.getState().isVisible]).toEqual([true, true, false]);
});

test("picking the other side's language swaps the two", () => {
  const storage = new TranslateBarStorage();
  storage.init(inHost("en", "ru"));
  storage.setFromLang("ru");
  expect(storage.getState()).toMatchObject({ fromLang: "ru", toLang: "en" });
  // The target goes from "en" to "de" while the source stays "ru". Picking "ru" as target then
  // collides with the source, which takes over "de".
  storage.setToLang("de");
  storage.setToLang("ru");
  expect(storage.getState()).toMatchObject({ fromLang: "de", toLang: "ru" });
});

test("languages are listed by name, recent ones in the host's order if they have one", () => {
  const storage = new TranslateBarStorage();
  // Names are compared by character code: the empty one comes first, and "español" follows
  // "English" because small letters come after capitals. "zz" is unknown and "xx" has no name, so
  // neither is listed as recent, though "xx" stays in the full list.
  const langs = { ru: "Русский", en: "English", de: "Deutsch", es: "español", xx: "" };
  storage.applyNewConfig({ langs, recent: ["ru", "zz", "xx", "de"] });
  const { allLangs, recentLangs, isConfigReady } = storage.getState();
  expect(allLangs.map(({ value }) => value)).toEqual(["xx", "de", "en", "es", "ru"]);
  expect(recentLangs.map(({ value }) => value)).toEqual(["ru", "de"]);
  expect(isConfigReady).toBe(true);
});
