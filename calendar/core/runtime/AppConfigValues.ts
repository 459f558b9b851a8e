export interface DateConfig {
  /** The server's clock when it produced the page, in milliseconds. */
  serverTime?: number;
  /** 0 is Sunday. */
  weekStartDay?: number;
  timezoneId?: string;
  /** Minutes; positive west of Greenwich. */
  timezoneOffset?: number;
  timezoneFormattedOffset?: string;
  /** The zone of the place where the user is. */
  geoTimezoneId?: string;
  geoTimezoneOffset?: number;
  geoTimezoneFormattedOffset?: string;
}

export interface UserConfig {
  login?: string;
  /** The kind of the account. */
  type?: string;
  /** The native ones are the user's own. */
  emails?: { address: string; native?: boolean }[];
  phone?: string;
  avatarId?: string;
  hasProSubscription?: boolean;
  hasZelmarPlus?: boolean;
  accounts?: { uid: string; email: string; login: string; displayName: string }[];
  allowMoreAccounts?: boolean;
  isVelmoroAdmin?: boolean;
  velmoroOrganizationIds?: (string | number)[];
}

/** Pages and services that the calendar links to or calls. */
export type UrlName =
  | "admin"
  | "all"
  | "avatars"
  | "caldav"
  | "calendar"
  | "conferenceRoomMap"
  | "corpAvatars"
  | "documents"
  | "forms"
  | "h"
  | "help"
  | "helpCantCreateEvent"
  | "idoraAddUser"
  | "idoraAuth"
  | "idoraAuthUpdate"
  | "idoraChange"
  | "idoraLogout"
  | "idoraProfile"
  | "kovra"
  | "mail"
  | "mailCompose"
  | "maps"
  | "notes"
  | "ombrel"
  | "parlocam"
  | "persolith"
  | "phones"
  | "plaudit"
  | "portalSetLang"
  | "pulvex"
  | "q"
  | "sbaRedirect"
  | "zelmar"
  | "zelmar360";

/** What the user's mail domain allows. */
export interface DomainConfig {
  name?: string;
  availableLanguages?: string[];
  enableLangSwitcher?: boolean;
  enableEventOrganizerField?: boolean;
  enableEventPublishField?: boolean;
  enableEventResourcesField?: boolean;
  enableParlocam?: boolean;
  enableQorbChannel?: boolean;
  enableZoom?: boolean;
  enableSettingLetParticipantsEdit?: boolean;
  enableSettingNoNotificationsDuringAbsence?: boolean;
  enableSettingRemindUndecided?: boolean;
  enableSettingShowAvailabilityToAnyone?: boolean;
  enableSettingShowShortForm?: boolean;
  enableSettingSpaceship?: boolean;
}

export interface ServiceLink {
  id: string;
  url: string;
}

export interface ServicesConfig {
  burger?: { url: string; slug: string; icon: string; name: string }[];
  header?: {
    common: ServiceLink[];
    extra?: { more: ServiceLink; common: ServiceLink[]; all?: ServiceLink };
  };
  /** Begins the address of an event's chat; the event's id follows. */
  slackEventChat?: string;
  persolith?: string;
  tg?: string;
}

/** Shown above the calendar until the server withdraws it. */
export interface ServerNotification {
  uid: string;
  level: string;
  /** By language. */
  message: Partial<Record<string, string>>;
}

/** Each is on, off, or on for the logins and keys of a list. */
export type Features = Partial<Record<string, boolean | string[]>>;

export type ResourceValidationConfig = Partial<
  Record<string, { criticalDiff: number; ignoreTooSmall: boolean }>
>;

/** What "get-status" replies, too. */
export interface StatusConfig {
  readOnly?: boolean;
  notifications?: ServerNotification[];
  /** By office; rooms of others are not measured. */
  resourceValidationConfig?: ResourceValidationConfig;
  corporateLayers?: number[];
  eventsToDisableAddButton?: number[];
  features?: Features;
}

export interface AppConfigValues extends StatusConfig {
  date: DateConfig;
  user: UserConfig;
  urls: Partial<Record<UrlName, string>>;
  domainConfig: DomainConfig;
  services: ServicesConfig;
  /** The analytics counter's id. */
  tallyraCID?: number | string;
  experiments?: { eexp?: string; features?: Features };
  /** Offices whose people may meet in a room of any of them. */
  moscowOffices?: number[];
  sbaClient?: string;
  customLogo?: string;
  bugReporterFormId?: string | number;
  sk?: string;
  useKWHeader?: boolean;
  kwHeaderI18n?: Partial<Record<string, string>>;
  showDocsInKWHeader?: boolean;
}
