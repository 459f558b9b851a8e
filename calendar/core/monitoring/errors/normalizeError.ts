import { toText } from "./toText.ts";
import type { Additional, CaughtError, NormalizedError } from "./types.ts";

interface Thrown {
  message?: string;
  stack?: string;
  additional?: Additional;
  target?: { src?: string } | null;
  type?: string;
}

/** Anything can be thrown, also texts and nothing; what isn't there reads as missing. */
export const readThrown = (value: unknown): Thrown => Object(value);

/** One form for the error events and error objects of every engine. */
export function baseNormalizeError(value: CaughtError): NormalizedError {
  const thrown = readThrown(value.error);
  return {
    file: value.filename || value.fileName || "",
    line: value.lineno ?? value.lineNumber,
    col: value.colno ?? value.colNumber,
    stack: thrown.stack || value.stack || "",
    message: value.message || "",
    additional: value.additional || thrown.additional,
  };
}

/** The report of a promise that was rejected with the reason and not caught. */
export function normalizeRejection(reason: unknown): CaughtError {
  const { message, stack, target, type } = readThrown(reason);
  const additional: Additional = {};
  let text = toText(stack && message ? message : reason);
  if (text === "[object Event]") {
    text = `event.type: ${type}`;
  } else if (text === "[object Object]") {
    additional.unhandledObject = reason;
  }
  if (target?.src) {
    additional.src = target.src;
  }
  return { message: `Unhandled rejection: ${text}`, stack, additional };
}
