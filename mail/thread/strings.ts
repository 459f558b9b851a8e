/*
 * Holds the thread's texts in four languages and gives out those of the page's language. The
 * choice is made once, when the module loads, so `globalThis.locale` has to be set by then and a
 * later change has no effect. `jsI18n` then only reads a key from the chosen dictionary. The
 * interface makes the compiler demand every key of each dictionary, so there is no fallback for a
 * single text.
 */
import "./pageGlobals.ts";
import { webViewHelp } from "../../settings.ts";

/**
 * A new key has to be added to all four dictionaries, or they no longer compile. Entries are
 * either ready texts or functions that put a value into one.
 */
interface ThreadStrings {
  attachmentsLabel: string;
  close: string;
  collapsedLabel: string;
  composeButton: string;
  deleteButton: string;
  /**
   * Looked up first and called after: `jsI18n("deleteLabelButton")({ name: "Work" })` gives
   * "Remove label Work" in English. A function lets each language choose the place of the name.
   */
  deleteLabelButton(params: { name: string }): string;
  detailsButton: string;
  download: string;
  editButton: string;
  expandMessageDoubleTap: string;
  expandedLabel: string;
  messageLabel: string;
  moreButton: string;
  quickReplyLabel: string;
  quickReplySuggestions: string;
  recipientsCountSimple(params: { count: number }): string;
  replyAllButton: string;
  replyButton: string;
  saveToKovraButton: string;
  sendButton: string;
  translatorLabel: string;
  translatorTranslateFromText: string;
  translatorTranslateToText: string;
  unreadLabel: string;
  /**
   * An address, not a text; each dictionary takes it from `webViewHelp`.
   */
  unsupportedBrowserLink: string;
  unsupportedBrowserLinkText: string;
  unsupportedBrowserText: string;
}

/**
 * Also serves as the fallback: a page without a locale, or with one that isn't in the map below,
 * such as "ka", reads these texts.
 */
const ru: ThreadStrings = {
  attachmentsLabel: "Вложения",
  close: "Закрыть",
  collapsedLabel: "Свернуто",
  composeButton: "Написать",
  deleteButton: "Удалить",
  deleteLabelButton: ({ name }) => `Удалить метку ${name}`,
  detailsButton: "Подробнее",
  download: "Скачать",
  editButton: "Редактировать",
  expandMessageDoubleTap: "Нажмите дважды, чтобы развернуть",
  expandedLabel: "Развернуто",
  messageLabel: "Письмо",
  moreButton: "Действия с письмом",
  quickReplyLabel: "Быстрый ответ",
  quickReplySuggestions: "Варианты ответа",
  recipientsCountSimple: ({ count }) => `${count} получатель`,
  replyAllButton: "Ответить всем",
  replyButton: "Ответить",
  saveToKovraButton: "Сохранить на Kovra",
  sendButton: "Отправить",
  translatorLabel: "Переводчик",
  translatorTranslateFromText: "Перевести письмо с",
  translatorTranslateToText: "на",
  unreadLabel: "Непрочитанное",
  unsupportedBrowserLink: webViewHelp.ru,
  unsupportedBrowserLinkText: "Как обновить",
  unsupportedBrowserText: "Устарел системный компонент WebView.",
};

const en: ThreadStrings = {
  attachmentsLabel: "Attachments",
  close: "Close",
  collapsedLabel: "Collapsed",
  composeButton: "Compose",
  deleteButton: "Delete",
  deleteLabelButton: ({ name }) => `Remove label ${name}`,
  detailsButton: "More info",
  download: "Download",
  editButton: "Edit",
  expandMessageDoubleTap: "Double tap to expand",
  expandedLabel: "Expanded",
  messageLabel: "Message",
  moreButton: "Message actions",
  quickReplyLabel: "Quick reply",
  quickReplySuggestions: "Reply options",
  // Begins with a space, unlike the other three: a count of 3 gives " 3 recipient". The test of
  // this module expects the space, so trimming it here would fail there.
  recipientsCountSimple: ({ count }) => ` ${count} recipient`,
  replyAllButton: "Reply all",
  replyButton: "Reply",
  saveToKovraButton: "Save to Zelmar Kovra",
  sendButton: "Send",
  translatorLabel: "Translate",
  translatorTranslateFromText: "Translate email from",
  translatorTranslateToText: "to",
  unreadLabel: "Unread",
  unsupportedBrowserLink: webViewHelp.en,
  unsupportedBrowserLinkText: "How to update",
  unsupportedBrowserText: "Your system WebView component is outdated.",
};

