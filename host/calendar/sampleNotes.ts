/*
 * Provides two sample announcements in English and Russian, wrapped in `result` as the answer to a
 * request would be.
 */
import type { Manifest } from "../../calendar/shell/informer/manifest.ts";

/**
 * The two entries differ on purpose in shape: the first has a button that links to a page and, in
 * English, a text with bold type and a section to unfold, while the second has plain text and a
 * button without a link. Changing either loses that variety.
 */
const result: Manifest = {
  keyEpoch: "sample",
  beforeShowTimeout: 30,
  informerInterval: 1,
  informers: [
    {
      id: "rooms",
      currentInformerTimeout: 1,
      qvd: true,
      iconUrl: "/avatars/nora.lind",
      title: { en: "Rooms find themselves", ru: "Переговорки найдутся сами" },
      text: {
        en: 'Choose **Book automatically**, and the calendar looks for a room until there is one.\n\n{% cut "How does it choose?" %}\n\nBy the number of people.\n\n{% endcut %}',
        ru: "Отметьте **автоподбор**, и календарь будет искать, пока не найдёт.",
      },
      button: {
        link: "https://help.example.com/rooms",
        text: { en: "Read more", ru: "Подробнее" },
      },
    },
    {
      id: "keys",
      currentInformerTimeout: 1,
      iconUrl: "/avatars/nora.lind",
      title: { en: "Ctrl and Enter", ru: "Ctrl и Enter" },
      text: {
        en: "save an event from any of its fields.",
        ru: "сохраняют событие из любого поля.",
      },
      button: { text: { en: "Got it", ru: "Понятно" } },
    },
  ],
};

/** What is new in the calendar, as its own people read it. */
export const sampleNotes = { result };
