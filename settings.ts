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
} as const;
