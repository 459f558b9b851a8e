import { errors as english } from "../../texts/en/errors.ts";
import { errors as russian } from "../../texts/ru/errors.ts";

/** What the page says before its dictionary is there; the host puts it into the template. */
export const pageTexts = {
  title: { ru: "Zelmar.Календарь", en: "Zelmar.Calendar" },
  company: { ru: "Zelmar", en: "Zelmar" },
  service: { ru: "Календарь", en: "Calendar" },
  noBootData: { ru: russian.noBootData, en: english.noBootData },
  firstRenderError: { ru: russian.firstRenderError, en: english.firstRenderError },
};
