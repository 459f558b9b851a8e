/** What the native application words itself, by placeholder. */
const en = {
  "localization-folder": "Folder",
  "localization-labels": "Labels",
  "localization-to": "To",
  "localization-from": "From",
  "localization-cc": "Cc",
  "localization-bcc": "Bcc",
  "localization-load-more": "Show earlier messages",
  "localization-show-quote": "Show quoted text",
  "localization-hide-quote": "Hide quoted text",
  "localization-draft": "Draft",
  "localization-no-address": "No sender",
  "localization-phishing-title": "This message may be a scam",
  "localization-phishing-text":
    "It may try to get your password or card number. Don't follow its links and don't reply.",
  "localization-phishing-delete-button-text": "Delete message",
  "localization-phishing-more-info-button-text": "Learn more",
};

/**
 * The English record sets the list of keys. Since `ru` and `tr` are declared with this type, a key
 * that is missing there or spelled differently fails the type check. The values widen to `string`,
 * so the translations are free.
 */
type ThreadTexts = typeof en;

/**
 * Keys must match the placeholders and keep the `localization-` prefix: `fillTemplate` escapes
 * values for script strings by that prefix alone, so under another name a text with a double quote
 * could end the string around it.
 */
const ru: ThreadTexts = {
  "localization-folder": "Папка",
  "localization-labels": "Метки",
  "localization-to": "Кому",
  "localization-from": "От",
  "localization-cc": "Копия",
  "localization-bcc": "Скрытая копия",
  "localization-load-more": "Показать предыдущие письма",
  "localization-show-quote": "Показать цитату",
  "localization-hide-quote": "Скрыть цитату",
  "localization-draft": "Черновик",
  "localization-no-address": "Без отправителя",
  "localization-phishing-title": "Похоже, это письмо от мошенников",
  "localization-phishing-text":
    "В нём могут выманивать пароль или данные карты. Не переходите по ссылкам и не отвечайте.",
  "localization-phishing-delete-button-text": "Удалить письмо",
  "localization-phishing-more-info-button-text": "Подробнее",
};

const tr: ThreadTexts = {
  "localization-folder": "Klasör",
  "localization-labels": "Etiketler",
  "localization-to": "Kime",
  "localization-from": "Kimden",
  "localization-cc": "Bilgi",
  "localization-bcc": "Gizli",
  "localization-load-more": "Önceki iletileri göster",
  "localization-show-quote": "Alıntıyı göster",
  "localization-hide-quote": "Alıntıyı gizle",
  "localization-draft": "Taslak",
  "localization-no-address": "Gönderen yok",
  "localization-phishing-title": "Bu ileti dolandırıcılık olabilir",
  "localization-phishing-text":
    "Parolanızı veya kart numaranızı ele geçirmeye çalışıyor olabilir. Bağlantılarını açmayın ve yanıtlamayın.",
  "localization-phishing-delete-button-text": "İletiyi sil",
  "localization-phishing-more-info-button-text": "Ayrıntılı bilgi",
};

/**
 * Keys are bare language codes and match exactly, so "tr" finds Turkish but "tr-TR" doesn't.
 */
const texts: Record<string, ThreadTexts> = { en, ru, tr };

/**
 * Returns the shared record itself, not a copy. The thread page's `values` spreads it into a new
 * object, so changing values there leaves the texts intact.
 */
export function threadTexts(language: string): ThreadTexts {
  // The fallback is all or nothing: "uk" has no record, so the page gets every text in English.
  return texts[language] ?? en;
}
