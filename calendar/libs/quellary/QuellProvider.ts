import { Observer } from "./events.ts";
import type { Logger } from "./logging.ts";
import type { QuellItem } from "./nodes.ts";
import type { QuellResolver } from "./QuellResolver.ts";
import { type Timeout, timeout } from "./timers.ts";

const LONGEST_WAIT = 60_000;

export interface QuellProviderParameters {
  logging: Logger;
  resolver: Pick<QuellResolver, "pull">;
  /** Asks again when an answer's time is over. */
  watchTtl?: boolean | undefined;
  retryTimeout?: number | undefined;
}

interface ProviderEvents {
  push: [url: string, data: QuellItem];
  drop: [url: string];
}

/** Keeps the data of addresses, and renews it as long as they are wanted. */
export class QuellProvider extends Observer<ProviderEvents> {
  private readonly log: Logger;
  private readonly handling = new Set<string>();
  private readonly complete = new Map<string, QuellItem>();
  private readonly timeouts = new Map<string, Timeout>();
  /** Addresses whose last answer was over as soon as it came. */
  private readonly shortLived = new Set<string>();

  constructor(private readonly parameters: QuellProviderParameters) {
    super();
    this.log = parameters.logging.child({ name: "QuellProvider" });
  }

  /** The last data, also of an address that nobody wanted for a while. */
  peek(url: string): QuellItem | undefined {
    const data = this.complete.get(url);
    if (data) {
      this.complete.delete(url);
      this.complete.set(url, data);
    }
    return data;
  }

  push(url: string, isForced = false): void {
    if (!isForced && this.handling.has(url)) {
      return;
    }
    this.handling.add(url);
    // An answer to an address that was dropped meanwhile changes nothing.
    this.parameters.resolver.pull(url).then(
      (data) => this.handling.has(url) && this.receive(url, data),
      (error) => {
        this.log.error("Can't resolve link", url, error);
        if (this.handling.has(url)) {
          this.retry(url);
        }
      },
    );
  }

  drop(url: string, isForced = false): void {
    this.handling.delete(url);
    this.shortLived.delete(url);
    this.stopTime(url);
    if (isForced) {
      this.complete.delete(url);
      this.runListener("drop", url);
    } else if (this.complete.has(url)) {
      this.runListener("drop", url);
    }
  }

  data(url: string, data: QuellItem): void {
    this.complete.delete(url);
    this.complete.set(url, data);
    this.runListener("push", url, data);
  }

  /** How long to wait: each time twice as long as before. */
  peekTime(url: string, msecs: number): number {
    const last = this.timeouts.get(url)?.msecs;
    return last ? Math.min(2 * last, LONGEST_WAIT) : msecs;
  }

  async waitTime(url: string, msecs: number): Promise<number> {
    const length = this.peekTime(url, msecs);
    this.timeouts.get(url)?.clear();
    const wait = timeout(length);
    this.timeouts.set(url, wait);
    await wait.sleep;
    return length;
  }

  stopTime(url: string): void {
    this.timeouts.get(url)?.clear();
    this.timeouts.delete(url);
  }

  private receive(url: string, data: QuellItem | undefined): void {
    if (!data) {
      this.drop(url, true);
    } else if (data.completed) {
      this.data(url, data);
      if (this.parameters.watchTtl ?? true) {
        this.renew(url, data.ttl - (Date.now() - data.now));
      }
    } else {
      // Half an answer never takes the place of what is shown.
      if (!this.complete.has(url)) {
        this.data(url, data);
      }
      this.retry(url);
    }
  }

  /** The first answer without any time to live is renewed at once; more of them wait as failures do. */
  private renew(url: string, timeLeft: number): void {
    const isRepeated = timeLeft <= 0 && this.shortLived.has(url);
    if (isRepeated) {
      this.retry(url);
      return;
    }
    if (timeLeft <= 0) {
      this.shortLived.add(url);
    } else {
      this.shortLived.delete(url);
    }
    this.stopTime(url);
    this.waitTime(url, Math.max(0, timeLeft)).then(() => this.push(url, true));
  }

  private retry(url: string): void {
    this.waitTime(url, this.parameters.retryTimeout ?? 1000).then(() => this.push(url, true));
  }
}
