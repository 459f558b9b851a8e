/*
 * Thin wrappers that turn typed calls into named requests to one shared ModelClient, which sagas
 * hand in when they build an Api. A method picks the model's name, shapes its params and returns
 * what ask gives, so errors are left to the caller. Lookups such as avatars, holidays and time
 * zones pass the cached option, while status and login checks and writes go without it.
 */
import { now, startOf } from "../../core/dates/dates.ts";
import { Environment } from "../../core/runtime/environment.ts";
import type { ModelClient } from "../models/ModelClient.ts";
import type { ModelParams } from "../models/models.ts";

class Api {
  constructor(protected readonly client: ModelClient) {}
}

const cached = { cache: true };

export class AppApi extends Api {
  createSubscription(data: unknown, uid: ModelParams<"create-subscription">["uid"]) {
    return this.client.ask("create-subscription", { data, uid });
  }
}

export class AppStatusApi extends Api {
  getStatus() {
    return this.client.ask("get-status");
  }
}

export class AuthApi extends Api {
  check() {
    return this.client.ask("get-user-status");
  }
}

export class AvatarsApi extends Api {
  getSocialAvatar(email: string) {
    return this.client.ask("social-avatars", { email }, cached);
  }
}

export class HolidaysApi extends Api {
  getHolidays(period: ModelParams<"get-holidays">) {
    return this.client.ask("get-holidays", period, cached);
  }
}

export class SettingsApi extends Api {
  update(values: ModelParams<"do-update-user-settings">) {
    return this.client.ask("do-update-user-settings", values);
  }
}

export class TimezonesApi extends Api {
  getTimezones() {
    return this.client.ask("get-timezones", {}, cached);
  }
}

export class RoomCardApi extends Api {
  getInfo(person: ModelParams<"get-user-or-resource-info">) {
    return this.client.ask("get-user-or-resource-info", person, cached);
  }
}

export class MemberCardApi extends Api {
  /** Kept for the day: the card tells where the person is now. */
  getPersolithCard(login: string) {
    const name = Environment.isMobileApp ? "persolith-person-card" : "get-persolith-card";
    // Rounded down to the start of the day: calls at 09:10 and 17:45 send equal params, where the
    // bare time would make them differ.
    return this.client.ask(name, { login, ts: startOf(now(), "day") }, cached);
  }
}
