import type { DeviceKind } from "../../build/pages.ts";
import { calendar, clickCounter, curtain } from "../../settings.ts";
import { fillStaticCalendar } from "../calendar/fillCalendar.ts";
import { fillCurtain } from "../curtain/fillCurtain.ts";
import type { TemplateValues } from "./fillTemplate.ts";
import { threadTexts } from "./threadTexts.ts";

export interface HostedPage {
  /** The object that the native application injects before the page loads. */
  nativeObject: "mail" | "Compose";
  /** Every placeholder that names no file, as the native application fills it by default. */
  values(device: DeviceKind, language: string): TemplateValues;
  /** For a template that names its files itself and is filled in another way. */
  fill?(template: string, values: TemplateValues): string;
  /** Addresses of other hosts that the page takes files from, each with its place in this one. */
  fileHosts?: Record<string, string>;
  /** The page's own address, when it reads it. */
  getAddress?(values: TemplateValues): string;
}

const suggestTitles: Record<string, [contacts: string, subjects: string]> = {
  ru: ["Контакты", "Темы"],
  tr: ["Kişiler", "Konular"],
};

const { staticHost, staticFolder, downloadHost } = curtain;

/** The compose page knows no theme, only its colours. */
const themed = (light: string, dark: string) =>
  function (this: TemplateValues) {
    return this["dark-theme"] ? dark : light;
  };

/** Built pages by folder: the host and page tests can load whatever has a row here. */
export const hostedPages = {
  "mail/thread": {
    nativeObject: "mail",
    values: (device, language) => ({
      locale: language,
      "dark-theme": false,
      "smart-darken": true,
      isNewBody: true,
      isNewBodyBars: true,
      "thread-settings-device": device,
      "long-tap-timeout": 500,
      "disable-zqbble-selection": false,
      "has-phishing-message": false,
      "show-kovra-button": true,
      "show-download-button": true,
      ...threadTexts(language),
    }),
  },
  "mail/suggest": {
    nativeObject: "mail",
    values: (device, language) => {
      const [contacts, subjects] = suggestTitles[language] ?? ["Contacts", "Subjects"];
      return {
        "dark-theme": false,
        "thread-settings-device": device,
        "suggest.localization.contacts": contacts,
        "suggest.localization.subjects": subjects,
      };
    },
  },
  "mail/compose": {
    nativeObject: "Compose",
    values: () => ({
      suffix: "_body",
      body: "",
      placeholder: "Write a message",
      "dark-theme": false,
      "text-color": themed("#1c1f26", "#e3e5e9"),
      "text-selection-color": themed("#b9d6f5", "#5b5230"),
      "selection-border-no": 0,
      "selection-border-top": 1,
      "selection-border-bottom": 2,
      "scroll-direction-no": 0,
      "scroll-direction-down": 1,
      "scroll-direction-up": 2,
      render_show_quote: true,
      show_quote_title: "Show quoted text",
    }),
  },
  pandrel: {
    nativeObject: "mail",
    values: (_, language) => ({
      "dark-theme": false,
      iOS: false,
      services: true,
      stories: true,
      memories: true,
      LOCALE: language,
      VIEWPORT_SCALE: "width=device-width, initial-scale=1, viewport-fit=cover",
      NONCE: "c2FtcGxl",
      TLD: "com",
      ENVIRONMENT: "testing",
      VERSION: "1.1.18",
    }),
    fill: fillCurtain,
    fileHosts: { [staticHost + staticFolder]: "/pandrel/", [staticHost]: "", [downloadHost]: "" },
  },
  calendar: {
    nativeObject: "mail",
    values: (_, language) => ({
      LOCALE: language,
      isOnline: true,
      "update-offline-data": false,
      OAuthToken: "sample-token-1",
      address: "/day",
    }),
    fill: fillStaticCalendar,
    fileHosts: { [calendar.staticHost]: "", [clickCounter]: "/monitoring/click" },
    getAddress: ({ address, "update-offline-data": isUnseen }) =>
      `${address}${isUnseen ? "?update-offline-data=1" : ""}`,
  },
} satisfies Record<string, HostedPage>;

export type PageFolder = keyof typeof hostedPages;
