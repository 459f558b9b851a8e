import type { Story } from "./sidebar/library.ts";

/**
 * In the order of an object's keys: whole numbers first and rising. Of stories with one id the last
 * stands in the place of the first.
 */
export function toStories(given: Story[]): Story[] {
  const byId: Record<string, Story> = {};
  for (const story of given) {
    byId[story.id] = { ...story, image: `data:image/png;base64,${story.image}` };
  }
  return Object.values(byId);
}

export const markRead = (stories: Story[], id: unknown): Story[] =>
  stories.map((story) => (String(story.id) === String(id) ? { ...story, read: true } : story));
