import { expect, test } from "vitest";
import { DEFAULT_EXTERNALS, DEFAULT_MESSAGE_DATA } from "../../defaults.ts";
import type { PluginData } from "../../plugin.ts";
import { TranslateBarStorage } from "./TranslateBarStorage.ts";
import type { TranslateBarParams } from "./types.ts";

function toPluginData(lang: string, locale: string, isOn = true, isWanted?: boolean): PluginData {
  return {
    messageData: { ...DEFAULT_MESSAGE_DATA, lang },
    externals: DEFAULT_EXTERNALS,
    settings: {
      isIos: false,
      isTouch: true,
      isIntranet: false,
      locale,
      showTranslateBar: isOn,
      showImapDeletedBar: true,
    },
    displayOptions: isWanted === undefined ? {} : { showTranslateBar: isWanted },
  };
}

test.each<[string, PluginData, boolean, string, TranslateBarParams?]>([
  ["a foreign language", toPluginData("de", "ru"), true, "ru"],
  ["a foreign language, with the bar switched off", toPluginData("de", "ru", false), false, "ru"],
  ["a foreign language in a host without bars", toPluginData("de", "ru", true, false), false, "ru"],
  ["an unknown language", toPluginData("", "ru"), false, "ru"],
  ["the reader's language", toPluginData("en", "en"), false, "ru"],
  ["the reader's language, with a bar wanted", toPluginData("ru", "ru", false, true), true, "en"],
  ["a reader's language without a pair", toPluginData("fr", "fr"), false, "en"],
  [
    "the host's own pairs",
    toPluginData("ru", "ru"),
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
  storage.init(toPluginData("de", "en", false));
  const shown = [true, false].map((isOn) => {
    storage.setShowTranslateBarSetting(isOn);
    return storage.getState().isVisible;
  });
  storage.setShowTranslateBarDisplayOption(false);
  expect([...shown, storage.getState().isVisible]).toEqual([true, true, false]);
});

test("picking the other side's language swaps the two", () => {
  const storage = new TranslateBarStorage();
  storage.init(toPluginData("en", "ru"));
  storage.setFromLang("ru");
  expect(storage.getState()).toMatchObject({ fromLang: "ru", toLang: "en" });
  storage.setToLang("de");
  storage.setToLang("ru");
  expect(storage.getState()).toMatchObject({ fromLang: "de", toLang: "ru" });
});

test("languages are listed by name, recent ones in the host's order if they have one", () => {
  const storage = new TranslateBarStorage();
  const langs = { ru: "Русский", en: "English", de: "Deutsch", es: "español", xx: "" };
  storage.applyNewConfig({ langs, recent: ["ru", "zz", "xx", "de"] });
  const { allLangs, recentLangs, isConfigReady } = storage.getState();
  expect(allLangs.map(({ value }) => value)).toEqual(["xx", "de", "en", "es", "ru"]);
  expect(recentLangs.map(({ value }) => value)).toEqual(["ru", "de"]);
  expect(isConfigReady).toBe(true);
});
