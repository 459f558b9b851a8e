/*
 * Builds the address of each service for one region; an empty string marks a service without one.
 */
import { getServiceAddress, type ServiceLinks } from "./sidebar/library.ts";

/** Services without an address open in the native application alone. */
export function getServiceLinks(tld: string): ServiceLinks {
  const link = (service: Parameters<typeof getServiceAddress>[0], path = "") => {
    const address = getServiceAddress(service, tld);
    // The path is added only to a real address: "#contacts" alone would pass for one in
    // ServiceList.
    return address ? address + path : "";
  };
  return {
    mail: "",
    contacts: link("mail", "#contacts"),
    calendar: link("calendar"),
    drive: link("drive"),
    photos: link("photos"),
    documents: link("documents"),
    scans: link("drive", "/docs/scans"),
    notes: link("notes"),
    meetings: "",
    messenger: "",
  };
}
