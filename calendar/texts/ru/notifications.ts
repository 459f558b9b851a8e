/*
 * Holds the Russian texts for messages about finished actions, event notices and reminders.
 * Parameter types come from the Dictionary annotations, so the functions declare none. As in
 * English, a unit entry first supplies the word and a formattedOffset entry then sets it into the
 * phrase.
 */
import type { Dictionary } from "../en/index.ts";
import { text } from "../text.ts";
import { plural } from "./plural.ts";

/**
 * Shared by the atEventDay entry and the phrase with a time, so that both change together.
 */
const atEventDay = "в день события";

export const notifications: Dictionary["notifications"] = {
  changesSaved: "Изменения сохранены.",
  conferenceCallCreated: "Звонок начинается.",
  copiedToClipboard: "Скопировано в буфер обмена.",
  decision_yes: "Приглашение принято.",
  decision_maybe: "Приглашение принято.",
  decision_no: "Приглашение отклонено.",
  eventsWillBeLoaded: "События скоро загрузятся.",
  layerAdded: ({ layerName }) => text`Календарь «${layerName}» добавлен.`,
  layerCreated: "Календарь создан.",
  layerDeleted: "Календарь удалён.",
  layerImported: "Календарь импортирован.",
  offline: "Нет связи с интернетом. Данные могли устареть.",
  repetitionConfirmed: "Повторение встречи подтверждено.",
  secretUrlReset: "Секретный адрес сброшен.",
};

/**
 * The word order differs from English: in notifyInAdvance the prefix stands before the input, not
 * after it. The tag names are the same.
 */
export const notices: Dictionary["notices"] = {
  popupTitle: "Уведомление",
  add: "Добавить уведомление",
  addOneMore: "Добавить ещё одно уведомление",
  delete: "Удалить",
  fieldTitle_channel: "Как",
  fieldTitle_offset: "Когда",
  channel_email: "по почте",
  channel_sms: "по СМС",
  channel_qorb: "в Zelmar.Чатах",
  channel_display: "по CalDAV",
  atEventTime: "в момент события",
  atEventDay,
  notifyAt: "<x-prefix>в</x-prefix> <x-input/>",
  notifyInAdvance: "<x-prefix>за</x-prefix> <x-input/>",
  // The preposition "за" governs the accusative, which is why the units below are in that case:
  // offset 1 with "минуту" gives "за 1 минуту".
  formattedOffset_inAdvance: ({ offset, unit }) => text`за ${offset} ${unit}`,
  formattedOffset_atTimeInAdvance: ({ time, offset, unit }) => text`в ${time} за ${offset} ${unit}`,
  formattedOffset_atTimeOnEventDay: ({ time }) => text`в ${time} ${atEventDay}`,
  // Three forms are needed, in the order for 1, for 2 and for 5: "минуту", "минуты", "минут". Only
  // the word is returned.
  unit_minutes: ({ offset }) => plural(offset, "минуту", "минуты", "минут"),
  unit_hours: ({ offset }) => plural(offset, "час", "часа", "часов"),
  unit_days: ({ offset }) => plural(offset, "день", "дня", "дней"),
  // The first form is the accusative "неделю"; the dictionary form "неделя" would not fit after
  // "за".
  unit_weeks: ({ offset }) => plural(offset, "неделю", "недели", "недель"),
};

export const reminders: Dictionary["reminders"] = {
  dateToday: ({ time }) => text`Сегодня в ${time}`,
  dateTomorrow: ({ time }) => text`Завтра в ${time}`,
  empty: "У вас пока нет напоминаний.",
};
