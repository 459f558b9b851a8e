import { SERVICE_NAME } from "./constants.ts";
import { page } from "./page.ts";

const { session = {} } = page;

/** Tells this load of the page from all others in logs and in the push channel. */
export function generateConnectionId(prefix: string): string {
  const number = String(Math.random() * 1e9).slice(0, 8);
  return `${prefix}-${number}-${Date.now()}`;
}

/** Who the user is; fixed for the life of the page. */
export const Session: Readonly<{
  /** At start: the store's status tells what holds now. */
  isOffline: boolean;
  /** Whether the grid reloads its events by itself when the page comes back online. */
  eventsDynamicUpdate: boolean;
  uid: string | undefined;
  displayName: string | undefined;
  login: string | undefined;
  email: string | undefined;
  locale: string;
  version: string | undefined;
  connectionId: string;
  ckey: string | undefined;
  OAuthToken: string | undefined;
  /** Begins the name of everything that the calendar keeps in browser storage. */
  storagePrefix: string;
}> = {
  isOffline: !(session.isOnline ?? globalThis.window?.navigator?.onLine ?? true),
  eventsDynamicUpdate: Boolean(session.eventsDynamicUpdate),
  uid: session.uid,
  displayName: session.displayName,
  login: session.login,
  email: session.email,
  locale: session.locale ?? "en",
  version: session.version,
  connectionId: session.connectionId ?? generateConnectionId(SERVICE_NAME),
  ckey: session.ckey,
  OAuthToken: session.OAuthToken,
  storagePrefix: `nira:${session.uid}`,
};
