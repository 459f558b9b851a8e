/*
 * Tatar dictionary laid over the Russian one; `folder`, for one, stays Russian. `plural` is
 * inherited too, and only the rule for counted texts is replaced: 11 recipients take `some`, and
 * `many` is never used.
 */
import { type Language, sameForms } from "./createKeyset.ts";
import { tatarPluralWithNone } from "./plural.ts";
import { ru } from "./ru.tsx";

export const tt: Language = {
  ...ru,
  pluralWithNone: tatarPluralWithNone,
  texts: {
    ...ru.texts,
    barTranslateMessageSearchLang: "Эзләү",
    close: "Ябу",
    collapse: "төрү",
    createEventButton: "Вакыйга булдыру",
    fieldBCC: "Яшерен күчермә",
    fieldCC: "Күчермә",
    markUnread: "Укылмаган дип билгеләү",
    print: "Бастыру",
    quotesCollapseAll: "Язышуны яшерү",
    toMaillist: "Җибәрү исемлегенә",
    toYou: "Сезгә",
  },
  sentences: { ...ru.sentences, toYouAnd: ({ count }) => `Сезгә һәм тагын ${count}` },
  counted: { ...ru.counted, toMaillists: sameForms("җибәрү") },
};
