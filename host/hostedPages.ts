import type { DeviceKind } from "../build/pages.ts";
import { type TemplateValues, toScriptText } from "./fillTemplate.ts";
import { threadTexts } from "./threadTexts.ts";

export interface HostedPage {
  /** The object that the native application injects before the page loads. */
  nativeObject: "mail" | "Compose";
  /** Every placeholder that names no file, as the native application fills it by default. */
  values(device: DeviceKind, language: string): TemplateValues;
}

const suggestTitles: Record<string, [contacts: string, subjects: string]> = {
  ru: ["Контакты", "Темы"],
  tr: ["Kişiler", "Konular"],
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
      ...Object.fromEntries(
        Object.entries(threadTexts(language)).map(([name, text]) => [name, toScriptText(text)]),
      ),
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
} satisfies Record<string, HostedPage>;

export type PageFolder = keyof typeof hostedPages;
