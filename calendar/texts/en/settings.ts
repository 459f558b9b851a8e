/*
 * Holds the English labels of the settings page and the question asked when the time zone changes.
 * Most are plain labels, but the notification lines mix words with x- tags that mark where
 * controls belong in the sentence.
 */
import { type Params, text } from "../text.ts";

/**
 * In the tagged lines a pair of tags encloses a checkbox label, and a self-closing tag marks the
 * place of an input, such as the start and end of a range. The Russian texts use the same tag
 * names around their own words, so a tag renamed here has to be renamed there too.
 */
export const settings = {
  tab_common: "Settings",
  tab_notifications: "Notifications",
  eventInvitations: "Invitations to meetings",
  todoNotifications: "To-do notifications",
  doNotSendNotifications: "Disable notifications",
  tz: "Time zone",
  weekStartDay: "First week day",
  weekDay_Monday: "Monday",
  weekDay_Saturday: "Saturday",
  weekDay_Sunday: "Sunday",
  dayStartHour: "Day starts",
  views_day: "Day",
  views_week: "Week",
  views_month: "Month",
  views_schedule: "Schedule",
  showWeekNumber: "Show week number",
  showWeekends: "Show weekends",
  showTodosInGrid: "Show to-dos",
  showShortForm: "Show a short version of the form",
  isSpaceshipActivated: "Use alternative form for creating events",
  letParticipantsEdit: "Allow invitees to edit events",
  showAvailabilityToAnyone: "Show my availability to others",
  autoAcceptEventInvitations: "Automatically accept invitations",
  remindUndecided: "Notify about meetings that have not been accepted",
  parlocam_addLinkEnabled: "Automatically create links to video meetings in Zelmar.Parlocam",
  parlocam_allowExternal: "Video meetings can have external participants in Zelmar.Parlocam",
  email: "Email",
  phone: "SMS",
  addPhone: "Add number",
  changePhone: "change",
  doNotSendNotificationsDuringAbsence: "Via SMS during vacation or sick leave",
  doNotSendNotificationsTimeRange:
    "<x-timeRangeCheckbox>Every day</x-timeRangeCheckbox> from <x-timeRangeFrom/> to <x-timeRangeTo/>",
  doNotSendNotificationsDateRange:
    "<x-dateRangeCheckbox>For period</x-dateRangeCheckbox> from <x-dateRangeFrom/> to <x-dateRangeTo/>",
  notifyAboutPlannedTodo: "<x-checkbox>Send message with planned to-dos at</x-checkbox> <x-time/>",
  notifyAboutExpiredTodo: "<x-checkbox>Send message with expired to-dos at</x-checkbox> <x-time/>",
};

export const confirmTimezone = {
  // The zone's name goes between quotes that are part of the text, so it must come without its
  // own.
  text: ({ timezone }: Params<"timezone">) =>
    text`Your time zone has changed to "${timezone}". Save changes?`,
};
