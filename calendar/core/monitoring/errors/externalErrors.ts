/*
 * Tells errors of extensions and injected scripts from the page's own by searching file, message
 * and stack. It adds the check to the rum object, where the error counter calls it for caught
 * errors. A match in the common patterns or in the page's filters is enough.
 */
import { injectedScripts } from "../../../../settings.ts";
import type { Rum } from "../rumInterface.ts";
import { toText } from "./toText.ts";

const { antivirusHost, adHost, adBlockerHost, browserMarker, adBlockerScripts } = injectedScripts;

/** Traces of browser extensions and injected scripts. A pattern's place is its number in reports. */
const patterns = {
  url: [
    /(miscellaneous|extension)_bindings/,
    /^chrome:/,
    antivirusHost,
    /^(?:moz|chrome)-extension:\/\//,
    /^file:/,
    /^resource:\/\//,
    adHost,
    adBlockerHost,
  ],
  message: [
    /__adgRemoveDirect/,
    /Content Security Policy/,
    /vid_mate_check/,
    /ucapi/,
    /Access is denied/i,
    /^Uncaught SecurityError/i,
    browserMarker,
    /__show__deepen/,
    /ntp is not defined/,
    /Cannot set propert(?:y 'install' of|ies of) (?:undefined|null)(?: \(setting 'install'\))?$/,
    /NS_ERROR/,
    /Error loading script/,
    /^(?:Uncaught TypeError: )?undefined is not a function$/,
    /__firefox__\.(?:favicons|metadata|reader|searchQueryForField|searchLoginField)/,
  ],
  stack: [/(?:moz|chrome)-extension:\/\//, adBlockerScripts],
};

export interface ExternalErrors {
  _isExternalError(
    file: string | undefined,
    message: string | undefined,
    stack: string | undefined,
  ): { common: string; custom: string; hasExternal: boolean };
}

/**
 * Object.entries reads both forms: a list gives its indexes as ids, a record its keys.
 */
type Patterns = Partial<Record<string, Record<string, string | RegExp> | (string | RegExp)[]>>;

export function defineExternalErrors(rum: Rum): Rum & ExternalErrors {
  return Object.assign<Rum, ExternalErrors>(rum, {
    _isExternalError(file = "", message = "", stack = "") {
      const texts = { url: file, message, stack };
      const common = match(texts, patterns);
      // Filters are read at each check, so later changes to the settings count.
      const custom = match(texts, rum._errorSettings?.filters ?? {});
      return { common, custom, hasExternal: Boolean(common || custom) };
    },
  });
}

/** Such as "url~3_4;stack~0": for each field the patterns that it matches. */
function match(texts: Record<string, string>, tables: Patterns): string {
  // The order of the texts sets the order in the result: url, message, stack.
  return Object.entries(texts)
    .map(([field, text]) => {
      // A missing pattern is skipped but keeps its place, so the other numbers stay the same. Text
      // patterns work too, as search makes regular expressions of them.
      const ids = Object.entries(tables[field] ?? {})
        .filter(([, pattern]) => pattern && toText(text).search(pattern) >= 0)
        .map(([id]) => id);
      // Ids 3 and 10 of message become "message~3_10".
      return ids.length > 0 ? `${field}~${ids.join("_")}` : "";
    })
    .filter(Boolean)
    .join(";");
}
