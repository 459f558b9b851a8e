import { errors } from "../../texts/en/errors.ts";

/** What the page says before its dictionary is there; the host puts it into the template. */
export const pageTexts = {
  title: { ru: "Zelmar.Календарь", en: "Zelmar.Calendar" },
  company: { ru: "Zelmar", en: "Zelmar" },
  service: { ru: "Календарь", en: "Calendar" },
  noBootData: {
    ru: "Сейчас календарь не работает без интернета: ваши события ещё не загружены. Откройте календарь, когда появится интернет, и события загрузятся автоматически.",
    en: errors.noBootData,
  },
  firstRenderError: {
    ru: "Что-то пошло не так. Перезагрузите страницу.",
    en: errors.firstRenderError,
  },
};
