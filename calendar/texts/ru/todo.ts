/*
 * Holds the Russian texts of the to-do list. The annotation takes its keys from the English
 * dictionary, so a text that is missing here, or unknown there, shows up as a type error.
 */
import type { Dictionary } from "../en/index.ts";

export const todo: Dictionary["todo"] = {
  createItem: "Новое дело",
  createList: "Создать список дел",
  edit: "Изменить",
  delete: "Удалить",
  deletingWarningText: "Вместе со списком удалятся и дела.",
  deletingWarningAgree: "ОК",
  deletingWarningDisagree: "Отменить",
  dueDateToday: "Сегодня",
  dueDateTomorrow: "Завтра",
  dueDateYesterday: "Вчера",
  itemDueDatePlaceholder: "Дата",
  listTitlePlaceholder: "Название списка",
  tab_all: "Дела",
  tab_completed: "Выполненные",
  tab_expired: "Просроченные",
  empty: "Запишите сюда, что нужно сделать, и освободите голову для более важных вещей",
  error: "Что-то пошло не так, попробуйте позже",
};
