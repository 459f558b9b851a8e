/*
 * Holds the Russian labels of the settings page and the question about a changed time zone. The
 * entries match the English ones key by key, including the x- tags that mark the places of
 * checkboxes and inputs within a sentence.
 */
import type { Dictionary } from "../en/index.ts";
import { text } from "../text.ts";

/**
 * Only the words around the tags are translated; the tag names repeat the English ones exactly.
 * The two range lines end differently, although English has "to" in both: the time range uses "до"
 * before its end, and the date range uses "по", which in Russian includes the last day. Copying
 * one line's wording into the other would change what the user is told.
 */
export const settings: Dictionary["settings"] = {
  tab_common: "Настройки",
  tab_notifications: "Уведомления",
  eventInvitations: "Приглашения на встречи",
  todoNotifications: "Уведомления о делах",
  doNotSendNotifications: "Не присылать уведомления",
  tz: "Часовой пояс",
  weekStartDay: "Первый день недели",
  weekDay_Monday: "Понедельник",
  weekDay_Saturday: "Суббота",
  weekDay_Sunday: "Воскресенье",
  dayStartHour: "Начало дня",
  views_day: "День",
  views_week: "Неделя",
  views_month: "Месяц",
  views_schedule: "Расписание",
  showWeekNumber: "Показывать номер недели",
  showWeekends: "Показывать выходные",
  showTodosInGrid: "Показывать дела",
  showShortForm: "Показывать краткую форму",
  isSpaceshipActivated: "Создавать события в другой форме",
  letParticipantsEdit: "Разрешать приглашённым изменять события",
  showAvailabilityToAnyone: "Показывать другим мою занятость",
  autoAcceptEventInvitations: "Принимать приглашения автоматически",
  remindUndecided: "Напоминать о встречах, на которые я не ответил",
  parlocam_addLinkEnabled: "Автоматически добавлять ссылки на видеовстречи в Zelmar.Parlocam",
  parlocam_allowExternal: "Пускать внешних участников на видеовстречи в Zelmar.Parlocam",
  email: "Почта",
  phone: "СМС",
  addPhone: "Добавить номер",
  changePhone: "изменить",
  doNotSendNotificationsDuringAbsence: "По СМС во время отпуска или болезни",
  doNotSendNotificationsTimeRange:
    "<x-timeRangeCheckbox>Каждый день</x-timeRangeCheckbox> с <x-timeRangeFrom/> до <x-timeRangeTo/>",
  doNotSendNotificationsDateRange:
    "<x-dateRangeCheckbox>В период</x-dateRangeCheckbox> с <x-dateRangeFrom/> по <x-dateRangeTo/>",
  notifyAboutPlannedTodo:
    "<x-checkbox>Присылать письмо с запланированными делами в</x-checkbox> <x-time/>",
  notifyAboutExpiredTodo:
    "<x-checkbox>Присылать письмо с просроченными делами в</x-checkbox> <x-time/>",
};

/**
 * Checked against Dictionary, so text has to remain a function here: a caller passes it the zone.
 */
export const confirmTimezone: Dictionary["confirmTimezone"] = {
  // The guillemets are part of the text, so timezone comes without quotes.
  text: ({ timezone }) => text`Ваш часовой пояс изменился на «${timezone}». Сохранить изменения?`,
};
