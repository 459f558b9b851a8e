/*
 * Sample data for the showcase: two partial messages, which are laid over the default message
 * data, and the language names for the translation bar.
 */
import type { MessageData } from "../../types.ts";

/**
 * Base64, as it travels in the "l" parameter of the letter's link.
 */
const TARGET = btoa("https://tickets.example/hafenfest");

/**
 * German in a host whose locale is "en", so the translation bar has a reason to appear.
 */
export const letter: Partial<MessageData> = {
  mid: "1",
  lang: "de",
  subject: "Freitag",
  isTrimmed: true,
  facts: { addr: [{ geo_addr: "Lindenstraße 12, Leipzig", weight: 90, geocoder_request: "12" }] },
  body: `<p>Hallo Anna,</p>
    <p>wir treffen uns am Freitag um sechs: Lindenstraße 12, <b>Leipzig</b>.</p>
    <p>Die <a href="https://mail.example.com/re.jsx?l=${TARGET}">Karten</a> habe ich schon.</p>
    <blockquote>Kommst du am Freitag mit zum Hafenfest?</blockquote>`,
};

export const notice: Partial<MessageData> = {
  mid: "2",
  isDeleted: true,
  isPhishing: true,
  isWaitingForReply: true,
  isSpam: true,
  spamFlags: [78, 79],
  body: `<p>You have won. <a href="https://example.com/">Collect your prize</a></p>`,
};

/**
 * A recent language has to be among these codes, or the bar's storage drops it from the recent
 * list.
 */
export const langs = {
  hy: "Armenian",
  az: "Azerbaijani",
  en: "English",
  fr: "French",
  ka: "Georgian",
  de: "German",
  kk: "Kazakh",
  pt: "Portuguese",
  ro: "Romanian",
  es: "Spanish",
  tr: "Turkish",
  uk: "Ukrainian",
  uz: "Uzbek",
};
