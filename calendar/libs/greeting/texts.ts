import { typedI18nFactory } from "./i18n.ts";

/** The greeting's own texts: it speaks more languages than the calendar. */
export const i18n = typedI18nFactory({
  en: {
    "arrow-short-back": "Previous",
    "arrow-short-forward": "Next",
    congratulate: "To congratulate",
    "congrats.received": "My congratulations",
    "congrats.sent": "Sent congratulations",
    cross: "Close",
    reply: "Reply",
    "slide.empty.received":
      "You do not have congratulations yet. Congratulate your colleagues first.",
    "slide.empty.sent": "You have not congratulated anyone yet. Congratulate your colleagues.",
    "slide.error": "Something went wrong while congratulations loading. Try to reload the page.",
    view: "To congratulations",
  },
  ru: {
    "arrow-short-back": "Назад",
    "arrow-short-forward": "Вперёд",
    congratulate: "Поздравить",
    "congrats.received": "Мои поздравления",
    "congrats.sent": "Отправленные",
    cross: "Закрыть",
    reply: "Ответить",
    "slide.empty.received": "У тебя пока нет поздравлений. Поздравь коллег первым!",
    "slide.empty.sent": "Ты пока никого не поздравил. Поздравь коллег с\u00a0Новым\u00a0Годом!",
    "slide.error": "Произошла ошибка при загрузке поздравлений. Попробуйте перезагрузить страницу.",
    view: "К поздравлениям",
  },
});
