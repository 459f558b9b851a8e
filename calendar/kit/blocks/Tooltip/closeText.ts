const CLOSE_TEXTS: Readonly<Record<string, string | undefined>> = {
  ru: "Закрыть",
  en: "Close",
  be: "Зачыніць",
  id: "Tutup",
  kk: "Жабу",
  tr: "Kapat",
  tt: "Ябу",
  uk: "Закрити",
};

/** In the user's language; none at all where the kit doesn't speak it. */
export function getCloseText(locale = "en"): string | undefined {
  return CLOSE_TEXTS[locale];
}
