/*
 * Types the contract between the dictionaries and the code that shows their texts. Fixed strings
 * are listed in `TextKey`, texts that need parameters in `TextFunctions`, and a `ViewerKeyset` has
 * both. `JsI18n` ties each key to its own value type, so a lookup yields either a string or a
 * function with the right parameters.
 */
import type { ReactNode } from "react";

/**
 * A new key needs a text in the dictionaries that others spread, and those then pass it on. The
 * test that counts the keys has to change with it.
 */
export type TextKey =
  | "barDeletedClose"
  | "barPhishingDelete"
  | "barPhishingHelp"
  | "barPhishingHelpLabel"
  | "barPhishingText"
  | "barPhishingTextShort"
  | "barPhishingTitle"
  | "barPhishingTitleShort"
  | "barSpamReasonClose"
  | "barTranslateClose"
  | "barTranslateHelpLabel"
  | "barTranslateMessageAnswer"
  | "barTranslateMessageRecent"
  | "barTranslateMessageRevert"
  | "barTranslateMessageRevertShort"
  | "barTranslateMessageSearchLang"
  | "barTranslateMessageTranslate"
  | "close"
  | "collapse"
  | "createEventButton"
  | "download"
  | "enable"
  | "enableImagesAndLinks"
  | "fieldBCC"
  | "fieldCC"
  | "folder"
  | "imagesAndLinksDisabled"
  | "importantLabel"
  | "markAsImportantLabel"
  | "markUnread"
  | "messageDeleted"
  | "messageTooBig"
  | "messageWaitingForReply"
  | "messagesOnSubject"
  | "nextMessage"
  | "noText"
  | "notSpam"
  | "previousMessage"
  | "print"
  | "priorityTooltipMark"
  | "priorityTooltipUnmark"
  | "quotesCollapseAll"
  | "quotesCollapseEarlier"
  | "quotesEarlier"
  | "quotesExpandAll"
  | "quotesLabel"
  | "quotesLater"
  | "quotesTooltipCollapse"
  | "quotesTooltipExpandEarlier"
  | "recipientsMe"
  | "similarMessages"
  | "spamBarMessage"
  | "spamBarMessageWithoutButton"
  | "spamReasonDkim"
  | "spamReasonDmarc"
  | "spamReasonDns"
  | "spamReasonIpBlacklist"
  | "spamReasonMessage"
  | "spamReasonPersonalFilter"
  | "spamReasonPublicFilter"
  | "spamReasonRfc"
  | "spamReasonSpf"
  | "spamReasonUnsafeAttachment"
  | "spamReasonUrlBlacklist"
  | "stopWaiting"
  | "stopWaitingShort"
  | "toMaillist"
  | "toYou"
  | "trustButtonTooltipL1"
  | "trustButtonTooltipL2"
  | "trustButtonTooltipL4"
  | "trustButtonTooltipL5"
  | "trustButtonTooltipL6"
  | "unreadLabel"
  | "unsupportedBrowserLink"
  | "unsupportedBrowserLinkText"
  | "unsupportedBrowserText";

/** A count as its callers have it; texts are read as numbers. */
export type Count = number | string | undefined;

/**
 * The forms are finished texts: the rule picks one and does not insert the count into it.
 */
export interface PluralForms {
  count?: Count;
  one?: string;
  some?: string;
  many?: string;
}

export interface TextFunctions {
  /**
   * Takes React nodes for the two languages and gives a node, so the result cannot be used where a
   * plain string is needed.
   */
  BarTranslateMessageText(params: { elements: { from: ReactNode; to: ReactNode } }): ReactNode;
  barTranslateMessageDone(params: { from: string; to: string }): string;
  messagesFrom(params: { from: string }): string;
  recipientsCountBoth(params: { first: string; second: string }): string;
  /**
   * With the default rule a missing count or the number 0 gives an empty string, while the text
   * "0" is worded like other counts.
   */
  recipientsCountSimple(params: { count?: Count }): string | undefined;
  recipientsMailListCount(params: { count?: Count }): string | undefined;
  recipientsMany(params: { recipients: string; count: Count }): string;
  toMaillists(params: { count?: Count }): string | undefined;
  toYouAnd(params: { count: Count }): string;
  trustButtonTooltipL3(params: { domain: string }): string;
  /**
   * The value of `gender` names another parameter: `{ gender: "female", female: "she" }` gives
   * "she". Without a matching parameter the result is undefined.
   */
  gender(params: Record<string, string>): string | undefined;
  plural(params: PluralForms): string | undefined;
  /**
   * Like `plural`, but `none` may stand for zero; a dictionary can replace the rule and ignore
   * that form.
   */
  plural_adv(params: PluralForms & { none?: string }): string | undefined;
  /**
   * Goes by truthiness, so the string "0" picks `true` and an empty string picks `false`.
   */
  toggle(params: { condition?: unknown; true?: string; false?: string }): string | undefined;
}

/** One language's dictionary. */
export type ViewerKeyset = { [Key in TextKey]: string } & TextFunctions;

/** The viewer's text lookup, as every bar and widget gets it from the externals. */
export type JsI18n = <Key extends keyof ViewerKeyset>(key: Key) => ViewerKeyset[Key];
