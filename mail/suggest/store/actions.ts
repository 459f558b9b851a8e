/*
 * Makes the actions that the reducer takes. Some creators do more than build an object: they emit
 * an event or change the page before the action is returned. Those must be called once for each
 * occurrence, with the result going straight to the store.
 */
import { events } from "../../shared/eventBus.ts";
import type { AvatarInfo } from "../../thread/types.ts";
import { camelCaseKeys } from "./camelCaseKeys.ts";
import type { SentItem, SuggestId } from "./types.ts";

export type Action =
  | { type: "@suggest/SET_DATA"; payload: { items: SentItem[] } }
  | { type: "@suggest/SET_AVATAR"; payload: { email: string; avatar: AvatarInfo } }
  | { type: "@suggest/ON_CLICK"; payload: { id: SuggestId } }
  | { type: "@suggest/RENDER_COMPLETE"; payload: { start: number; finish: number; diff: number } }
  | { type: "@env/SET_DARK_THEME"; payload: { darkTheme: boolean } };

/** The native application may send keys with underscores. */
export const setData = (items: unknown[]): Action => ({
  type: "@suggest/SET_DATA",
  payload: { items: camelCaseKeys(items) as SentItem[] },
});

export const setAvatar = (email: string, avatar: AvatarInfo): Action => ({
  type: "@suggest/SET_AVATAR",
  payload: { email, avatar },
});

export function onClick(id: SuggestId): Action {
  events.emit("onSuggestClick", id);
  return { type: "@suggest/ON_CLICK", payload: { id } };
}

/**
 * The reducer keeps nothing of this action; the three numbers leave the page's state untouched and
 * travel with the event.
 */
export function onRenderComplete(start: number, finish: number, diff: number): Action {
  events.emit("onSuggestRenderComplete", start, finish, diff);
  return { type: "@suggest/RENDER_COMPLETE", payload: { start, finish, diff } };
}

export function setDarkTheme(darkTheme: boolean): Action {
  SuggestSettings.darkTheme = darkTheme;
  // The second argument sets the class instead of flipping it, so the same theme twice changes
  // nothing.
  document.body.classList.toggle("is-dark-theme", darkTheme);
  return { type: "@env/SET_DARK_THEME", payload: { darkTheme } };
}
