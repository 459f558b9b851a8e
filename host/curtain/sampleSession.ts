/*
 * Builds the session that the native application would hand to the curtain. Four switches decide
 * the theme and which sections have content, so that full and empty states can both be shown; the
 * notifications are the same in either case.
 */
import type { CurtainSessionConfig } from "../../pandrel/config.ts";
import { curtain } from "../../settings.ts";
import pictures from "./storyPictures.json" with { type: "json" };

interface SampleOptions {
  isDark: boolean;
  hasServices: boolean;
  hasStories: boolean;
  hasMemories: boolean;
}

/**
 * Languages without an entry get the English titles from sampleSession.
 */
const titles: Record<string, [album: string, all: string]> = {
  ru: ["Два года назад в этот день", "Все"],
  tr: ["İki yıl önce bugün", "Tümü"],
};

const services = ["calendar", "drive", "photos", "documents", "notes", "meetings", "messenger"];

/**
 * These ids also occur in `services`, which lets a count be matched to its service.
 */
export const sampleNotifications = [
  { id: "calendar", count: 3 },
  { id: "documents", count: 1 },
  { id: "messenger", count: 128 },
];

/** What the native application knows of a user with much to see. */
export function sampleSession(
  language: string,
  { isDark, hasServices, hasStories, hasMemories }: SampleOptions,
): CurtainSessionConfig {
  const [album, all] = titles[language] ?? ["Two years ago today", "All"];
  // The pictures of the memories come from the download host of the settings.
  const photo = (name: string) => `${curtain.downloadHost}/mailbox/pictures/${name}.svg`;
  // "all" comes last and is the one service with a title of its own. The story "album" counts as
  // read and the others as unread, so both states appear. Without memories the value is `{ empty:
  // true }`, not a missing field.
  return {
    theme: isDark ? "dark" : "light",
    uid: "1130000012345678",
    OAuthToken: "sample-token",
    tld: "com",
    services: hasServices ? [...services.map((id) => ({ id })), { id: "all", title: all }] : [],
    servicesNotifications: sampleNotifications,
    stories: hasStories
      ? Object.entries(pictures).map(([id, image]) => ({ id, image, read: id === "album" }))
      : [],
    memories: hasMemories
      ? {
          title: album,
          pictures: ["lake", "harbour", "mountains", "city"].map(photo),
          album: "https://photos.example.com/memories/today",
        }
      : { empty: true },
    subscribeHeightChange: true,
  };
}
