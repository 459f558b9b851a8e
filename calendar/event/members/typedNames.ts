import { escapeRegExp, uniqBy } from "es-toolkit";
import type { EventMember } from "../../core/events/EventData.ts";
import { isEmailAddress } from "../helpers/isEmailAddress.ts";

const SEPARATOR = "[;,\\s]";

/** Logins and addresses, in the order in which they were typed. */
export const getNames = (text: string): string[] =>
  text.split(new RegExp(SEPARATOR)).filter(Boolean);

/** As the server takes them: each further separator makes an empty entry. */
export const toQuery = (text: string): string => text.trim().split(new RegExp(SEPARATOR)).join(",");

/** Takes names out of a text, with the separators behind them. What was typed right after one stays. */
export const removeNames = (text: string, names: readonly string[]): string =>
  names.reduce((rest, name) => {
    const start = `(^|${SEPARATOR})${escapeRegExp(name)}`;
    const whole = new RegExp(`${start}(${SEPARATOR}+|$)`);
    return rest.replace(whole.test(rest) ? whole : new RegExp(start), "$1");
  }, text);

interface FoundMembers {
  added: EventMember[];
  /** Names that nobody bears. */
  unknown: string[];
}

/** Whom to invite of those whom the server has found for the names. */
export function pickMembers(
  names: readonly string[],
  found: readonly EventMember[],
  isIncluded: (email: string) => boolean,
): FoundMembers {
  const people = found.filter(({ email }) => isEmailAddress(email));
  const known = new Set(
    people.flatMap(({ email, login = "" }) => [email.toLowerCase(), login.toLowerCase()]),
  );
  return {
    added: uniqBy(people, ({ email }) => email.toLowerCase()).filter(
      ({ email }) => !isIncluded(email),
    ),
    // Somebody may be found by another address than his own.
    unknown:
      people.length < names.length ? names.filter((name) => !known.has(name.toLowerCase())) : [],
  };
}
