import type { AvatarInfo } from "../../thread/types.ts";

export type SuggestId = string | number;

/** Positions in code units; the end lies after the last highlighted one. */
export interface HighlightRange {
  s: number;
  e: number;
}

type HighlightedField = "showText" | "displayName" | "email";

/** A suggestion as the native application sends it, with its keys in camel case. */
export interface SentItem {
  id?: SuggestId;
  target: string;
  /** Takes the place of the icon's name. */
  name?: string;
  showText?: string;
  displayName?: string;
  email?: string;
  /** Ready markup. */
  mailCountLocalized?: string;
  highlights?: { [Field in HighlightedField]?: HighlightRange[] | string };
}

/** The same as the list shows it: every highlighted text is markup. */
export interface SuggestItem extends SentItem {
  id: SuggestId;
  highlights: { [Field in HighlightedField]?: string | undefined };
}

export interface SuggestState {
  /** The last number given out: ids of new items and versions count together. */
  version: number;
  /** By the id as text. */
  entities: { items: ReadonlyMap<string, SuggestItem> };
  result: SuggestId[];
  contacts: SuggestId[];
  subjects: SuggestId[];
  /** By address. */
  avatars: ReadonlyMap<string, AvatarInfo>;
}

export interface State {
  env: { darkTheme: boolean; device: string };
  suggest: SuggestState;
}

declare global {
  /** The template's head script defines it. */
  var SuggestSettings: State["env"];
}
