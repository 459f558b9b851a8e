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

/** The calendar: its pages and whom they belong to. */
export const calendar = {
  /** Serves the pages and their data; the native application puts the domain in. */
  server: "https://calendar.{{DOMAIN}}",
  /** Serves the built files, those of the calendar in its folder. */
  staticHost: "https://static.example.com",
  staticFolder: "/s3/mail/nira/",
  /** Where a reader of an outdated browser finds a new one. */
  browserDownload: "https://browser.example.com/",
  /** Mail domains of the maker's own people. */
  corporateMailDomains: ["staff.example.com", "staff.example.ru"],
  /** The cookie that holds the visitor's number. */
  visitorCookie: "visitorid",
  /** Offices where a whole day at a desk is booked, not a room. */
  deskBookingOffices: [17],
  /** How the meeting service marks an account without a licence. */
  unlicensedZoomPlan: 1,
} as const;

/**
 * Hosts that the calendar's pages may use, beside their own and the one of the built files. The
 * native application puts the maker's domain in.
 */
export const calendarPolicy = {
  analytics: ["https://analytics.{{ZELMAR_DOMAIN}}", "https://replay.{{ZELMAR_DOMAIN}}"],
  browserNotice: ["https://browser-notice.{{ZELMAR_DOMAIN}}"],
  adMeasurement: ["https://ad-measurement.{{ZELMAR_DOMAIN}}"],
  contentZones: ["https://*.content.{{ZELMAR_DOMAIN}}", "https://*.intranet.{{ZELMAR_DOMAIN}}"],
  avatars: ["https://avatars.{{ZELMAR_DOMAIN}}"],
  account: ["https://account.{{ZELMAR_DOMAIN}}"],
  accountApi: ["https://api.account.{{ZELMAR_DOMAIN}}"],
  push: ["wss://push.{{ZELMAR_DOMAIN}}"],
  mainSite: ["https://{{ZELMAR_DOMAIN}}"],
  mail: ["https://mail.{{ZELMAR_DOMAIN}}"],
  /** Forms, tracker, paste and people-directory pages, and videos in descriptions. */
  intranetFrames: [
    "https://forms.{{ZELMAR_DOMAIN}}",
    "https://tracker.{{ZELMAR_DOMAIN}}",
    "https://paste.{{ZELMAR_DOMAIN}}",
    "https://people.{{ZELMAR_DOMAIN}}",
    "https://video.{{ZELMAR_DOMAIN}}",
  ],
  /** Links in descriptions, inflected names, congratulations. */
  intranetApis: [
    "https://links.{{ZELMAR_DOMAIN}}",
    "https://inflector.{{ZELMAR_DOMAIN}}",
    "https://api.tracker.{{ZELMAR_DOMAIN}}",
  ],
  /** Pages of the video-meeting service, which alone may frame the calendar. */
  frameAncestors: ["https://meetings.{{ZELMAR_DOMAIN}}"],
} as const;

/** Services that the calendar's screens link to or ask, most of them on the intranet. */
export const calendarServices = {
  /** Begins the address of a person's chat. */
  userChats: "https://chat.example.com/",
  videoMeetings: "//meetings.example.com",
  people: "https://people.example.com",
  avatars: "https://avatars.example.com",
  wiki: "https://wiki.example.com",
  links: "links.example.com",
  /** Both names of the host that hides where links of the intranet come from. */
  redirectorHosts: ["h.example.com", "hide.example.com"],
  inflector: "inflector.example.com",
  /** The issue tracker: its API, its pages, and the names that links to it may bear. */
  trackerApi: "https://api.tracker.example.com",
  tracker: "https://tracker.example.com",
  trackerHosts: ["tracker.example.com"],
  /** Begins the names of the congratulations' own fields in the tracker. */
  congratulationFields: "5fd9e2a1c7b04d3f8a6e1b20",
  /** Signs the seasonal greeting. */
  greetingAuthors: "the calendar's own elves",
  forms: "https://forms.example.com",
  formsScript: "https://static.example.com/forms/embed.js",
  lampIcon: "https://static.example.com/lamp.svg",
} as const;
