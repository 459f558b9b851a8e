/*
 * Holds what the spam bar has to remember: whether the message is spam, whether the bar is
 * visible, and the attributes taken from the body's elements, by id. Only the visibility goes
 * through `setState`; the flag and the attributes are plain fields.
 */
import type { PluginData } from "../../../plugin.ts";
import { ReactiveStorage } from "../../../ReactiveStorage.tsx";
import type { MessageData } from "../../../types.ts";
import type { BarState } from "../Storage.ts";

/** Attribute values by name, in the order in which they were taken. */
export type AttributesBackup = Map<string, string>;

export class Storage extends ReactiveStorage<BarState> {
  /**
   * Kept apart from `isVisible`, because the bar can still be visible after the message has
   * stopped being spam.
   */
  private isMessageSpam = false;
  private readonly savedProps = new Map<string | null, AttributesBackup>();

  constructor() {
    super({ isVisible: false });
  }

  get isSpam(): boolean {
    return this.isMessageSpam;
  }

  init({ messageData: { isSpam } }: PluginData): void {
    this.isMessageSpam = isSpam;
    this.setState({ isVisible: isSpam });
  }

  /** Never hides the bar: that is part of restoring the body. */
  setIsSpam({ isSpam }: MessageData): void {
    // An update that repeats the current value does nothing.
    if (isSpam !== this.isMessageSpam) {
      this.isMessageSpam = isSpam;
      this.showIfSpam();
    }
  }

  handleSpamReasonBarClose(): void {
    // The spam bar appears once the reasons are closed, provided that the message is still spam.
    this.showIfSpam();
  }

  private showIfSpam(): void {
    if (this.isMessageSpam) {
      this.setState({ isVisible: true });
    }
  }

  saveProps(key: string, props: AttributesBackup): void {
    this.savedProps.set(key, props);
  }

  loadProps(key: string | null): AttributesBackup {
    // An unknown id, or null from an element without one, gives an empty map, so callers can loop
    // without a check.
    return this.savedProps.get(key) ?? new Map();
  }

  clearSavedProps(): void {
    // What hasn't been put back by now can't be restored any more.
    this.savedProps.clear();
  }
}