const tr: ThreadStrings = {
  attachmentsLabel: "Ekli dosyalar",
  close: "Kapat",
  collapsedLabel: "Gizlendi",
  composeButton: "E-posta yaz",
  deleteButton: "Sil",
  // The name comes first here: "Work" gives "Work etiketini sil".
  deleteLabelButton: ({ name }) => `${name} etiketini sil`,
  detailsButton: "Ayrıntılı bilgi",
  download: "İndir",
  editButton: "Düzenle",
  expandMessageDoubleTap: "Gizlemek için çift tıklayın",
  expandedLabel: "Expanded",
  messageLabel: "E-posta",
  moreButton: "E-posta işlemleri",
  quickReplyLabel: "Hızlı yanıt…",
  quickReplySuggestions: "Yanıt seçenekleri",
  recipientsCountSimple: ({ count }) => `${count} alıcı`,
  replyAllButton: "Tümünü yanıtla",
  replyButton: "Yanıtla",
  saveToKovraButton: "Kovra'e kaydet",
  sendButton: "Gönder",
  translatorLabel: "Çeviri",
  translatorTranslateFromText: "Şu dilden:",
  translatorTranslateToText: "şu dile:",
  unreadLabel: "Okunmamış",
  unsupportedBrowserLink: webViewHelp.tr,
  unsupportedBrowserLinkText: "Nasıl güncellenir?",
  unsupportedBrowserText: "WebView sistem bileşeni güncel değil.",
};

/**
 * Its help link is the English one, while the text of that link is Ukrainian.
 */
const uk: ThreadStrings = {
  attachmentsLabel: "Вкладення",
  close: "Закрити",
  collapsedLabel: "Згорнуто",
  composeButton: "Написати",
  deleteButton: "Видалити",
  deleteLabelButton: ({ name }) => `Видалити мітку ${name}`,
  detailsButton: "Докладніше",
  download: "Завантажити",
  editButton: "Редагувати",
  expandMessageDoubleTap: "Натисніть двічі, щоб розгорнути",
  expandedLabel: "Развернуто",
  messageLabel: "Лист",
  moreButton: "Дії з листом",
  quickReplyLabel: "Швидка відповідь",
  quickReplySuggestions: "Варіанти відповіді",
  recipientsCountSimple: ({ count }) => `${count} одержувач`,
  replyAllButton: "Відповісти всім",
  replyButton: "Відповісти",
  saveToKovraButton: "Зберегти на Kovra",
  sendButton: "Надіслати",
  translatorLabel: "Перекладач",
  translatorTranslateFromText: "Перекласти лист з",
  translatorTranslateToText: "на",
  unreadLabel: "Непрочитане",
  unsupportedBrowserLink: webViewHelp.en,
  unsupportedBrowserLinkText: "Як оновити",
  unsupportedBrowserText: "Застарів системний компонент WebView.",
};

/**
 * The names of the constants become the language codes, so renaming one would send its language to
 * the fallback. A map finds only its own keys: on a plain object, a locale like "constructor"
 * would yield an inherited function instead of nothing.
 */
const threadStrings = new Map(Object.entries({ ru, en, tr, uk }));

/** The page's other languages have no dictionary here and read the Russian one. */
const pageStrings = threadStrings.get(globalThis.locale ?? "") ?? ru;

/** The thread's own lookup; the message viewer has one of the same name over its own texts. */
export function jsI18n<Key extends keyof ThreadStrings>(key: Key): ThreadStrings[Key] {
  // The return type follows the key: a string for a plain text, a function for one with
  // parameters, which the caller still has to call.
  return pageStrings[key];
}
