/** The numbers that a host receives; 10 to 14 belong to no event. */
export const EventTypes = {
  read: 0,
  unread: 1,
  markImportant: 2,
  unmarkImportant: 3,
  toggleSingatureInfo: 4,
  closeMessage: 5,
  openSenderCard: 6,
  openRecipientCard: 7,
  toggleRecipientsList: 8,
  executeMsgAction: 9,
  nextMessage: 15,
  previousMessage: 16,
  closeInlineMessage: 17,
  removeLabel: 18,
  openContactCard: 19,
  openCompose: 20,
  log: 21,
  messageBodyUpdated: 22,
  rightColumnStateChanged: 23,
  rightColumnScrollTopChanged: 24,
  markPriority: 25,
  unmarkPriority: 26,
} as const;

export type EventType = (typeof EventTypes)[keyof typeof EventTypes];
export type EventPayload = Record<string, unknown>;
export type EmitEvent = (type: EventType, payload: EventPayload) => void;
/** Gives the emitter of one event type; what it emits always carries the current message id. */
export type EmitEventWithMid = (type: EventType) => (payload?: EventPayload) => void;

export const ActionList = {
  replyAll: "msgAction-replyAll",
  reply: "msgAction-reply",
  delete: "msgAction-delete",
  forward: "msgAction-forward",
  more: "msgAction-more",
  spam: "msgAction-spam",
  notSpam: "msgAction-notSpam",
  draftFinish: "msgAction-draftFinish",
  label: "msgAction-label",
  folder: "msgAction-folder",
  archive: "msgAction-archive",
  unsubscribe: "msgAction-unsubscribe",
  draft: "msgAction-draft",
} as const;

/** First names of the metric paths. */
export const BODY_METRIC_ROOT = "Body";
export const HEAD_METRIC_ROOT = "Head";
export const TOOLBAR_METRIC_ROOT = "Toolbar";
export const QUOTES_METRIC_ROOT = "Quotes";
export const WIDGETS_METRIC_ROOT = "Widgets";

/** Second names, below the root of the widgets. */
export const SPAM_METRIC_NODE = "Spam";
export const SPAM_REASON_METRIC_NODE = "Spam reason";
export const NOT_SPAM_METRIC_NODE = "Not spam";
export const PHISHING_METRIC_NODE = "Phishing";
export const TRANSLATOR_METRIC_NODE = "Translator";
export const WAITING_FOR_REPLY_METRIC_NODE = "Waiting for a response";
export const DOWNLOAD_MESSAGE_METRIC_NODE = "Download a big email";
export const DELETED_EMAIL_METRIC_NODE = "Email was deleted";
export const GEO_METRIC_NODE = "Geo widget";
