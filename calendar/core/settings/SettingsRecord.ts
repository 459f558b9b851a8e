/*
 * Declares the user's settings as an Immutable record with a default for each field, together with
 * the literal types those fields use. The settings reducer builds one from what came with the
 * page, so a field the server left out reads as its default. Later changes are merged in and give
 * a new record, while the old one stays as it was. A new setting needs a line in the interface and
 * a default in the class, or the code doesn't compile.
 */
import { Record as ImmutableRecord } from "immutable";
import { Environment } from "../runtime/environment.ts";

/**
 * `as const` keeps the two texts as literals; without it `ViewMode` would widen to any string.
 */
export const VIEW_MODES = { SCHEDULE: "SCHEDULE", GRID: "GRID" } as const;
export type ViewMode = (typeof VIEW_MODES)[keyof typeof VIEW_MODES];

export type DefaultView = "day" | "week" | "month";

/** The create popup stands over the grids or over the rooms, and shows other fields in each. */
export type PopupContext = "grid" | "invite";
/**
 * Both contexts take each of these names, so one more entry here asks for two more defaults in the
 * record.
 */
export type PopupField =
  | "Attendees"
  | "OptionalAttendees"
  | "Availability"
  | "LayerId"
  | "Visibility"
  | "Notifications"
  | "Access"
  | "Resources";
/**
 * Two contexts and eight fields give sixteen keys, such as "grid_createPopupWithLayerId".
 */
export type PopupSetting = `${PopupContext}_createPopupWith${PopupField}`;

/** Times of day are "HH:mm", dates "YYYY-MM-DD". */
export interface SettingsFields extends Record<PopupSetting, boolean> {
  uid: string | number | null;
  login: string | null;
  email: string | null;
  name: string | null;
  tz: string | null;
  /** The zone of the user's place that he was last asked to switch to. */
  lastOfferedGeoTz: string | null;
  disabledB2cTariffPromo: boolean;
  /** A new event opens in the popup first, not on its page. */
  showShortForm: boolean;
  noNotificationsSinceDate: string | null;
  noNotificationsUntilDate: string | null;
  noNotificationsFromTime: string | null;
  noNotificationsToTime: string | null;
  /**
   * The flag and the two times are separate fields: merging one leaves the others as they were, so
   * a change that concerns them together must name them all.
   */
  hasNoNotificationsTimeRange: boolean;
  hasNoNotificationsDateRange: boolean;
  notifyAboutPlannedTodo: boolean;
  notifyAboutExpiredTodo: boolean;
  plannedTodoEmailTime: string | null;
  expiredTodoEmailTime: string | null;
  /** 0 is Sunday. */
  weekStartDay: number | null;
  /** The hour to which the time grids scroll when they open. */
  dayStartHour: number | null;
  defaultView: DefaultView | null;
  /**
   * Null until a value is given, which differs from an explicit false, though a plain truth test
   * treats both alike.
   */
  autoAcceptEventInvitations: boolean | null;
  showTodosInGrid: boolean | null;
  showAvailabilityToAnyone: boolean | null;
  /**
   * Never null by its type, unlike the zone below; `getUserInfo` hands it on as `officeId`.
   */
  currentOfficeId: number;
  currentOfficeTz: string | null;
  letParticipantsEdit: boolean;
  remindUndecided: boolean;
  noNotificationsInZqMail: boolean | null;
  noNotificationsDuringAbsence: boolean | null;
  isAlldayExpanded: boolean;
  isCalendarsListExpanded: boolean;
  isSubscriptionsListExpanded: boolean;
  /** The availability timeline of the event form. */
  isSpaceshipActivated: boolean;
  showWeekNumber: boolean;
  showWeekends: boolean;
  /** Ids of the collapsed to-do lists, joined by commas. */
  unexpandedTodoLists: string;
  isAsideExpanded: boolean;
  viewMode: ViewMode;
  /**
   * Stands in for `viewMode` on touch devices, so a choice made for one doesn't change the other.
   */
  touchViewMode: ViewMode;
  parlocam_addLinkEnabled: boolean;
  parlocam_allowExternal: boolean;
  _failedToLoad: boolean;
}

/**
 * The defaults are worked out once, when the module loads, so `Environment.isCorp` must be settled
 * by then. A null that is passed in replaces a default, so `dayStartHour` can be null in spite of
 * the 8 here.
 */
export class SettingsRecord extends ImmutableRecord<SettingsFields>({
  uid: null,
  login: null,
  email: null,
  name: null,
  tz: null,
  lastOfferedGeoTz: null,
  disabledB2cTariffPromo: false,
  showShortForm: true,
  noNotificationsSinceDate: null,
  noNotificationsUntilDate: null,
  noNotificationsFromTime: null,
  noNotificationsToTime: null,
  hasNoNotificationsTimeRange: false,
  hasNoNotificationsDateRange: false,
  notifyAboutPlannedTodo: false,
  notifyAboutExpiredTodo: false,
  plannedTodoEmailTime: null,
  expiredTodoEmailTime: null,
  weekStartDay: null,
  dayStartHour: 8,
  defaultView: null,
  autoAcceptEventInvitations: null,
  showTodosInGrid: null,
  showAvailabilityToAnyone: null,
  currentOfficeId: 1,
  currentOfficeTz: null,
  letParticipantsEdit: false,
  remindUndecided: false,
  noNotificationsInZqMail: null,
  noNotificationsDuringAbsence: null,
  isAlldayExpanded: false,
  isCalendarsListExpanded: true,
  isSubscriptionsListExpanded: true,
  isSpaceshipActivated: false,
  showWeekNumber: true,
  showWeekends: true,
  unexpandedTodoLists: "",
  isAsideExpanded: true,
  viewMode: VIEW_MODES.GRID,
  touchViewMode: VIEW_MODES.GRID,
  parlocam_addLinkEnabled: false,
  parlocam_allowExternal: !Environment.isCorp,
  invite_createPopupWithAttendees: false,
  invite_createPopupWithOptionalAttendees: false,
  invite_createPopupWithAvailability: false,
  invite_createPopupWithLayerId: true,
  invite_createPopupWithVisibility: false,
  invite_createPopupWithNotifications: false,
  invite_createPopupWithAccess: false,
  invite_createPopupWithResources: true,
  grid_createPopupWithAttendees: false,
  grid_createPopupWithOptionalAttendees: false,
  grid_createPopupWithAvailability: false,
  grid_createPopupWithResources: false,
  grid_createPopupWithLayerId: true,
  grid_createPopupWithVisibility: false,
  grid_createPopupWithNotifications: false,
  grid_createPopupWithAccess: false,
  _failedToLoad: false,
}) {}
