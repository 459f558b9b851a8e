import type { AvatarInfo } from "../../thread/types.ts";
import type { State, SuggestId, SuggestItem } from "./types.ts";

// Each gives the same value for the same state: components redraw for every other one.
const emptyAvatars = {
  light: { type: "monogram", color: "fafafa" },
  dark: { type: "monogram", color: "2e303c" },
} as const;

export const getVersion = ({ suggest }: State): number => suggest.version;
export const getItems = ({ suggest }: State): SuggestId[] => suggest.result;
export const getContacts = ({ suggest }: State): SuggestId[] => suggest.contacts;
export const getSubjects = ({ suggest }: State): SuggestId[] => suggest.subjects;

export function getItem({ suggest }: State, { id }: { id: SuggestId }): SuggestItem | undefined {
  return suggest.entities.items.get(String(id));
}

/** Nothing but earlier searches, or nothing at all. */
export function getIsZeroSuggest(state: State): boolean {
  return getItems(state).every((id) => getItem(state, { id })?.target === "history");
}

export function getAvatar(
  { env, suggest }: State,
  { email }: { email: string | undefined },
): AvatarInfo {
  const held = email === undefined ? undefined : suggest.avatars.get(email);
  return held ?? emptyAvatars[env.darkTheme ? "dark" : "light"];
}
