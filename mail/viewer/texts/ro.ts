/*
 * Romanian dictionary laid over the English one, which supplies every text not given here. Zero is
 * worded like other counts: 0 recipients read " 0 recipients", where the default rule would give
 * an empty string. `some` and `many` of `toMaillists` are the same word, so only `one` differs.
 */
import { type Language, threeForms } from "./createKeyset.ts";
import { en } from "./en.tsx";
import { threeFormPlural } from "./plural.ts";

export const ro: Language = {
  ...en,
  plural: threeFormPlural,
  // A count of 0 has no form of its own here.
  pluralWithNone: threeFormPlural,
  texts: {
    ...en.texts,
    barTranslateMessageSearchLang: "Căutare",
    close: "Închide",
    collapse: "restrânge",
    createEventButton: "Creează un eveniment",
    fieldBCC: "Copie ascunsă",
    fieldCC: "Copie",
    folder: "Dosar",
    markUnread: "Marchează ca necitit",
    print: "Tipărește",
    quotesCollapseAll: "Ascunde conversația",
    toMaillist: "Către o listă de e-mail",
    toYou: "Către dvs.",
  },
  sentences: { ...en.sentences, toYouAnd: ({ count }) => `Către dvs. și încă ${count}` },
  counted: { ...en.counted, toMaillists: threeForms("abonament", "abonamente", "abonamente") },
};
