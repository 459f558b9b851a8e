/*
 * Checks the choice of language, the filling of braces and the forms for numbers. The languages
 * are one variable of the module, so the first test must run before another sets them, and the
 * others set their own.
 */
import { expect, it } from "vitest";
import { setI18nLang, typedI18nFactory, typedI18nRawFactory } from "./i18n.ts";
import { i18n } from "./texts.ts";

it("speaks Russian until it is told, then the nearest language", () => {
  expect(i18n("reply")).toBe("Ответить");
  // The texts exist in English and Russian only: Turkish falls back to English, German and
  // Ukrainian to Russian.
  const spoken = ["en", "de", "tr", "uk"].map((language) => {
    setI18nLang(language);
    return i18n("reply");
  });
  expect(spoken).toEqual(["Reply", "Ответить", "Reply", "Ответить"]);
});

it("fills values in, and leaves an open brace", () => {
  const keyset = { en: { hi: "Hi, {name}!", open: "a {b" } };
  setI18nLang("en");
  const say = typedI18nFactory(keyset);
  expect([say("hi", { name: 5 }), say("hi"), say("open")]).toEqual(["Hi, 5!", "Hi, !", "a {b"]);
  expect(typedI18nRawFactory(keyset)("hi", { name: 5 })).toEqual(["Hi, ", 5, "!"]);
});

// 112 ends in 2, but its last two digits, 12, make it "many". 0 asks for the form "none", which is
// absent here, and so gives an empty text.
it.each([
  [1, "one"],
  [3, "some"],
  [11, "many"],
  [21, "one"],
  [112, "many"],
  [0, ""],
])("takes the form for %i", (count, form) => {
  setI18nLang("ru");
  const say = typedI18nFactory({ ru: { n: { one: "one", some: "some", many: "many" } } });
  expect(say("n", { count })).toBe(form);
});
