/*
 * Installs the global handlers and hands what they catch to the report callback. Rejections take
 * the form of an error first, and failed resources go in as custom reports. Without
 * addEventListener just window.onerror is wrapped.
 */
import { normalizeRejection } from "./normalizeError.ts";
import type { CaughtError, ErrorSettings, NormalizedError } from "./types.ts";

/** Listens for whatever goes wrong in the page and isn't caught there. */
export function catchErrors(
  { unhandledRejection, resourceFails }: ErrorSettings,
  report: (error: CaughtError, isCustom?: boolean) => void,
): void {
  if (!window.addEventListener) {
    wrapErrorHandler(report);
    return;
  }
  window.addEventListener("error", (event) => report(event));
  if (unhandledRejection && "Promise" in window) {
    window.addEventListener("unhandledrejection", ({ reason }) => {
      // Nothing could be said about an empty reason; 0 and "" still count.
      if (reason !== undefined && reason !== null) {
        report(normalizeRejection(reason));
      }
    });
  }
  if (resourceFails) {
    // Such events don't bubble; the window's own ones pass here too.
    const listener = ({ target }: Event) =>
      target !== window && report(describeResource(target), true);
    // The capture phase is what lets the window see events that don't bubble.
    window.addEventListener("error", listener, true);
  }
}

function describeResource(element: EventTarget | null): NormalizedError {
  // Object(null) is an empty record, so the defaults apply and nothing throws.
  const { tagName = "UNKNOWN", srcset, src, href }: Record<string, string> = Object(element);
  return { message: `${tagName} load error`, additional: { src: srcset || src || href } };
}

function wrapErrorHandler(report: (error: CaughtError) => void): void {
  const previous = window.onerror;
  window.onerror = (message, filename, lineno, colno, given) => {
    const text = typeof message === "string" ? message : "";
    const error = given || new Error(text || "Empty error");
    report({ error, message: text, lineno, colno, filename });
    // A true result keeps the browser from logging the error, so the earlier handler's answer is
    // passed on.
    return previous?.call(window, message, filename, lineno, colno, given);
  };
}
