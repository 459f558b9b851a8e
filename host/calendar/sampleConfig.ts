/*
 * Describes the signed-in user of the sample calendar and builds the configuration its page starts
 * with: session, environment, settings and what the server adds. One identity and one time zone
 * feed all of them, so the parts agree with each other. The functions take what varies, such as
 * the locale, the host, the server's address and its clock, and the rest is fixed.
 * sampleDynamicConfig can be given changed settings, and then its time zone and first day of the
 * week follow them.
 */
import type { AppConfigValues } from "../../calendar/core/runtime/AppConfigValues.ts";
import type { EnvironmentConfig, SessionConfig } from "../../calendar/core/runtime/page.ts";
import type { SettingsFields } from "../../calendar/core/settings/SettingsRecord.ts";
import { timezones } from "./sample/timezones.ts";

/** She reads the sample mailbox, too. */
export const sampleUser = {
  uid: "1130000012345678",
  login: "nora.lind",
  email: "nora.lind@mailbox.example",
  name: "Nora Lind",
};
/**
 * Taken apart once, since the session and the dynamic configuration repeat these values.
 */
const { uid, login, email, name } = sampleUser;

/** Where the sample calendar lives: one hour east of Greenwich, as browsers know it, the whole year. */
export const sampleZone = { timezoneId: "Africa/Lagos", timezoneOffset: -60 };
/** When tests play: a Wednesday in June, half past nine in the morning there. */
export const SAMPLE_NOW = Date.UTC(2026, 5, 10, 8, 30);

/**
 * Just the locale varies; the user's name appears here as `displayName`.
 */
export const sampleSessionConfig = (locale: string): SessionConfig => ({
  isOnline: true,
  uid,
  login,
  email,
  displayName: name,
  locale,
  version: "2.44.2",
  connectionId: "NIRA-sample-1",
  ckey: "sample-key",
});

/** `host` answers all requests of the page. */
export const sampleEnvironment = (host: string): EnvironmentConfig => ({
  envType: "testing",
  appType: "browser",
  host: `//${host}`,
  apiRoot: "/api",
  isProd: false,
  BrowserName: "Chrome",
});

/**
 * Also the default for sampleDynamicConfig, which reads the time zone and the first day of the
 * week from it. The zone has to be one listed in timezones.ts for its offset to be looked up
 * there.
 */
export const sampleSettings: Partial<SettingsFields> = {
  ...sampleUser,
  tz: sampleZone.timezoneId,
  lastOfferedGeoTz: sampleZone.timezoneId,
  weekStartDay: 1,
  dayStartHour: 8,
  defaultView: "week",
  viewMode: "GRID",
  touchViewMode: "GRID",
  showTodosInGrid: true,
};

/** What the calendar server knows of the user. `origin` is its own address, `now` its clock. */
export function sampleDynamicConfig(
  origin: string,
  now: number,
  { tz, weekStartDay }: Partial<SettingsFields> = sampleSettings,
): AppConfigValues {
  // Undefined when the settings name no zone or one that is not listed; the date fields below then
  // fall back to the sample zone one by one.
  const zone = timezones.find(({ id }) => id === tz);
  // Already contains a question mark, so the addresses derived from it append their parameters
  // with "&".
  const loginPage = `${origin}/login?from=calendar`;
  return {
    date: {
      serverTime: now,
      weekStartDay: weekStartDay ?? 1,
      timezoneId: zone?.id ?? sampleZone.timezoneId,
      timezoneOffset: zone?.offset ?? sampleZone.timezoneOffset,
      timezoneFormattedOffset: zone?.formattedOffset ?? "+01:00",
      geoTimezoneId: sampleZone.timezoneId,
      geoTimezoneOffset: sampleZone.timezoneOffset,
      geoTimezoneFormattedOffset: "+01:00",
    },
    user: {
      login,
      type: "common",
      emails: [
        { address: email, native: true },
        { address: "nora@lind.example", native: false },
      ],
      phone: "+49 30 0000 000",
      accounts: [{ uid, email, login, displayName: name }],
      allowMoreAccounts: true,
    },
    urls: {
      all: "https://example.com/all",
      avatars: `${origin}/avatars/{{uid}}`,
      caldav: "//caldav.example.com",
      calendar: origin,
      conferenceRoomMap: "https://people.example.com/rooms",
      corpAvatars: `${origin}/avatars/{{login}}`,
      documents: "https://documents.example.com",
      forms: "https://forms.example.com",
      h: "https://h.example.com",
      help: "https://help.example.com/calendar",
      helpCantCreateEvent: "https://help.example.com/calendar/limits",
      idoraAddUser: `${loginPage}&add=1`,
      idoraAuth: loginPage,
      idoraAuthUpdate: `${origin}/login/renew`,
      idoraChange: `${loginPage}&change=1`,
      idoraLogout: `${loginPage}&leave=1`,
      idoraProfile: "https://account.example.com/profile",
      kovra: "https://drive.example.com",
      mail: "https://mail.example.com/",
      mailCompose: "https://mail.example.com/compose",
      maps: "https://maps.example.com",
      notes: "https://notes.example.com",
      parlocam: "https://meetings.example.com",
      persolith: "https://people.example.com",
      phones: "https://account.example.com/phones",
      portalSetLang: `${origin}/login/language`,
      pulvex: `${origin.replace("http", "ws")}/push`,
      q: "https://chat.example.com",
      sbaRedirect: "https://safe.example.com/redirect",
      zelmar: "https://example.com",
      zelmar360: "https://360.example.com",
    },
    domainConfig: {
      name: "com",
      availableLanguages: ["en", "ru"],
      enableLangSwitcher: true,
      enableEventOrganizerField: true,
      enableEventPublishField: true,
      enableEventResourcesField: true,
      enableParlocam: true,
      enableSettingLetParticipantsEdit: true,
      enableSettingRemindUndecided: true,
      enableSettingShowShortForm: true,
      enableSettingSpaceship: true,
      enableSettingShowAvailabilityToAnyone: true,
      enableSettingNoNotificationsDuringAbsence: true,
    },
    services: {
      persolith: "https://people.example.com",
      tg: "https://chat.example.com",
      slackEventChat: "https://chat.example.com/events/",
    },
    features: {},
    readOnly: false,
    notifications: [],
    sbaClient: "calendar",
    sk: "sample-key",
  };
}
