import type { Count, TextFunctions, TextKey, ViewerKeyset } from "./keys.ts";
import { withNone } from "./plural.ts";

type CountedKey = "recipientsCountSimple" | "recipientsMailListCount" | "toMaillists";
type HelperKey = "gender" | "plural" | "plural_adv" | "toggle";

type Counted = (count: Count) => { one: string; some: string; many: string };

/** What one language says, before its counting texts are bound to its own plural rule. */
export interface Language {
  plural: TextFunctions["plural"];
  /** When absent: the number 0 gives the form `none`, the rest follows `plural`. */
  pluralWithNone?: TextFunctions["plural_adv"];
  texts: Record<TextKey, string>;
  sentences: Omit<TextFunctions, CountedKey | HelperKey>;
  counted: Record<CountedKey, Counted>;
}

/** One word that never changes with the count. */
export const sameForms =
  (word: string): Counted =>
  (count) => ({ one: `${count} ${word}`, some: `${count} ${word}`, many: `${count} ${word}` });

export const threeForms =
  (one: string, some: string, many: string): Counted =>
  (count) => ({ one: `${count} ${one}`, some: `${count} ${some}`, many: `${count} ${many}` });

export function createKeyset(language: Language): ViewerKeyset {
  const { plural, pluralWithNone = withNone(plural), texts, sentences, counted } = language;
  const count = (key: CountedKey) => (params: { count?: Count }) =>
    pluralWithNone({ ...counted[key](params.count), count: params.count, none: "" });

  return {
    ...texts,
    ...sentences,
    recipientsCountSimple: count("recipientsCountSimple"),
    recipientsMailListCount: count("recipientsMailListCount"),
    toMaillists: count("toMaillists"),
    gender: (params) => new Map(Object.entries(params)).get(params.gender ?? ""),
    plural,
    plural_adv: pluralWithNone,
    toggle: ({ condition, true: yes, false: no }) => (condition ? yes : no),
  };
}
