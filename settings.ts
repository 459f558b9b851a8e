/**
 * Every address and every other setting of the suite. The build reads this file; put the real
 * hosts here before you package the pages. One section a program, each used by that program alone.
 */
export const settings = {
  /** Help pages on updating an outdated system web view. */
  webViewHelp: {
    ru: "https://help.example.ru/mail/webview",
    tr: "https://help.example.com.tr/mail/webview",
    en: "https://help.example.com/mail/webview",
  },
  /** The mail help site of each region. */
  mailHelpSites: {
    ru: "https://help.example.ru",
    international: "https://help.example.com",
    tr: "https://help.example.com.tr",
    kk: "https://help.example.kz",
    uz: "https://help.example.uz",
  },
  /** Error counting of the pages that have no other log. */
  monitoring: {
    /** Takes the counter's lines. */
    clickCounter: "https://counter.example.net/click",
    /** What tells errors of scripts that others put into pages: parts of addresses, messages, stacks. */
    injectedScripts: {
      antivirusHost: "scripts.antivirus.example",
      adHost: "ads.example",
      adBlockerHost: "local.adblocker.example",
      browserMarker: "__browserExtension__",
      adBlockerScripts: "adblocker.user.js",
    },
  },
  /** The mail service, which counts the clicks on links in mails. */
  mailHost: "mail.example.com",
} as const;
