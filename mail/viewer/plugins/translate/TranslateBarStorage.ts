/*
 * Holds the state of one message's translation bar and decides when it is visible and between
 * which languages it translates. init starts afresh for each body, and applyNewConfig adds the
 * languages, which arrive separately. The private fields keep the inputs from which the drawn
 * state is worked out, so they are updated before setState. The source fields serve the way back
 * from a translation.
 */
import type { PluginData } from "../../plugin.ts";
import { ReactiveStorage } from "../../ReactiveStorage.tsx";
import {
  type FallbackLangsData,
  type LangItem,
  type LangsConfig,
  type TranslateBarParams,
  TranslateState,
} from "./types.ts";

export interface TranslateBarState {
  isVisible: boolean;
  allLangs: readonly LangItem[];
  recentLangs: readonly LangItem[];
  translateState: TranslateState;
  /** The languages have arrived; until then there is nothing to choose from. */
  isConfigReady: boolean;
  fromLang: string;
  toLang: string;
}

const FALLBACK_LANGS: FallbackLangsData = { langs: { ru: "en", en: "ru" }, default: "en" };

/** What one message's translation bar shows, and the message as it was before its translation. */
export class TranslateBarStorage extends ReactiveStorage<TranslateBarState> {
  /** With an empty element in the place of each widget's content. */
  sourceBody: Element | undefined;
  sourceWidgetsData = new Map<string, string>();

  /**
   * True when both the message's language and the locale are known and differ.
   */
  private _messageRequiresTranslation = false;
  private _showTranslateBarSetting = false;
  private _config: Required<LangsConfig> = { langs: {}, recent: [] };
  private readonly _fallbackLangsData: FallbackLangsData;

  /**
   * A host's own pairs replace the built-in ones and are not merged with them.
   */
  constructor({ fallbackLangsData = FALLBACK_LANGS }: TranslateBarParams = {}) {
    super({
      isVisible: false,
      allLangs: [],
      recentLangs: [],
      translateState: TranslateState.initial,
      isConfigReady: false,
      fromLang: "en",
      toLang: "en",
    });
    this._fallbackLangsData = fallbackLangsData;
  }

  get langsMap(): Record<string, string> {
    return this._config.langs;
  }

  get isBarAvailable(): boolean {
    return this._messageRequiresTranslation && this._showTranslateBarSetting;
  }

  /** A new body is untranslated, whatever became of the one before. */
  init({ messageData: { lang }, settings, displayOptions }: PluginData): void {
    const { locale, showTranslateBar } = settings;
    this._messageRequiresTranslation = Boolean(lang && locale && lang !== locale);
    this._showTranslateBarSetting = showTranslateBar;
    this.clearSource();
    // The display option decides in both directions if it is given; otherwise language and setting
    // must both ask for the bar. A message already in the reader's language gets its fallback as
    // target: "ru" for a "ru" reader turns to "en". The language lists are left alone, as they
    // don't depend on the message.
    this.setState({
      isVisible: displayOptions.showTranslateBar ?? this.isBarAvailable,
      translateState: TranslateState.initial,
      fromLang: lang,
      toLang: lang === locale ? this.getFallbackLang(lang) : locale,
    });
  }

  applyNewConfig({ langs = {}, recent = [] }: LangsConfig): void {
    // Comes first, because both list methods read the config.
    this._config = { langs, recent };
    this.setState({
      isConfigReady: true,
      allLangs: this.getAllLangs(),
      recentLangs: this.getRecentLangs(),
    });
  }

  getAllLangs(): LangItem[] {
    // Compares by character code and not by a locale's rules, so capitals come before small
    // letters.
    return Object.entries(this.langsMap)
      .map(([value, content]) => ({ value, content }))
      .sort((a, b) => Number(a.content > b.content) - Number(a.content < b.content));
  }

  getRecentLangs(): LangItem[] {
    // Keeps the host's order, and leaves out codes without a name, which would be blank entries in
    // the menu.
    return this._config.recent
      .map((value) => ({ value, content: this.langsMap[value] ?? "" }))
      .filter(({ content }) => content);
  }

  applyRecentLangs(recent: readonly string[]): void {
    this._config = { ...this._config, recent };
    this.setState({ recentLangs: this.getRecentLangs() });
  }

  /** Never hides a bar that is shown. */
  setShowTranslateBarSetting(isOn: boolean): void {
    // Repeating the present value does nothing, so a bar hidden in the meantime is not brought
    // back by it.
    if (isOn !== this._showTranslateBarSetting) {
      this._showTranslateBarSetting = isOn;
      if (this.isBarAvailable) {
        this.setState({ isVisible: true });
      }
    }
  }

  /**
   * Applies whatever the language and the setting say, until a later change or the next init.
   */
  setShowTranslateBarDisplayOption(isVisible: boolean): void {
    this.setState({ isVisible });
  }

  getFallbackLang(lang: string): string {
    return this._fallbackLangsData.langs[lang] ?? this._fallbackLangsData.default;
  }

  /** Picking the other side's language swaps the two. */
  setFromLang(lang: string): void {
    const { fromLang, toLang } = this.getState();
    // With "en" to "ru", picking "ru" here gives "ru" to "en"; picking "de" gives "de" to "ru".
    // Thus a change of language doesn't leave both sides equal.
    this.setState({ fromLang: lang, toLang: lang === toLang ? fromLang : toLang });
  }

  setToLang(lang: string): void {
    const { fromLang, toLang } = this.getState();
    this.setState({ toLang: lang, fromLang: lang === fromLang ? toLang : fromLang });
  }

  clearSource(): void {
    this.sourceBody = undefined;
    // A new map and not an emptied one: whoever still holds the old map keeps its entries.
    this.sourceWidgetsData = new Map();
  }
}
