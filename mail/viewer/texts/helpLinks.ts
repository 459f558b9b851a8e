import { settings } from "../../../settings.ts";

export const helpSites = settings.mailHelpSites;

export const phishingHelp = (site: string) => `${site}/support/mail/web/security/antifraud.html`;

export const unreadableMessageHelp = (site: string) =>
  `${site}/support/mail-app-android/receive.html#not-open-letter`;
