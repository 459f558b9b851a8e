import { calendarServices } from "../../../settings.ts";
import { cutPrivateToken } from "../../core/monitoring/cutPrivateToken.ts";
import type { Cache } from "./Cache.ts";
import { getJsonRes, type JsonRequest } from "./http.ts";
import type { LoginExpander } from "./LoginExpander.ts";
import type { Logger } from "./logging.ts";
import type { QuellItem, UserNode } from "./nodes.ts";
import { delay, type Timeout, timeout } from "./timers.ts";

export interface QuellResolverParameters {
  logging: Logger;
  expander: LoginExpander;
  cache: Cache;
  maxBulkSize?: number | undefined;
  maxBufferTime?: number | undefined;
  requestDelay?: number | undefined;
  quellEndpoint?: JsonRequest | undefined;
}

type Answer = Promise<QuellItem | undefined>;
type Items = Partial<Record<string, QuellItem>>;

interface Reply {
  data?: Items;
  drop_client_cache?: boolean;
}

const trackerHosts: readonly string[] = calendarServices.trackerHosts;

/** Asks the links service what addresses lead to, many at a time. */
export class QuellResolver {
  private readonly log: Logger;
  private readonly endpoint: JsonRequest;
  private readonly buffer = new Set<string>();
  private wait: Timeout = timeout(0);
  private readonly requests = new Map<string, Answer>();
  /** Ends when the last request has. */
  private queue: Promise<unknown> = Promise.resolve();

  constructor(private readonly parameters: QuellResolverParameters) {
    this.log = parameters.logging.child({ name: "QuellResolver" });
    this.endpoint = {
      mode: "cors",
      credentials: "include",
      method: "POST",
      protocol: "https:",
      hostname: calendarServices.links,
      pathname: "/quellary/v1/links/",
      ...parameters.quellEndpoint,
    };
  }

  /** With the names of the people in it. */
  async pull(url: string): Answer {
    const item = await this.resolveLink(url);
    if (item?.type === "list") {
      const users = item.value.filter((node): node is UserNode => node.type === "user");
      await Promise.all(
        users.map(async (user) => {
          user.value = await this.parameters.expander.expand(user.login);
        }),
      );
    }
    return item;
  }

  private async resolveLink(url: string): Answer {
    const { cache } = this.parameters;
    const known = cache.get(url);
    if (isItem(known)) {
      return known;
    }
    const item = await this.requestLink(url);
    if (item?.completed && item.ttl > 0) {
      cache.set(url, item, item.ttl);
    }
    return item;
  }

  private async requestLink(url: string): Answer {
    const running = this.requests.get(url);
    if (running) {
      return running;
    }
    const { maxBufferTime = 500, maxBulkSize = Number.POSITIVE_INFINITY } = this.parameters;
    if (this.buffer.size === 0) {
      this.wait = timeout(maxBufferTime, () => this.flush());
    }
    this.buffer.add(url);
    const { sleep, awake } = this.wait;
    if (this.buffer.size >= maxBulkSize) {
      awake();
    }
    // Sent by then, but perhaps answered, too: so the promise is taken when the wait ends.
    await sleep;
    return this.requests.get(url);
  }

  private flush(): void {
    const urls = [...this.buffer];
    this.buffer.clear();
    const reply = this.requestLinks(urls);
    for (const url of urls) {
      const answer = reply.then((items) => items[url]);
      this.requests.set(url, answer);
      const forget = () => this.requests.delete(url);
      answer.then(forget, forget);
    }
  }

  private requestLinks(urls: readonly string[]): Promise<Items> {
    const request = this.queue
      .then(() => delay(this.parameters.requestDelay ?? 0))
      .then(() => this.send(urls));
    this.queue = request.catch(() => {});
    return request;
  }

  private async send(urls: readonly string[]): Promise<Items> {
    this.log.info("Request urls", urls);
    const reply = await getJsonRes(this.endpoint, {
      // Whoever has the token may read the calendar: it stays in the page.
      body: { links: urls, referer: cutPrivateToken(location.href) },
    });
    const { data = {}, drop_client_cache: mustDropCache }: Reply = Object(reply);
    if (mustDropCache) {
      this.log.info("Server drops cache");
      this.parameters.cache.clear();
    }
    for (const [url, item] of Object.entries(data)) {
      if (item) {
        item.ttl = mustDropCache ? 0 : item.ttl * 1000;
        item.now = Date.now();
        addFragment(url, item);
      }
    }
    return data;
  }
}

const isItem = (value: unknown): value is QuellItem => value instanceof Object && "type" in value;

/** An issue's comment is worth telling. */
function addFragment(url: string, item: QuellItem): void {
  const [, host = ""] = /^https?:\/\/([^/?#]+)/.exec(url) ?? [];
  const [fragment] = /#[^#]+#*$/.exec(url) ?? [];
  if (fragment && trackerHosts.includes(host) && item.type === "list") {
    item.value.push({ type: "string", value: fragment, color: "gray" });
  }
}
