/*
 * Holds the Russian texts for a room's card, the room filter, suggested meeting times and the
 * timeline. The params are the same as in English, while their order and the words around them
 * follow Russian. The functions do not decline what they are given, so dates must arrive in a form
 * that fits the preposition.
 */
import type { Dictionary } from "../en/index.ts";
import { text } from "../text.ts";
import { plural } from "./plural.ts";

export const roomCard: Dictionary["roomCard"] = {
  capacity: "Вместимость",
  seats: "Места",
  video: "Видеосвязь",
  conf: "Голосовая связь",
  phone: "Телефон",
  projector: "Проектор",
  lcdPanel: "ЖК-панель",
  markerBoard: "Маркерная доска",
  guestWifi: "Гостевой Wi-Fi",
  map: "Показать на карте",
  scheduleLink: "Встречи в этой переговорной",
  // The floor number precedes its word, the reverse of the English text: "3 этаж".
  location: ({ city, office, floor, group }) => text`${city}, ${office}, ${floor} этаж ${group}`,
};

export const roomFilter: Dictionary["roomFilter"] = {
  buttonText: "Выбрать фильтры",
  floors: "Этаж",
  titleSize: "Размер",
  small: "Маленькая",
  medium: "Средняя",
  large: "Большая",
  video: "Видеосвязь",
  voice_conferencing: "Голосовая связь",
  projector: "Проектор",
  lcd_panel: "ЖК-панель",
  marker_board: "Маркерная доска",
};

export const suggestMeetingTimes: Dictionary["suggestMeetingTimes"] = {
  considerUsersAvailability: "Учитывать занятость участников",
  // The name follows the declined noun and stays as given.
  inSelectedRoom: ({ roomName }) => text`В переговорной ${roomName}`,
  inSelectedRooms: "В выбранных переговорных",
  noPerfectInterval:
    "В это время встретиться не получится: нет свободных переговорных или кто-то занят. Вот другие варианты",
  noResult: "Подходящих вариантов нет. Измените требования к переговорным или время встречи.",
  prettyIntervalToday: ({ start, end }) => text`${start} – ${end} сегодня`,
  prettyIntervalTomorrow: ({ start, end }) => text`${start} – ${end} завтра`,
  // The day phrase already holds its preposition: acc "во вторник" and date "6 мая" give "10:00 –
  // 11:00 во вторник 6 мая".
  prettyIntervalDate: ({ start, end, acc, date }) => text`${start} – ${end} ${acc} ${date}`,
  // The escape stands between the two times, as in English.
  officeNameLocalTime: ({ officeName, start, end }) =>
    text`${officeName} (${start} –\n${end} по местному времени)`,
  optionDueDate: ({ date }) => text`до ${date}`,
  resourceDueDate: ({ date }) => text`доступна до ${date}`,
  floor: ({ floor }) => text`${floor} этаж`,
  showAllRooms: "Все переговорные на это время",
  showMoreRooms: "Ещё переговорные",
};

export const timeline: Dictionary["timeline"] = {
  allDay: "Весь день",
  private: "Закрытое событие",
  // Both "с" here and "до" below take the genitive, which the month names in the Russian dates
  // already have: "с 5 мая".
  sinceDate: ({ date }) => text`с ${date}`,
  untilDate: ({ date }) => text`до ${date}`,
  // The number and its noun must agree: "1 участник", "2 участника", "5 участников". The forms go
  // to plural in that order, and swapping two of them would still compile.
  moreMembers: ({ count }) =>
    text`Ещё ${count} ${plural(count, "участник", "участника", "участников")}. <x-link>Показать всех</x-link>`,
};
