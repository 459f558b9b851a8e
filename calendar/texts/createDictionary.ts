/*
 * Gives a language's texts one calling convention by wrapping plain strings in functions and
 * leaving functions as they are. Helpers that choose a word form by count, gender or condition are
 * added beside them. The result is merged into a global under the language's name, so languages
 * can be published one by one in any order.
 */
import { mapValues } from "es-toolkit";
import type { Dictionary } from "./en/index.ts";
import { type Count, readCount } from "./readCount.ts";

/**
 * A language with two forms may pass a function of three parameters, as en does; the fourth
 * argument is then ignored.
 */
type Plural = (count: Count, one: string, some: string, many: string) => string;

interface PluralForms {
  count?: Count;
  one: string;
  some: string;
  many: string;
}

/**
 * With never as the parameter, functions that take different params all fit this one type.
 */
type WritesText = (params: never) => string;
type Keysets = Record<string, Record<string, string | WritesText>>;

const createWordForms = (choose: Plural) => {
  const plural = ({ count, one, some, many }: PluralForms) => choose(count, one, some, many);
  return {
    plural,
    // A missing count reads as 0 too, so it gives none. With a count of 1 the choice passes to
    // plural.
    plural_adv: ({ none, ...forms }: PluralForms & { none: string }) =>
      readCount(forms.count) === 0 ? none : plural(forms),
    // The value of gender is itself the key to return: { gender: "female", female: "she" } gives
    // "she".
    gender: (forms: { gender: string } & Record<string, string>) => forms[forms.gender],
    toggle: (forms: { condition?: unknown; true: string; false: string }) =>
      forms.condition ? forms.true : forms.false,
  };
};

/** A language as other pages of the suite read it: by project, every text a function. */
export const createDictionary = (keysets: Dictionary, plural: Plural) => ({
  calendar_2: mapValues<Keysets, string, Record<string, WritesText>>(keysets, (entries) =>
    mapValues(entries, (entry) => (typeof entry === "function" ? entry : () => entry)),
  ),
  trelvane: { dynamic: createWordForms(plural) },
});

declare global {
  var i18n: Record<string, ReturnType<typeof createDictionary>> | undefined;
}

/** For pages without modules: the dictionary lies in a global, beside those of other languages. */
export function publishDictionary(language: string, ...parts: Parameters<typeof createDictionary>) {
  // Spreading undefined adds nothing, so the first language needs no setup. Publishing the same
  // language again replaces its dictionary whole.
  globalThis.i18n = { ...globalThis.i18n, [language]: createDictionary(...parts) };
}
