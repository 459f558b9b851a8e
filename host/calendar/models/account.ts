/*
 * Answers the models of the account, partly from the calendar in the context and partly from
 * sample data that is the same for all. Changing the settings is the one thing here that alters
 * the calendar.
 */
import type { AccountModels } from "../../../calendar/server/models/accountModels.ts";
import { getHolidays } from "../sample/holidays.ts";
import { findPerson } from "../sample/people.ts";
import { fromText } from "../sample/time.ts";
import { timezones } from "../sample/timezones.ts";
import type { Handlers } from "./Handlers.ts";

/**
 * The type demands a handler for every account model but those excluded, so a new model fails to
 * compile until it is answered here.
 */
export const accountHandlers: Handlers<
  Exclude<
    keyof AccountModels,
    "get-user-or-resource-info" | "get-persolith-card" | "persolith-person-card"
  >
> = {
  ckey: (_, { calendar }) => ({ ckey: calendar.ckey }),
  "create-subscription": () => ({}),
  "do-update-user-settings": (settings, { calendar }) => {
    calendar.changeSettings(settings);
    return {};
  },
  "get-status": (_, { calendar }) => calendar.status,
  "get-user-status": () => ({}),
  "social-avatars": ({ email }) =>
    findPerson(email) ? { [email]: [{ ava: { url: `/avatars/${email}` } }] } : {},
  "get-holidays": ({ from, to }, { calendar }) => ({
    holidays: getHolidays(fromText(from), fromText(to), calendar.clock.now),
  }),
  "get-timezones": () => timezones,
};
