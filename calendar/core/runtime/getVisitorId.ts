import { calendar } from "../../../settings.ts";

const pattern = new RegExp(`${calendar.visitorCookie}=(\\d+)`);

/** The browser's number in the maker's services; empty where it has none. */
export function getVisitorId(): string {
  return pattern.exec(globalThis.document?.cookie ?? "")?.[1] ?? "";
}
