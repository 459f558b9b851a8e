/**
 * Every address and every other setting of the suite. The build reads this file; put the real
 * hosts here before you package the pages. Each page carries only the sections that it names.
 */

/** Help pages on updating an outdated system web view. */
export const webViewHelp = {
  ru: "https://help.example.ru/mail/webview",
  tr: "https://help.example.com.tr/mail/webview",
  en: "https://help.example.com/mail/webview",
} as const;

/** The mail help site of each region. */
export const mailHelpSites = {
  ru: "https://help.example.ru",
  international: "https://help.example.com",
  tr: "https://help.example.com.tr",
  kk: "https://help.example.kz",
  uz: "https://help.example.uz",
} as const;

/** Takes the error counter's lines, of the pages that have no other log. */
export const clickCounter = "https://counter.example.net/click";

/** What tells errors of scripts that others put into pages: parts of addresses, messages, stacks. */
export const injectedScripts = {
  antivirusHost: "scripts.antivirus.example",
  adHost: "ads.example",
  adBlockerHost: "local.adblocker.example",
  browserMarker: "__browserExtension__",
  adBlockerScripts: "adblocker.user.js",
} as const;

/** The services curtain. */
export const curtain = {
  /** Names the maker's application platform in error reports. */
  platform: "app",
  /** Serves the page; the native application puts the domain in. */
  server: "https://curtain.{{DOMAIN}}",
  /** Serves the built files, those of the page in its folder. */
  staticHost: "https://static.example.com",
  staticFolder: "/pandrel/",
  /** Brings the pictures of memories. */
  downloadHost: "https://downloads.example.com",
  /** The push service of a region; the native application puts the top-level domain in. */
  pushHost: "wss://push.example.{{TLD}}",
  /** Top-level domains under which the services answer, and their addresses up to it. */
  regions: ["ru", "com", "com.tr", "kz", "uz"],
  services: {
    mail: "https://mail.example.",
    calendar: "https://calendar.example.",
    drive: "https://drive.example.",
    photos: "https://photos.example.",
    documents: "https://documents.example.",
    notes: "https://notes.example.",
  },
} as const;

/** Of message plugins. */
export const pluginSettings = {
  /** The mail service, which counts the clicks on links in mails. */
  mailHost: "mail.example.com",
  /** The page-translation service; loaded when a reader first asks for a translation. */
  pageTranslator: {
    /** One version of the service's script. It must allow other origins to read it. */
    script: "https://translate.example.com/pageTranslator-1.0.js",
    /** The script's hash: browsers run nothing else. Set it together with the address. */
    integrity: "sha384-OLBgp1GsljhM2TJ+sbHjaiH9txEUvgdDTAzHv2P24donTt6/529l+9Ua0vFImLlb",
    /** The global object that the script defines. */
    namespace: "pageTranslation",
    /** Translates the texts that the script sends. */
    host: "https://translate.example.com",
  },
} as const;
