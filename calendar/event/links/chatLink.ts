/*
 * Chooses the link for writing to the people of a meeting. For two people it leads to the other
 * one's account, otherwise to a page that creates a group chat, with members, title and a way back
 * in the query.
 */
import { without } from "es-toolkit";
import { calendarServices } from "../../../settings.ts";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";
import { toSearch } from "../../core/router/queryParams.ts";
import { AppConfig } from "../../core/runtime/appConfig.ts";
import { Localizer } from "../../core/texts/Localizer.ts";

const MIN_PEOPLE = 3;
const MAX_PEOPLE = 50;

type ChatValues = Pick<
  EventFormValues,
  "name" | "attendees" | "organizer" | "oneToOneWithCurrentUserOpponentTelegramAccount"
>;

export interface ChatLink {
  url: string;
  text: string;
}

/** The button that writes to the people of a meeting; null where there is nobody to write to. */
export function getTgButtonConfig(
  values: ChatValues,
  currentLogin: string,
  eventUrl: string | undefined,
  isOneToOne: boolean,
): ChatLink | null {
  if (isOneToOne) {
    const account = values.oneToOneWithCurrentUserOpponentTelegramAccount;
    return account
      ? {
          url: calendarServices.userChats + account,
          text: Localizer.get("event", "button_write_to_opponent"),
        }
      : null;
  }
  // A missing organizer is dropped, but a person without a login stays as an empty text and counts
  // towards the limits.
  const logins = [...values.attendees, values.organizer].flatMap((person) =>
    person ? [person.login ?? ""] : [],
  );
  const { tg } = AppConfig.services;
  if (!tg || logins.length < MIN_PEOPLE || logins.length > MAX_PEOPLE) {
    return null;
  }
  // An attending user keeps his place. Otherwise he is put first, and taken out where he stood as
  // organizer: ann, bob, me becomes me, ann, bob.
  const members = values.attendees.some(({ login }) => login === currentLogin)
    ? logins
    : [currentLogin, ...without(logins, currentLogin)];
  // The event's address is a path and needs the origin; without one, the current page is given.
  const { origin, href } = window.location;
  const query = toSearch({
    logins: members.join(","),
    title: values.name,
    fromurl: eventUrl === undefined ? href : origin + eventUrl,
    from: "calendar",
  });
  return { url: `${tg}/create${query}`, text: Localizer.get("event", "button_create_tg") };
}
