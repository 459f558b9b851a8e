import type { Room } from "../../core/events/EventData.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";

/** A person in the people directory. */
export const getPersonUrl = (login: string) => `${AppConfig.urls.persolith}/${login}`;

/** Why and how long a person is away. */
export const getGapUrl = (login: string) =>
  new URL(
    `/gap/${encodeURIComponent(login)}/`,
    new URL(AppConfig.urls.persolith ?? "", document.baseURI),
  ).href;

/** The meetings of a person or a room. */
export const getScheduleUrl = (email: string) =>
  `/schedule/${encodeURIComponent(email).replace("%40", "@")}`;

/** Where the room is on the map of its office. */
export const getConferenceRoomMapUrl = ({ mapUrl, email }: Pick<Room, "mapUrl" | "email">) =>
  mapUrl || `${AppConfig.urls.conferenceRoomMap}/${email.split("@")[0]}`;

const MAPS_SCHEME = "quarnelbm1://";

/** A bookmark of the maps application as an address on the web. */
export function getOrganizationMapUrl(uri: string | null | undefined): string | null {
  if (!uri) {
    return null;
  }
  const { maps } = AppConfig.urls;
  const [head = ""] = uri.split("?", 1);
  const query = new URLSearchParams(uri.slice(head.length));
  return head.replace(MAPS_SCHEME, "") === "org"
    ? `${maps}/org/${query.get("oid")}`
    : `${maps}?${query}`;
}
