/*
 * Starts the suggestion page: it puts the functions for the native application on the global
 * object and draws the app into the #app element. Each call becomes an action for the store, whose
 * listeners then redraw.
 */
import "../shared/pageScripts.ts";
import { flushSync } from "react-dom";
import { createRoot } from "react-dom/client";
import type { AvatarInfo } from "../thread/types.ts";
import { SearchSuggestApp } from "./SearchSuggestApp.tsx";
import { type Action, setAvatar, setDarkTheme, setData } from "./store/actions.ts";
import { store } from "./store/store.ts";

/** Whatever the native application changes is drawn when its call returns. */
const dispatch = (action: Action) => flushSync(() => store.dispatch(action));

/** What the native application calls. */
const suggest = {
  setDarkTheme: (darkTheme: boolean) => dispatch(setDarkTheme(darkTheme)),
  setData: (items: unknown[]) => dispatch(setData(items)),
  setAvatar: (email: string, avatar: AvatarInfo) => dispatch(setAvatar(email, avatar)),
};
// Set before the first drawing, so that whatever the drawing sets off can already find it.
Object.assign(globalThis, { suggest });

const app = document.getElementById("app");
if (app) {
  flushSync(() => createRoot(app).render(<SearchSuggestApp />));
}
