type Forms = Partial<Record<"one" | "some" | "many" | "none", string>>;
/** A text with "{name}" in it, or its forms for numbers. */
type Value = string | Forms;
type Keyset = Readonly<Record<string, Readonly<Record<string, Value>>>>;
type Params = Readonly<Record<string, unknown>>;
type PluralRule = (count: number) => keyof Forms;

const isBetween = (value: number, first: number, last: number) => value >= first && value <= last;

const pluralSlavic: PluralRule = (count) => {
  const [last, lastTwo] = [count % 10, count % 100];
  if (last === 1 && lastTwo !== 11) {
    return "one";
  }
  return isBetween(last, 2, 4) && !isBetween(lastTwo, 12, 14) ? "some" : "many";
};
const pluralSimple: PluralRule = (count) => (count === 1 ? "one" : "some");
const pluralCountOnly: PluralRule = () => "some";

const rules: readonly [languages: string, rule: PluralRule][] = [
  ["be ru uk ky sr fr lv lt ro kk tr tt uz", pluralSlavic],
  ["en de es hy ka fi az zh he", pluralSimple],
  ["id", pluralCountOnly],
];
const findRule = (language: string) =>
  rules.find(([languages]) => languages.split(" ").includes(language))?.[1];

const ENGLISH_FALLBACK = ["tr", "id", "fi", "lt", "pl", "et", "lv"];
const getFallback = (language: string) => (ENGLISH_FALLBACK.includes(language) ? "en" : "ru");

/** Languages in which a text is looked for, the best first: one list for the page. */
let chain: readonly string[] = ["ru"];

export function setI18nLang(language: string | readonly string[]): void {
  chain = typeof language === "string" ? [language, getFallback(language), "ru"] : language;
}

export const getI18nLang = () => chain[0];

/** The language of a page that has texts in some of them only. */
export function resolveI18nLang(available: readonly string[], language: string, zone: string) {
  if (available.includes(language)) {
    return language;
  }
  return zone === "com" ? "en" : zone === "com.tr" ? "tr" : "ru";
}

function choose(forms: Forms, count: unknown): string {
  const number = Number(count);
  const rule = chain.map(findRule).find(Boolean) ?? pluralSlavic;
  return forms[number ? rule(number) : "none"] ?? "";
}

/** Words and values in turn. What opens a brace and closes none is a word. */
const fill = (text: string, params: Params): unknown[] =>
  text.split(/\{([^}]*)\}/).map((piece, place) => (place % 2 === 0 ? piece : params[piece]));

/** Gives the pieces of a text, for those who put elements into it. */
export const typedI18nRawFactory =
  <Texts extends Keyset>(keyset: Texts) =>
  (key: keyof Texts[keyof Texts] & string, params: Params = {}): unknown[] => {
    const texts = chain.map((language) => keyset[language]).find((each) => each && key in each);
    const value = texts?.[key] ?? key;
    return fill(typeof value === "string" ? value : choose(value, params.count), params);
  };

export function typedI18nFactory<Texts extends Keyset>(keyset: Texts) {
  const getPieces = typedI18nRawFactory(keyset);
  return (key: keyof Texts[keyof Texts] & string, params?: Params) =>
    getPieces(key, params).join("");
}
