import type { Dictionary } from "../../texts/en/index.ts";
import { own } from "../own.ts";
import { Session } from "../runtime/session.ts";

export type Keyset = keyof Dictionary & string;
export type TextKey<K extends Keyset> = keyof Dictionary[K] & string;
/** What a text needs to be written; nothing for a constant one. */
export type TextParams<Entry> = Entry extends (params: infer Params) => string
  ? unknown extends Params
    ? []
    : [Params]
  : [];

/** One file for each language; the build can't load what is not named here. */
const dictionaries: Record<string, () => Promise<{ default: Dictionary }>> = {
  en: () => import("../../texts/en/index.ts"),
  ru: () => import("../../texts/ru/index.ts"),
};

class TextLookup {
  private locale = Session.locale;
  private readonly loaded: Record<string, Dictionary> = {};

  getLocale(): string {
    return this.locale;
  }

  setLocale(locale: string): void {
    this.locale = locale;
  }

  /** The language changes only once its dictionary is here. */
  async load(locale = this.locale): Promise<Dictionary> {
    const load = own(dictionaries, locale);
    if (!load) {
      throw new Error(`No dictionary for the language "${locale}"`);
    }
    const { default: dictionary } = await load();
    this.loaded[locale] = dictionary;
    this.locale = locale;
    return dictionary;
  }

  get<K extends Keyset, T extends TextKey<K>>(
    keyset: K,
    key: T,
    ...params: TextParams<Dictionary[K][T]>
  ): string {
    const [given]: readonly unknown[] = params;
    return this.find(keyset, key, given);
  }

  /** For keys that come from data, such as time zones: the empty text when there is none. */
  find(keyset: Keyset, key: string, params?: unknown): string {
    try {
      const entries: Readonly<Record<string, unknown>> = this.loaded[this.locale]?.[keyset] ?? {};
      const entry = own(entries, key) ?? "";
      return String(typeof entry === "function" ? entry(params) : entry);
    } catch {
      return "";
    }
  }
}

/** Every text of the calendar comes from here. */
export const Localizer = new TextLookup();
