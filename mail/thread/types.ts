import type { NativeValue } from "../shared/pageEvents.ts";

/** A contact's picture as the native application sends it; `color` is hex digits without "#". */
export interface AvatarInfo {
  type?: "image" | "monogram";
  image?: string | undefined;
  monogram?: string | undefined;
  color?: string | undefined;
}

export interface ThreadRecipient {
  name?: string;
  email: string;
  avatar?: AvatarInfo;
  invalid?: boolean;
}

export interface ThreadLabel {
  lid: string;
  name: string;
  color: string;
}

export interface ThreadAttachment {
  hid: string;
  type?: string;
  name?: string;
  size?: string;
  ext?: string;
  preview?: string;
  kovra?: boolean;
  mimeType?: string;
  /** The native application works on it: the tile shows a spinner and ignores taps. */
  loader?: boolean;
  hasThumbnail?: boolean;
  /** The page's own mark: the preview has been asked for. */
  loading?: boolean;
}

export interface ClassifierQuestion {
  title?: string;
  subtitle?: string;
  yes: string;
  no: string;
}

export interface TranslatorRecord {
  sourceLang: string;
  targetLang: string;
  submitButtonText: string;
  errorMessage?: string;
  loading?: boolean;
  selectionDisabled?: boolean;
  reversed?: boolean;
  tablet?: boolean;
  hideCloseButton?: boolean;
}

export interface Suggestion {
  text: string;
  hash?: NativeValue;
  position?: NativeValue;
}

export interface QuickReplyRecord {
  isActive?: boolean;
  placeholderText?: string;
  dismissText?: string;
  data?: { items?: Suggestion[] };
}

interface ThreadFields {
  from: ThreadRecipient[];
  to: ThreadRecipient[];
  cc: ThreadRecipient[];
  /** Blind copies. */
  hidden: ThreadRecipient[];
}

/** One message as the native application sends it; fields that are not listed ride along. */
export interface ThreadMessage {
  mid: string;
  /** No such field: not loaded yet. An empty text is a loaded empty body. */
  body?: string;
  /** The cleaned body, prepared when something first reads it; no own enumerable field. */
  readonly bodyProcessed?: string;
  timestamp: number;
  time?: string;
  firstline?: string;
  read: boolean;
  isDraft?: boolean;
  isImportant?: boolean;
  isSpam?: boolean;
  isCollapsed?: boolean;
  isInteractive?: boolean;
  lastAction?: string;
  folderName?: string;
  labels: ThreadLabel[];
  attachments?: ThreadAttachment[];
  attachmentsSize?: string;
  attachmentsCount?: number | string;
  fields: ThreadFields;
  controls?: string[];
  participantsCount?: number;
  quickReply?: QuickReplyRecord;
  classifier?: ClassifierQuestion;
  translator?: TranslatorRecord;
  contentType?: string;
  spamFlags?: number[];
  isDeleted?: boolean;
  isPhishing?: boolean;
  isTrimmed?: boolean;
  isWaitingForReply?: boolean;
  typeMask?: number;
  /** The widest that one label chip may be. */
  fieldMaxWidth?: string | number;
  paddingBottom?: string | number;
}

/** After `clear` the counters hold the empty text. */
type Counter = number | "" | undefined;

/** What `setSettings` may set; nothing else sets the first six. */
export interface ThreadState {
  subject: string;
  count: Counter;
  totalCount: Counter;
  unreadCount: Counter;
  draftCount: Counter;
  isAccessibility: boolean;
  device: string;
  darkTheme: boolean;
  smartDarken: boolean;
  showKovraButton: boolean;
  showDownloadButton: boolean;
  isZqbbleSelectionDisabled: boolean;
  hasPhishingMessage: boolean;
  loadingMids: string[];
  loader: boolean;
  messages: ThreadMessage[];
  paddingBottom: number;
  /** Per message: false keeps it light in the dark theme. */
  darkMessages: Record<string, boolean>;
  /** The last typed quick-reply markup per message. */
  qrValues: Record<string, string>;
  isCorp: boolean;
  isVoiceOverRunning: boolean | undefined;
}

/** What the thread gives every card besides the message's own fields, which win. */
export interface CardProps extends ThreadMessage {
  device: string;
  extendMessage(mid: string, json: Partial<ThreadMessage>, callback?: () => void): void;
  attachesIsLoading: boolean;
  isDark: boolean;
  isDarkTheme: boolean;
  isAccessibility: boolean;
  toggleDark(): void;
  isZqbbleSelectionDisabled: boolean;
  isCorp: boolean;
}
