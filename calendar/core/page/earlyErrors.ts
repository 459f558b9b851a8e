import { cutPrivateToken } from "../monitoring/cutPrivateToken.ts";
import { describeScriptFailure } from "../monitoring/describeScriptFailure.ts";
import { encodeText } from "../monitoring/encodeText.ts";

// The template wraps this script into a function with these arguments.
declare const connectionId: string;
declare const version: string;

/** Until the program has its own log, each error leaves as the address of a picture. */
const report: OnErrorEventHandlerNonNull = (message, url, line) => {
  const fields = {
    type: "preboot",
    name: "uncaught-preboot",
    cver: version,
    loc: cutPrivateToken(window.location.href),
    message,
    url,
    line,
  };
  const items = Object.entries(fields).map(
    ([name, value]) => `0.${name}=${encodeText(String(value ?? ""))}`,
  );
  const id = `${connectionId}-${Date.now()}--1`;
  new Image().src = `/monitoring/error?${[`part_id=${id}`, "$$=1", ...items].join("&")}`;
};

window.onerror = report;
// Such events don't bubble.
window.addEventListener(
  "error",
  (event) => {
    const failure = describeScriptFailure(event);
    if (failure && window.onerror === report) {
      report(failure.message, failure.url);
    }
  },
  true,
);
