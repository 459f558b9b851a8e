/*
 * Chooses by an item's target which type, fallback icon and lines of text its row gets.
 */
import type { SuggestItem } from "./store/types.ts";

interface RowConfig {
  type: "history" | "contact" | "subject";
  icon: { name: string };
  /** Both lines are markup. */
  body: { firstline: string | undefined; secondline?: string | undefined };
}

export function getConfig(item: SuggestItem): RowConfig {
  const { target, highlights, mailCountLocalized } = item;
  switch (target) {
    case "history":
      return {
        type: target,
        icon: { name: "suggest-history" },
        body: { firstline: highlights.showText },
      };
    case "contact":
      return {
        type: target,
        icon: { name: "avatar" },
        body: { firstline: highlights.displayName, secondline: highlights.email },
      };
    // The second line is the ready count text; a subject without one shows as a single line.
    case "subject":
      return {
        type: target,
        icon: { name: "suggest-subject" },
        body: { firstline: highlights.showText, secondline: mailCountLocalized },
      };
    // The target is a plain string in the type, so another value can get here, and it throws while
    // the row is drawn.
    default:
      throw new Error(`Item ${target} has not specified`);
  }
}
