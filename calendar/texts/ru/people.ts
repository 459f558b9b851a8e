/*
 * Holds the Russian labels for absences and for a participant's card. The time phrase comes first
 * here, before the label, so it opens the text, unlike in English.
 */
import type { Dictionary } from "../en/index.ts";
import { text } from "../text.ts";

export const gap: Dictionary["gap"] = {
  absence: ({ when }) => text`${when} отсутствует`,
  conference: ({ when }) => text`${when} на конференции`,
  // Same text as conference, as in English.
  conference_trip: ({ when }) => text`${when} на конференции`,
  illness: ({ when }) => text`${when} на больничном`,
  learning: ({ when }) => text`${when} на обучении`,
  maternity: ({ when }) => text`${when} в отпуске по уходу за ребёнком`,
  paid_day_off: ({ when }) => text`${when} отгул`,
  remote_work: ({ when }) => text`${when} работает удалённо`,
  trip: ({ when }) => text`${when} в командировке`,
  vacation: ({ when }) => text`${when} в отпуске`,
  mixed_default: "Смешанный режим",
  remote_default: "Удалённый режим",
};

/**
 * The past tense agrees with gender, so onlineFemale and onlineMale differ here.
 */
export const memberCard: Dictionary["memberCard"] = {
  email: "Почта",
  workPhone: "Рабочий телефон",
  mobilePhone: "Мобильный",
  office: "Рабочее место",
  onlineFemale: "Была в сети",
  onlineMale: "Был в сети",
  // After a colon the name can stay in its base form; a preposition such as "с" would require
  // declining it.
  scheduleLink: ({ name }) => text`Расписание: ${name}`,
  persolith: "Открыть страницу в Persolith",
};
