/*
 * Builds the variables of one report line from the error, the page's settings and the window.
 * toLineVariables fixes names and order, and encodeVariables drops empty values and encodes the
 * rest.
 */
import { encodeText } from "../encodeText.ts";
import { toText } from "./toText.ts";
import type { ErrorSettings, NormalizedError } from "./types.ts";

export interface LineOptions {
  /** JSON text of what the page and the report add. */
  additional: string;
  /**
   * "yes" once the kind's silent number is used up.
   */
  silent: "yes" | "no";
  /**
   * Lets the error's type through; for a caught error that is just its kind, which the path
   * already shows.
   */
  isCustom: boolean;
}

/** Each "name=value", in a fixed order, without those that have no value. */
export function toLineVariables(
  error: NormalizedError,
  settings: ErrorSettings,
  { additional, silent, isCustom }: LineOptions,
): string[] {
  // Service, page and coordinates of the error go before those of the settings.
  return encodeVariables([
    ["-stack", error.stack],
    ["-url", error.file],
    ["-line", error.line],
    ["-col", error.col],
    ["-block", error.block],
    ["-method", error.method],
    ["-msg", error.message],
    ["-env", settings.env],
    ["-external", error.external],
    ["-externalCustom", error.externalCustom],
    ["-project", settings.project],
    ["-service", error.service || settings.service],
    ["-page", error.page || settings.page],
    ["-platform", settings.platform],
    ["-level", error.level],
    ["-experiments", settings.experiments.join(";")],
    ["-version", settings.version],
    ["-region", settings.region],
    ["-dc", settings.dc],
    ["-zelmaruid", settings.zelmaruid],
    ["-coordinates_gp", error.coordinates_gp || settings.coordinates_gp],
    ["-referrer", getReferrer(settings.referrer)],
    ["-source", error.source],
    ["-sourceMethod", error.sourceMethod],
    ["-type", isCustom && error.type],
    ["-additional", additional],
    ["-adb", getBlocker(window.Zq?.blocker ?? settings.blocker)],
    ["-cdn", window.staticContentRegion],
    ["-ua", window.navigator.userAgent],
    ["-silent", silent],
    ["-ts", Date.now()],
    ["-host", settings.host],
    ["-loggedin", settings.loggedin],
    ["-init-ts", settings.initTimestamp],
  ]);
}

export function encodeVariables(variables: [name: string, value: unknown][]): string[] {
  // Zero is a real line or column number and stays; false, empty texts and missing values go. The
  // asterisk needs its own step because encodeURIComponent leaves it alone.
  return variables
    .filter(([, value]) => value === 0 || Boolean(value))
    .map(([name, value]) => `${name}=${encodeText(toText(value)).replace(/\*/g, "%2A")}`);
}

function getReferrer(referrer: ErrorSettings["referrer"]): string | false {
  if (typeof referrer === "function") {
    return referrer();
  }
  // False gives no referrer; true, a missing value or an empty text gives the page's address.
  return typeof referrer === "string" && referrer
    ? referrer
    : referrer !== false && window.location.href;
}

/**
 * A plain false would be dropped as empty, so booleans become "0" or "1".
 */
const getBlocker = (blocker: boolean | number | undefined) =>
  typeof blocker === "boolean" ? String(Number(blocker)) : blocker;
