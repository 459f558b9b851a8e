export const TranslateState = {
  initial: "initial",
  /** A translation or its revert is under way. */
  translating: "translating",
  translated: "translated",
} as const;

export type TranslateState = (typeof TranslateState)[keyof typeof TranslateState];

export const LangField = { fromLang: "fromLang", toLang: "toLang" } as const;

export type LangField = (typeof LangField)[keyof typeof LangField];

export interface LangItem {
  /** The language's code. */
  value: string;
  /** Its name, as the reader sees it. */
  content: string;
}

/** What the host knows of languages. */
export interface LangsConfig {
  /** Names by code. */
  langs?: Record<string, string>;
  /** Codes, the latest first. */
  recent?: readonly string[];
}

/** The target when a message already has the reader's language. */
export interface FallbackLangsData {
  /** By the message's language. */
  langs: Record<string, string>;
  default: string;
}

export interface TranslateBarParams {
  /** Without a configuration from here the bar is never shown. */
  initHandler?(): Promise<LangsConfig | undefined>;
  /** Hears of each language that the reader picks and answers with the new list of recent ones. */
  updateRecent?(lang: string): Promise<readonly string[] | undefined>;
  onBarClose?(mid: string): void;
  /** Starts an answer that is translated too. */
  replyWithTranslator?(mid: string, fromLang: string, toLang: string): void;
  helpUrl?: string;
  classes?: { containerClass?: string; popupClass?: string };
  fallbackLangsData?: FallbackLangsData;
}
