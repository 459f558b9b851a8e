import { createContext } from "react";
import type { ThreadMessage } from "./types.ts";

export interface Visual {
  darkTheme: boolean;
  /** A screen reader runs: spoken labels replace the automation labels. */
  isVoiceOverRunning: boolean;
  smartDarken: boolean;
  showKovraButton: boolean;
  showDownloadButton: boolean;
}

export const VisualContext = createContext<Visual>({
  darkTheme: false,
  isVoiceOverRunning: false,
  smartDarken: false,
  showKovraButton: false,
  showDownloadButton: false,
});

/** The record of the card around the reader; the message viewer has a context of the same name. */
export const MessageDataContext = createContext<ThreadMessage>({
  attachments: [],
  body: "",
  controls: [],
  fields: { to: [], from: [], cc: [], hidden: [] },
  isDeleted: false,
  isDraft: false,
  isImportant: false,
  isPhishing: false,
  isSpam: false,
  isTrimmed: false,
  isWaitingForReply: false,
  labels: [],
  mid: "",
  participantsCount: 0,
  read: false,
  spamFlags: [],
  timestamp: 0,
  typeMask: 0,
});
