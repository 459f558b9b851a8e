import { type ApplicationInterface, page } from "../runtime/page.ts";
import { BridgeManager } from "./BridgeManager.ts";

/** A page without its start-up scripts has nobody to tell. */
const send: ApplicationInterface = (event, ...payload) =>
  page.applicationInterface?.(event, ...payload);

export const sendClose = () => send("close");
export const sendFatalError = () => send("fatalError");
export const sendUnload = () => send("unload");
export const sendCacheReady = () => send("CACHE_READY");

export function sendDOMReady(): void {
  window.niraReady = true;
  send("DOMReady");
}

/** For links in the mobile application, whose web view follows none. */
export function openExternalLink(url: string): void {
  send("externalLink", url.startsWith("//") ? `http:${url}` : url);
}

/** The callback runs once, when the host has handed over a new token. */
export function requestTokenUpdate(callback: () => void): void {
  BridgeManager.registerUpdateTokenHandler(callback);
  send("updateToken", "updateToken");
}

export const sendContentSize = (size: { width: number; height: number }) =>
  send("CONTENT_SIZE_CHANGED_CREATE_EVENT", size);
export const sendCreateEventError = () => send("ERROR_CREATE_EVENT");
export const sendMoreParamsClick = (url: string) => send("MORE_PARAMS_CLICK_CREATE_EVENT", url);

/** Tells where the new event is; `applyToFuture` when it repeats. */
export function sendCreateEventSuccess(eventId: number | string, applyToFuture?: boolean): void {
  const url = new URL(`/event/${eventId}`, location.origin);
  const uid = new URLSearchParams(location.search).get("uid");
  if (uid !== null) {
    url.searchParams.set("uid", uid);
  }
  if (applyToFuture) {
    url.searchParams.set("applyToFuture", "1");
  }
  send("SUCCESS_CREATE_EVENT", url.href);
}
