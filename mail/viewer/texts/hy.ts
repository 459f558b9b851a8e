/*
 * Armenian dictionary laid over the Russian one, which supplies every text not given here. Its
 * two-form rule also applies to inherited counted texts: 5 recipients read "5 получателя", where
 * Russian itself would say "5 получателей".
 */
import { type Language, sameForms } from "./createKeyset.ts";
import { twoFormPlural } from "./plural.ts";
import { ru } from "./ru.tsx";

export const hy: Language = {
  ...ru,
  plural: twoFormPlural,
  texts: {
    ...ru.texts,
    barTranslateMessageSearchLang: "Որոնում",
    close: "Փակել",
    collapse: "ծալել",
    createEventButton: "Ստեղծել միջոցառում",
    fieldBCC: "Թաքնված պատճեն",
    fieldCC: "Պատճեն",
    folder: "Պանակ",
    markUnread: "Նշել որպես չկարդացված",
    print: "Տպել",
    quotesCollapseAll: "Թաքցնել նամակագրությունը",
    toMaillist: "Առաքման ցուցակին",
    toYou: "Ձեզ",
  },
  sentences: { ...ru.sentences, toYouAnd: ({ count }) => `Ձեզ և ևս ${count}` },
  counted: { ...ru.counted, toMaillists: sameForms("առաքում") },
};
