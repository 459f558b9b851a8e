/**
 * Holds English date patterns and the words for days and months. A pattern's key keeps the
 * day-first order while its value has the English one: D_MMM gives "MMM D".
 */
export const dateFormats = {
  D_MMM: "MMM D",
  D_MMMM: "MMMM D",
  "D_MMM_HH:mm": "MMM D, HH:mm",
  "HH:mm_D_MMMM": "HH:mm MMMM D",
  ddd_D_MMMM: "ddd, MMMM D",
  ddd_D_MMMM_YYYY: "ddd, MMMM D, YYYY",
  dddd_D_MMMM: "dddd, MMMM D",
};

/**
 * Numbered from Sunday as 0, the same as Date.getDay. The preposition is part of the text.
 */
export const days = {
  acc0: "on Sunday",
  acc1: "on Monday",
  acc2: "on Tuesday",
  acc3: "on Wednesday",
  acc4: "on Thursday",
  acc5: "on Friday",
  acc6: "on Saturday",
};

/**
 * Numbered from 1, so an index from Date.getMonth, which starts at 0, needs one added.
 */
export const months = {
  "1": "january",
  "2": "february",
  "3": "march",
  "4": "april",
  "5": "may",
  "6": "june's",
  "7": "july's",
  "8": "august",
  "9": "september",
  "10": "october's",
  "11": "november's",
  "12": "december's",
};
