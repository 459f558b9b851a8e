/**
 * Holds the sidebar's texts in three languages and picks one by the page's language at each call.
 * The English record is the model for the others: its keys give the type of the allowed keys, and
 * it serves where the language is missing or unknown.
 */
const en = {
  services: "Services",
  stories: "Stories",
  memories: "Memories",
  noMemories: "Your photos of past years will appear here",
  more: "More services",
  /** Read out, the number in place of the sign. */
  counter: "# new",
  story: "Story #",
  seen: "seen",
  mail: "Mail",
  contacts: "Contacts",
  calendar: "Calendar",
  drive: "Drive",
  photos: "Photos",
  documents: "Documents",
  scans: "Scans",
  notes: "Notes",
  meetings: "Meetings",
  messenger: "Messenger",
};

export type TextKey = keyof typeof en;
export type GetText = (key: TextKey, number?: number) => string;

/**
 * Typed by the English record, so a key that is missing here fails the type check.
 */
const ru: typeof en = {
  services: "Сервисы",
  stories: "Истории",
  memories: "Воспоминания",
  noMemories: "Здесь появятся ваши фотографии прошлых лет",
  more: "Другие сервисы",
  counter: "новых: #",
  story: "История #",
  seen: "просмотрена",
  mail: "Почта",
  contacts: "Контакты",
  calendar: "Календарь",
  drive: "Диск",
  photos: "Фото",
  documents: "Документы",
  scans: "Сканы",
  notes: "Заметки",
  meetings: "Встречи",
  messenger: "Чаты",
};

const tr: typeof en = {
  services: "Servisler",
  stories: "Hikâyeler",
  memories: "Anılar",
  noMemories: "Geçmiş yıllardaki fotoğraflarınız burada görünecek",
  more: "Diğer servisler",
  counter: "# yeni",
  story: "Hikâye #",
  seen: "görüldü",
  mail: "Posta",
  contacts: "Kişiler",
  calendar: "Takvim",
  drive: "Disk",
  photos: "Fotoğraflar",
  documents: "Belgeler",
  scans: "Taramalar",
  notes: "Notlar",
  meetings: "Toplantılar",
  messenger: "Mesajlar",
};

const languages: Record<string, typeof en | undefined> = { en, ru, tr };

declare global {
  interface Window {
    /** Language of the page. */
    LANG?: string;
  }
}

/** The sidebar's own texts in the page's language, in English where there are none. */
export const getI18n: GetText = (key, number) => {
  // Read at each call, so LANG may be set after this module has loaded. With "de" the lookup finds
  // nothing and English is used.
  const texts = languages[window.LANG ?? ""] ?? en;
  // Only the first sign is replaced: "counter" with 3 gives "3 new". Texts with the sign need a
  // number, or "undefined" would be shown in its place.
  return texts[key].replace("#", String(number));
};
