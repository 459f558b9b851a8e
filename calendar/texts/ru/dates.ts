/*
 * Holds the Russian date patterns, days and months under the same keys as the English ones. Here
 * the day comes before the month, as the keys themselves read.
 */
import type { Dictionary } from "../en/index.ts";

export const dateFormats: Dictionary["dateFormats"] = {
  D_MMM: "D MMM",
  D_MMMM: "D MMMM",
  "D_MMM_HH:mm": "D MMM, HH:mm",
  "HH:mm_D_MMMM": "HH:mm D MMMM",
  ddd_D_MMMM: "ddd, D MMMM",
  ddd_D_MMMM_YYYY: "ddd, D MMMM YYYY",
  dddd_D_MMMM: "dddd, D MMMM",
};

/**
 * The preposition is stored with each day because it varies: "во вторник" but "в среду".
 */
export const days: Dictionary["days"] = {
  acc0: "в воскресенье",
  acc1: "в понедельник",
  acc2: "во вторник",
  acc3: "в среду",
  acc4: "в четверг",
  acc5: "в пятницу",
  acc6: "в субботу",
};

/**
 * The months are in the genitive, as they follow a day number: "5 мая".
 */
export const months: Dictionary["months"] = {
  "1": "января",
  "2": "февраля",
  "3": "марта",
  "4": "апреля",
  "5": "мая",
  "6": "июня",
  "7": "июля",
  "8": "августа",
  "9": "сентября",
  "10": "октября",
  "11": "ноября",
  "12": "декабря",
};
