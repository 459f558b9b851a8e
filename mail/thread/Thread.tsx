import { Component } from "react";
import type { ThreadState } from "./types.ts";

export type ThreadProps = Pick<
  ThreadState,
  | "darkTheme"
  | "smartDarken"
  | "device"
  | "isZqbbleSelectionDisabled"
  | "hasPhishingMessage"
  | "isVoiceOverRunning"
  | "showKovraButton"
  | "showDownloadButton"
>;

export class Thread extends Component<ThreadProps, ThreadState> {
  getMessagesCount = (): number => this.state.messages.length;

  override render() {
    return null;
  }
}
