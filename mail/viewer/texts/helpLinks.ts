/*
 * Builds help page addresses from the site configured for a region; only regions that
 * `mailHelpSites` lists are accepted.
 */
import { mailHelpSites } from "../../../settings.ts";

type Region = keyof typeof mailHelpSites;

export const phishingHelp = (region: Region) =>
  `${mailHelpSites[region]}/support/mail/web/security/antifraud.html`;

export const unreadableMessageHelp = (region: Region) =>
  `${mailHelpSites[region]}/support/mail-app-android/receive.html#not-open-letter`;
