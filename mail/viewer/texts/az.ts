/*
 * Azerbaijani dictionary laid over the Russian one: whatever is not overridden here is shown in
 * Russian. Counts follow the two-form rule, so the inherited Russian counted texts use only their
 * `one` and `some` forms.
 */
import { type Language, sameForms } from "./createKeyset.ts";
import { twoFormPlural } from "./plural.ts";
import { ru } from "./ru.tsx";

export const az: Language = {
  ...ru,
  plural: twoFormPlural,
  texts: {
    ...ru.texts,
    barTranslateMessageSearchLang: "Axtarış",
    close: "Bağla",
    collapse: "yığ",
    createEventButton: "Tədbir yarat",
    fieldBCC: "Gizli surət",
    fieldCC: "Surət",
    folder: "Qovluq",
    markUnread: "Oxunmamış kimi qeyd et",
    print: "Çap et",
    quotesCollapseAll: "Yazışmanı gizlət",
    toMaillist: "Göndəriş siyahısına",
    toYou: "Sizə",
  },
  sentences: { ...ru.sentences, toYouAnd: ({ count }) => `Sizə və daha ${count}` },
  counted: { ...ru.counted, toMaillists: sameForms("göndəriş") },
};
