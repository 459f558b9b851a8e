import type { PluginData } from "../../plugin.ts";
import { ReactiveStorage } from "../../ReactiveStorage.tsx";

export interface BarState {
  isVisible: boolean;
}

/** Each processing of the body decides anew whether the bar is shown. */
export class Storage extends ReactiveStorage<BarState> {
  constructor(private readonly isWanted: (pluginData: PluginData) => boolean) {
    super({ isVisible: false });
  }

  init(pluginData: PluginData): void {
    this.setState({ isVisible: this.isWanted(pluginData) });
  }
}
