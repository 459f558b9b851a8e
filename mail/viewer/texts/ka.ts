/*
 * Georgian dictionary laid over the Russian one, so a key left out here, such as
 * `quotesCollapseAll`, appears in Russian. Under the two-form rule a count of 21 takes `some`, not
 * `one`.
 */
import { type Language, sameForms } from "./createKeyset.ts";
import { twoFormPlural } from "./plural.ts";
import { ru } from "./ru.tsx";

export const ka: Language = {
  ...ru,
  plural: twoFormPlural,
  texts: {
    ...ru.texts,
    barTranslateMessageSearchLang: "ძიება",
    close: "დახურვა",
    collapse: "აკეცვა",
    createEventButton: "ღონისძიების შექმნა",
    fieldBCC: "ფარული ასლი",
    fieldCC: "ასლი",
    folder: "საქაღალდე",
    markUnread: "წაუკითხავად მონიშვნა",
    print: "ბეჭდვა",
    toMaillist: "დაგზავნის სიას",
    toYou: "თქვენ",
  },
  sentences: { ...ru.sentences, toYouAnd: ({ count }) => `თქვენ და კიდევ ${count}` },
  counted: { ...ru.counted, toMaillists: sameForms("დაგზავნა") },
};
