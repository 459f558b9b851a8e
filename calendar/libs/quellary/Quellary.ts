import { Cache } from "./Cache.ts";
import { addDetachListener, delDetachListener } from "./detach.ts";
import type { Endpoint, JsonRequest } from "./http.ts";
import { LoginExpander } from "./LoginExpander.ts";
import { createLogger, type Logger } from "./logging.ts";
import type { QuellItem } from "./nodes.ts";
import { QuellEnhancer } from "./QuellEnhancer.ts";
import { QuellProvider } from "./QuellProvider.ts";
import { QuellResolver } from "./QuellResolver.ts";
import { QuellSupplier } from "./QuellSupplier.ts";
import type { WatchParameters } from "./QuellWatcher.ts";

export type { WatchParameters } from "./QuellWatcher.ts";

export interface QuellaryParameters {
  logging?: Logger;
  watchTtl?: boolean;
  /** The most addresses in one request. */
  maxBulkSize?: number;
  /** Milliseconds in which addresses are gathered for one request. */
  maxBufferTime?: number;
  requestDelay?: number;
  retryTimeout?: number;
  lang?: string;
  quellEndpoint?: JsonRequest;
  loginEndpoint?: JsonRequest;
  persolithEndpoint?: Endpoint;
}

/** Shows what the links inside of elements lead to. */
export class Quellary {
  private readonly supplier: QuellSupplier;
  private readonly provider: QuellProvider;
  private readonly detachers = new Map<Element, () => void>();

  constructor({ logging = createLogger(), ...given }: QuellaryParameters = {}) {
    const log = logging.child({ name: "Quellary" });
    const parameters = { maxBulkSize: 50, maxBufferTime: 150, ...given, logging: log };
    const openCache = (name: string) => new Cache(`Quellary:${name}`, log);
    const expander = new LoginExpander({ ...parameters, cache: openCache("LoginExpander") });
    const cache = openCache("QuellResolver");
    const resolver = new QuellResolver({ ...parameters, expander, cache });
    this.provider = new QuellProvider({ ...parameters, resolver });
    this.supplier = new QuellSupplier({ logging: log, enhancer: new QuellEnhancer(parameters) });
  }

  addConsumption(element: Element, parameters: WatchParameters = {}): this {
    if (!this.supplier.anyContext()) {
      this.supplier
        .addListener("attachHref", this.addHref)
        .addListener("updateHref", this.addHref)
        .addListener("detachHref", this.delHref);
      this.provider.addListener("push", this.showData).addListener("drop", this.hideData);
    }
    this.supplier.addContext(element, parameters);
    if (!this.detachers.has(element)) {
      const detach = () => void this.delConsumption(element);
      this.detachers.set(element, detach);
      addDetachListener(element, detach);
    }
    return this;
  }

  delConsumption(element: Element): this {
    this.supplier.delContext(element);
    const detach = this.detachers.get(element);
    if (detach) {
      delDetachListener(element, detach);
      this.detachers.delete(element);
    }
    if (!this.supplier.anyContext()) {
      this.supplier
        .delListener("attachHref", this.addHref)
        .delListener("updateHref", this.addHref)
        .delListener("detachHref", this.delHref);
      this.provider.delListener("push", this.showData).delListener("drop", this.hideData);
    }
    return this;
  }

  readonly addHref = (link: Element, url: string): void => {
    const data = this.provider.peek(url);
    if (data) {
      this.supplier.enhance(link, url, data);
      this.supplier.release(link);
    } else {
      this.supplier.capture(link);
    }
    // Half an answer from an earlier link is worth showing, but not the last word.
    if (!data?.completed) {
      this.provider.push(url);
    }
  };

  readonly delHref = (link: Element, url: string): void => {
    this.supplier.reverse(link);
    this.supplier.release(link);
    if (!this.supplier.hasUsage(url)) {
      this.provider.drop(url);
    }
  };

  private readonly showData = (url: string, data: QuellItem) => this.supplier.setUsage(url, data);
  private readonly hideData = (url: string) => this.supplier.delUsage(url);
}
