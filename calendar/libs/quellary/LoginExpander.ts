import { calendarServices } from "../../../settings.ts";
import type { Cache } from "./Cache.ts";
import { getJsonRes, type JsonRequest } from "./http.ts";
import type { Logger } from "./logging.ts";
import type { Person } from "./nodes.ts";
import { version } from "./version.ts";

const DAY = 86_400_000;

export interface LoginExpanderParameters {
  logging: Logger;
  cache: Cache;
  lang?: string | undefined;
  loginEndpoint?: JsonRequest | undefined;
}

const isPerson = (value: unknown): value is Person =>
  value instanceof Object && "name" in value && typeof value.name === "string";

/** Finds out who is behind a login. */
export class LoginExpander {
  private readonly log: Logger;
  private readonly cache: Cache;
  private readonly lang: string;
  private readonly endpoint: JsonRequest;
  private readonly requests = new Map<string, Promise<Person | undefined>>();

  constructor({ logging, cache, lang = "ru", loginEndpoint }: LoginExpanderParameters) {
    this.log = logging.child({ name: "LoginExpander" });
    this.cache = cache;
    this.lang = lang;
    this.endpoint = {
      mode: "cors",
      method: "POST",
      credentials: "include",
      protocol: "https:",
      hostname: calendarServices.inflector,
      pathname: "/inflector",
      ...loginEndpoint,
    };
  }

  /** Nobody when the service fails: then the login stands for the person. */
  expand(login: string): Promise<Person | undefined> {
    const running = this.requests.get(login);
    if (running) {
      return running;
    }
    const request = this.request(login).finally(() => this.requests.delete(login));
    this.requests.set(login, request);
    return request;
  }

  private async request(login: string): Promise<Person | undefined> {
    const key = `${login}-${this.lang}`;
    const known = this.cache.get(key);
    if (isPerson(known)) {
      return known;
    }
    this.log.info("Request user", login);
    try {
      const person = await getJsonRes(this.endpoint, {
        query: { _$client: `@zelmar-int/quellary@${version}`, _$origin: location.origin },
        body: { login, lang: this.lang },
      });
      if (!isPerson(person)) {
        return undefined;
      }
      this.cache.set(key, person, DAY);
      return person;
    } catch (error) {
      this.log.error("Can't expand login", login, error);
      return undefined;
    }
  }
}
