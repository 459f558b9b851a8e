import { Environment } from "../../runtime/environment.ts";
import { Session } from "../../runtime/session.ts";
import { Localizer } from "../../texts/Localizer.ts";
import { cutPrivateToken } from "../cutPrivateToken.ts";
import { encodeText } from "../encodeText.ts";
import { cutIntoPieces } from "./cutIntoPieces.ts";
import { flattenRecord } from "./flattenRecord.ts";

/** Fields of every report that stay the same for the life of the page. */
const constant = {
  uid: Session.uid,
  login: Session.login,
  cver: Session.version,
  cdn: globalThis.window?.staticContentRegion,
};

/** Reports what goes wrong to the calendar's own server. */
export const ErrorLogger = {
  /** Never fails: a report that can't be sent is lost. */
  error(type: string, fields: object = {}): void {
    try {
      const record = {
        type,
        lcl: Localizer.getLocale(),
        loc: cutPrivateToken(window.location.href),
        ...constant,
        ...fields,
      };
      const report = `${encodeText(Session.connectionId)}-${Date.now()}`;
      const address = `${Environment.host}/monitoring/error?part_id=${report}`;
      const pieces = cutIntoPieces(flattenRecord(record), address.length);
      for (const piece of pieces) {
        send(`${address}--${pieces.length}${piece}`);
      }
    } catch {}
  },
};

function send(address: string): void {
  // Web views hold beacons back, or send them without the page's cookies.
  if (!Environment.isStaticPageInMobileApp && "sendBeacon" in navigator) {
    navigator.sendBeacon(address);
  } else {
    new Image().src = address;
  }
}
