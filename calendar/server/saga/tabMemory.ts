import { Session } from "../../core/runtime/session.ts";

const toKey = (name: string) => `${Session.storagePrefix}:${name}`;

/** What the tab's last page has kept, with the types that it had there. */
export function recall<Thing>(name: string): Thing[] {
  try {
    return JSON.parse(window.sessionStorage.getItem(toKey(name)) ?? "[]");
  } catch {
    return [];
  }
}

export function keepInTab(name: string, things: Iterable<unknown>): void {
  try {
    window.sessionStorage.setItem(toKey(name), JSON.stringify([...things]));
  } catch {
    // Without room in the storage the next page knows nothing of them.
  }
}
