import type { TextKey } from "../../../texts/keys.ts";

/** What the mail service's filters found, by the number that a message carries. */
export enum SpamReason {
  PF_SPAM = 78,
  SPF_FAIL = 79,
  DKIM_FAIL = 80,
  DMARC_FAIL = 81,
  IP_RBL = 82,
  URL_RBL = 83,
  DNS_FAIL = 84,
  RFC_FAIL = 85,
}

export const spamReasonsViewProps: Record<SpamReason, { i18nKey: TextKey }> = {
  [SpamReason.PF_SPAM]: { i18nKey: "spamReasonPersonalFilter" },
  [SpamReason.SPF_FAIL]: { i18nKey: "spamReasonSpf" },
  [SpamReason.DKIM_FAIL]: { i18nKey: "spamReasonDkim" },
  [SpamReason.DMARC_FAIL]: { i18nKey: "spamReasonDmarc" },
  [SpamReason.IP_RBL]: { i18nKey: "spamReasonIpBlacklist" },
  [SpamReason.URL_RBL]: { i18nKey: "spamReasonUrlBlacklist" },
  [SpamReason.DNS_FAIL]: { i18nKey: "spamReasonDns" },
  [SpamReason.RFC_FAIL]: { i18nKey: "spamReasonRfc" },
};

export const isSpamReason = (flag: number): flag is SpamReason => flag in spamReasonsViewProps;

/** Without a reason that it can name, the bar would have nothing to say. */
export const hasSpamReasonFlags = (spamFlags: readonly number[]): boolean =>
  spamFlags.some(isSpamReason);
