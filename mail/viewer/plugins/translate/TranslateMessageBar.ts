import type { PluginsEngine } from "../../PluginsEngine.ts";
import type { ViewerPlugin } from "../../plugin.ts";
import { withReactiveStoragePlugin } from "../../ReactiveStorage.tsx";
import type { DisplayOptions, ViewerSettings } from "../../types.ts";
import { BarComponent } from "./BarComponent.tsx";
import { type TranslateBarState, TranslateBarStorage } from "./TranslateBarStorage.ts";
import type { LangsConfig, TranslateBarParams } from "./types.ts";

/** Offers to translate a message in its place, and to show it in its own words again. */
export class TranslateMessageBar implements ViewerPlugin {
  readonly name = "TranslateMessageBar";
  readonly storage: TranslateBarStorage;
  readonly BarComponent = withReactiveStoragePlugin<TranslateBarState, TranslateMessageBar>(
    this,
    BarComponent,
  );
  private initConfigPromise: Promise<LangsConfig | undefined> | undefined;

  constructor(readonly params: TranslateBarParams = {}) {
    this.storage = new TranslateBarStorage(params);
  }

  onSettingsUpdated(_engine: PluginsEngine, { showTranslateBar }: ViewerSettings): void {
    this.storage.setShowTranslateBarSetting(showTranslateBar);
  }

  onDisplayOptionsUpdated(_engine: PluginsEngine, { showTranslateBar }: DisplayOptions): void {
    if (showTranslateBar !== undefined) {
      this.storage.setShowTranslateBarDisplayOption(showTranslateBar);
    }
  }

  /** The subject of a new body must not stay the translation of an earlier one. */
  onMessageBodyProcessed(engine: PluginsEngine): void {
    if (engine.messageDataOverrides.subject) {
      engine.overrideMessageData({ subject: undefined });
    }
  }

  setFromLang(lang: string): void {
    this.storage.setFromLang(lang);
    this.updateRecentLangs(lang);
  }

  setToLang(lang: string): void {
    this.storage.setToLang(lang);
    this.updateRecentLangs(lang);
  }

  /** The list stays as it was when the host has no new one. */
  async updateRecentLangs(lang: string): Promise<void> {
    const recent = await attemptAsync(() => this.params.updateRecent?.(lang));
    if (recent) {
      this.storage.applyRecentLangs(recent);
    }
  }

  handleClose(mid: string): void {
    this.params.onBarClose?.(mid);
    this.storage.setState({ isVisible: false });
  }

  /** Asks the host once, however many bars are mounted and whatever it answers. */
  initConfig(): Promise<LangsConfig | undefined> {
    this.initConfigPromise ??= this.loadConfig();
    return this.initConfigPromise;
  }

  private async loadConfig(): Promise<LangsConfig | undefined> {
    const config = await attemptAsync(() => this.params.initHandler?.());
    if (config) {
      this.storage.applyNewConfig(config);
    }
    return config;
  }
}

/** Asks the host for something that the bar can do without. */
async function attemptAsync<Result>(
  ask: () => Promise<Result> | undefined,
): Promise<Result | undefined> {
  try {
    return await ask();
  } catch (error) {
    console.error(error);
    return undefined;
  }
}
