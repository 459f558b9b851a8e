/*
 * Types alone: each key of the interface names a request, with the shape of what is sent under
 * `params` and of the reply under `data`. `Models` joins these entries with the other groups, and
 * `ModelParams` and `ModelData` look a name up there, so a change here reaches the types of
 * whoever uses that name. Nothing in it checks a reply at run time.
 */
import type { HolidaysRequest } from "../../core/holidays/actions.ts";
import type { HolidayFields } from "../../core/holidays/HolidayRecord.ts";
import type { PersolithCard } from "../../core/people/PersolithCard.ts";
import type { UserOrRoom } from "../../core/people/UserOrRoom.ts";
import type { StatusConfig } from "../../core/runtime/AppConfigValues.ts";
import type { SettingsFields } from "../../core/settings/SettingsRecord.ts";
import type { TimezoneFields } from "../../core/timezones/TimezoneRecord.ts";

interface CardRequest {
  login: string;
  /** The start of today. */
  ts: number;
}

/** The user, his settings, other people and what holds for everybody. */
export interface AccountModels {
  /**
   * `undefined` stands for no params at all; `Record<string, never>`, further down, is an object
   * without fields.
   */
  ckey: { params: undefined; data: { ckey: string } };
  "get-status": { params: undefined; data: StatusConfig };
  "create-subscription": {
    params: { data: unknown; uid: SettingsFields["uid"] };
    data: unknown;
  };
  "get-user-status": { params: undefined; data: unknown };
  "social-avatars": {
    params: { email: string };
    /**
     * Gaps are possible at each step: no such key, an empty list, an entry without `ava` or
     * without `url`.
     */
    data: Partial<Record<string, { ava?: { url?: string } }[]>>;
  };
  "get-holidays": {
    params: HolidaysRequest;
    data: { holidays: HolidayFields[] };
  };
  "do-update-user-settings": { params: Partial<SettingsFields>; data: unknown };
  "get-timezones": { params: Record<string, never>; data: TimezoneFields[] };
  "get-user-or-resource-info": {
    params: { email?: string | undefined; login?: string | undefined };
    data: UserOrRoom;
  };
  "get-persolith-card": { params: CardRequest; data: PersolithCard };
  /** The same card, as the mobile application may ask for it. */
  "persolith-person-card": { params: CardRequest; data: PersolithCard };
}
