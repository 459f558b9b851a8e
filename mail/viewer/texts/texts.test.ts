/*
 * Checks how the page language is chosen, that the dictionaries agree on their keys, and how
 * counts are worded. The language tests import the index module afresh for each case, while the
 * others build keysets straight from `locales` and do not depend on the page global.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { createKeyset } from "./createKeyset.ts";
import { localeSlugs, locales } from "./index.ts";

const speak = (slug: keyof typeof locales) => createKeyset(locales[slug]);

// The index module reads the page global once, on evaluation, so without a reset later cases would
// get the first case's language.
beforeEach(() => {
  vi.resetModules();
  vi.unstubAllGlobals();
});

test.each([
  ["tr", "tr"],
  ["EN", "ru"],
  ["en-GB", "ru"],
  ["constructor", "ru"],
  ["", "ru"],
  [undefined, "ru"],
])("page language %s reads the dictionary %s, for the life of the page", async (slug, expected) => {
  vi.stubGlobal("locale", slug);
  const { jsI18n, locale } = await import("./index.ts");
  // Changed after the import to show that the choice already made holds.
  vi.stubGlobal("locale", "uk");
  expect(locale).toBe(expected);
  expect(jsI18n("download")).toBe(expected === "tr" ? "İndir" : "Скачать");
  // `Reflect.apply` gets a key past the types that no dictionary has. An ordinary object would
  // answer with its inherited `constructor`.
  expect(Reflect.apply(jsI18n, undefined, ["constructor"])).toBeUndefined();
});

test("every dictionary has every key, and three Russian labels", () => {
  const keys = Object.keys(speak("ru")).sort();
  expect(keys).toHaveLength(91);
  for (const slug of localeSlugs) {
    const keyset = speak(slug);
    expect(Object.keys(keyset).sort()).toEqual(keys);
    expect([keyset.barSpamReasonClose, keyset.barTranslateClose, keyset.unreadLabel]).toEqual([
      "Скрыть уведомление",
      "Скрыть уведомление",
      "Непрочитанное",
    ]);
  }
});

// Number and text differ on purpose: 0 gives the empty form, "0" does not. In Tatar the text "1"
// takes `some`, because its rule compares with the number 1 strictly.
test.each([
  ["ru", 1, "1 получатель"],
  ["ru", 21, "21 получатель"],
  ["ru", "22", "22 получателя"],
  ["ru", 11, "11 получателей"],
  ["ru", 11.5, "11.5 получателей"],
  ["ru", -1, "-1 получателей"],
  ["ru", 0, ""],
  ["ru", "0", "0 получателей"],
  ["ru", undefined, ""],
  ["en", 1, " 1 recipient"],
  ["en", 21, " 21 recipients"],
  ["hy", 5, "5 получателя"],
  ["tt", 11, "11 получателя"],
  ["tt", "1", "1 получателя"],
  ["ro", 0, " 0 recipients"],
  ["be", 12, "12 атрымальнікаў"],
  ["kk", 3, "3 алушы"],
] as const)("%s counts %s recipients as %s", (slug, count, text) => {
  expect(speak(slug).recipientsCountSimple({ count })).toBe(text);
});

test("helpers read only what they were given", () => {
  const { gender, toggle } = speak("en");
  expect(gender({ gender: "female", female: "she" })).toBe("she");
  expect(gender({ gender: "constructor" })).toBeUndefined();
  expect(toggle({ condition: "0", true: "yes", false: "no" })).toBe("yes");
  expect(toggle({ condition: "", true: "yes", false: "no" })).toBe("no");
});
