/*
 * Holds complete fallback values for the viewer's data, settings, display options and externals,
 * which contexts.tsx passes to createContext. Because no field that the types require is missing,
 * a component without a provider can read them without checks. The externals draw nothing or hand
 * back what they get, so they need no host. These objects are shared by all their readers and must
 * not be changed in place.
 */
import type { ThemePreset } from "../kit/Theme/theme.ts";
import type { ViewerKeyset } from "./texts/keys.ts";
import {
  type Contact,
  type DisplayOptions,
  type MessageData,
  PriorityMarksDisplay,
  type ProvidedExternals,
  type ViewerSettings,
} from "./types.ts";

/** What readers get where no provider stands above them. */
export const DEFAULT_MESSAGE_DATA: MessageData = {
  mid: "",
  body: "",
  subject: null,
  subjectPrefix: null,
  date: { full: "", short: "" },
  facts: { addr: [] },
  fields: { to: [], from: [], bcc: [], cc: [], mailListCount: 0, recipientsCount: 0 },
  isDeleted: false,
  isDraft: false,
  isImportant: false,
  isNew: false,
  isOutcomeMessage: false,
  isPhishing: false,
  isRecipient: false,
  isSpam: false,
  isTrimmed: false,
  isWaitingForReply: false,
  isPriority: false,
  labels: null,
  shouldDarkenMessage: false,
  lang: "ru",
  spamFlags: [],
  senderDomain: "",
};

export const DEFAULT_SETTINGS: ViewerSettings = {
  isIos: false,
  isTouch: true,
  isIntranet: false,
  locale: "ru",
  showTranslateBar: false,
  showImapDeletedBar: false,
};

export const DEFAULT_DISPLAY_OPTIONS: DisplayOptions = {
  isLoading: false,
  showCloseButton: false,
  showNavigateButtons: false,
  showTitle: true,
  canCloseWithHeaderClick: false,
  canNavigatePrev: true,
  canNavigateNext: true,
  showQuickHeaderActions: true,
  showPrintInTitle: false,
  isLargeFontEnabled: false,
  showPriorityMarks: PriorityMarksDisplay.NONE,
};

export const DEFAULT_THEME: ThemePreset = { color: "zelmar-default", root: "default" };

/**
 * Missing parts are dropped before the join, so no stray space or empty brackets appear: the name
 * Ann without an email gives just "Ann" in its quotes, and a contact with neither gives an empty
 * string.
 */
export function defaultAvatarKeyGetter({ name, email }: Contact): string {
  return [name && `"${name}"`, email && `<${email}>`].filter(Boolean).join(" ");
}

const drawNothing = () => null;

/**
 * The overload gives callers the type that belongs to their key, while the body ignores the key
 * and returns the same string for each.
 */
function noText<Key extends keyof ViewerKeyset>(key: Key): ViewerKeyset[Key];
function noText(): unknown {
  return "";
}

export const DEFAULT_EXTERNALS: ProvidedExternals = {
  components: { AvatarComponent: drawNothing, MailListAvatarComponent: drawNothing },
  jsI18n: noText,
  I18nComponent: ({ children }) => children,
  uid: "",
  updateSettings: () => "",
  // The text is in UTC, and a timestamp that makes no valid date throws a RangeError.
  formatDate: (ts) => new Date(ts).toISOString(),
  log: (payload) => payload,
  avatars: {},
  avatarKeyGetter: defaultAvatarKeyGetter,
  helpers: { getRootOfStickyIntersection() {}, scrollToMessageBodyElement() {} },
};
