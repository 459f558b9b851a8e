/*
 * Describes what passes between a host page and the viewer: the messages to show, the components
 * and callbacks the host lends, and the settings and display options. `Externals` is what a host
 * has to supply, and `ProvidedExternals` is the same object once the optional lookups are filled
 * in. These are compile-time shapes except for `PriorityMarksDisplay`, which also exists at run
 * time.
 */
import type { ComponentType, ReactNode } from "react";
import type { ThemePreset } from "../kit/Theme/theme.ts";
import type { JsI18n } from "./texts/keys.ts";

/**
 * Both fields may be missing, so code that derives a key from a contact must cope with neither
 * being there. A `ViewerRecipient` fits this type as it is.
 */
export interface Contact {
  name?: string | undefined;
  email?: string | undefined;
}

export interface ViewerRecipient {
  name: string;
  email: string;
  isCorpService: boolean;
  isCorpSender: boolean;
  isMailList: boolean;
  isMyEmail: boolean;
  is_free: boolean;
  is_service: boolean;
  monogram: string;
  ref: string;
  type: string;
}

/** One message as the viewer sees it. A host may add further fields; they ride along unread. */
export interface MessageData {
  mid: string;
  /** An absent body is processed as an empty one. */
  body?: string | undefined;
  subject: string | null;
  subjectPrefix: string | null;
  /**
   * Texts that are already formatted, unlike the number that `formatDate` takes.
   */
  date: { full: string; short: string };
  /**
   * Entries are untyped and have to be narrowed before use.
   */
  facts: { addr: unknown[] };
  fields: {
    to: ViewerRecipient[];
    from: ViewerRecipient[];
    bcc: ViewerRecipient[];
    cc: ViewerRecipient[];
    /**
     * This count and the next are separate values; changing the recipient lists does not update
     * them.
     */
    mailListCount: number;
    recipientsCount: number;
  };
  isDeleted: boolean;
  isDraft: boolean;
  isImportant: boolean;
  isNew: boolean;
  isOutcomeMessage: boolean;
  isPhishing: boolean;
  isRecipient: boolean;
  isSpam: boolean;
  isTrimmed: boolean;
  isWaitingForReply: boolean;
  isPriority: boolean;
  /**
   * May be null as well as empty, so check before iterating.
   */
  labels: unknown[] | null;
  shouldDarkenMessage: boolean;
  lang: string;
  spamFlags: number[];
  senderDomain: string;
}

export interface AvatarData {
  color?: string | undefined;
  monogram?: string | undefined;
  url?: string | undefined;
}

/** What the quote widgets hand to the host's avatar. */
export interface AvatarComponentProps extends AvatarData {
  size?: string;
}

/** The payload of a log entry; a metric names its path in `event`. */
export interface LogPayload {
  event?: readonly string[];
  [field: string]: unknown;
}

export interface TransportConfig {
  serverUri: string;
  apiConfig?: {
    /**
     * A function, not a fixed object, so each call can return current values.
     */
    getAdditionalHeaders?: () => Record<string, string>;
    getAdditionalBodyFields?: () => Record<string, unknown>;
  };
  logger?: { logError(error: unknown): void };
  modelsApiConfig: { modelsQueryParameter: string };
  authConfig: { errors?: unknown[]; authUrl?: string; renewUrl?: string };
}

/** What the host lends the viewer. */
export interface Externals {
  components: {
    AvatarComponent: ComponentType<AvatarComponentProps>;
    MailListAvatarComponent?: ComponentType;
  };
  /**
   * Optional for the host only; `ProvidedExternals` makes it required, as it does
   * `avatarKeyGetter`.
   */
  jsI18n?: JsI18n;
  I18nComponent?: ComponentType<{ children?: ReactNode }>;
  uid: string;
  origin?: string;
  updateSettings?: () => unknown;
  formatDate(ts: number): string;
  log(payload?: LogPayload): unknown;
  avatars: Record<string, AvatarData>;
  avatarKeyGetter?: (contact: Contact) => string;
  /**
   * Resolving to undefined means that there is no avatar for the contact.
   */
  getAvatar?: (contact: Contact) => Promise<AvatarData | undefined>;
  /**
   * `useAvatarsService` creates its service only when this is given.
   */
  transportConfig?: TransportConfig;
  helpers: {
    getRootOfStickyIntersection(): unknown;
    scrollToMessageBodyElement(element?: Element, bodyNode?: Element): void;
  };
}

/** The externals as the provider publishes them: nothing that the viewer itself adds is missing. */
export interface ProvidedExternals extends Externals {
  jsI18n: JsI18n;
  avatarKeyGetter: (contact: Contact) => string;
}

export interface ViewerSettings {
  isIos: boolean;
  /**
   * Decides in `withPlatform` between the touch and the desktop component.
   */
  isTouch: boolean;
  isIntranet: boolean;
  locale: string;
  showTranslateBar: boolean;
  showImapDeletedBar: boolean;
}

/**
 * `as const` keeps the literal values, from which the type of `showPriorityMarks` is derived.
 * "none" is a truthy string, so compare with it and do not test for truthiness.
 */
export const PriorityMarksDisplay = { TITLE: "title", SENDER: "sender", NONE: "none" } as const;

/**
 * Every option may be absent, which leaves the default to the code that reads it.
 */
export interface DisplayOptions {
  isLoading?: boolean;
  showCloseButton?: boolean;
  showNavigateButtons?: boolean;
  showTitle?: boolean;
  showTranslateBar?: boolean;
  canCloseWithHeaderClick?: boolean;
  canNavigatePrev?: boolean;
  canNavigateNext?: boolean;
  showQuickHeaderActions?: boolean;
  showPrintInTitle?: boolean;
  isLargeFontEnabled?: boolean;
  showPriorityMarks?: (typeof PriorityMarksDisplay)[keyof typeof PriorityMarksDisplay];
  theme?: ThemePreset;
  inverseTheme?: ThemePreset;
  scrollerRef?: Element;
}
