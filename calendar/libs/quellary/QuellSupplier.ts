import { Observer } from "./events.ts";
import { Hrefs } from "./Hrefs.ts";
import type { Logger } from "./logging.ts";
import type { QuellNode } from "./nodes.ts";
import type { QuellEnhancer } from "./QuellEnhancer.ts";
import { type LinkEvents, QuellWatcher, type WatchParameters } from "./QuellWatcher.ts";

interface SupplierEvents {
  attachHref: [link: Element, url: string, context: Element];
  detachHref: [link: Element, url: string, context: Element];
  updateHref: [link: Element, url: string, context: Element];
}

export interface QuellSupplierParameters {
  logging: Logger;
  enhancer: QuellEnhancer;
}

/** Tells of the links in its elements once they are near what is seen, and changes them. */
export class QuellSupplier extends Observer<SupplierEvents> {
  private readonly log: Logger;
  private readonly enhancer: QuellEnhancer;
  private readonly watchers = new Map<Element, QuellWatcher>();
  private readonly hrefs = new Hrefs();
  private readonly nearness = new IntersectionObserver((entries) => this.handleNear(entries), {
    rootMargin: "200%",
  });

  constructor({ logging, enhancer }: QuellSupplierParameters) {
    super();
    this.log = logging.child({ name: "QuellSupplier" });
    this.enhancer = enhancer;
  }

  addContext(element: Element, parameters?: WatchParameters): void {
    if (this.getContext(element)) {
      return;
    }
    const watcher = new QuellWatcher(element, this.log, parameters)
      .addListener("attachHref", this.handleAttach)
      .addListener("detachHref", this.handleDetach)
      .addListener("updateHref", this.handleUpdate);
    this.watchers.set(element, watcher);
    watcher.simulateAttach();
    watcher.attach();
  }

  delContext(element: Element): void {
    const context = this.getContext(element);
    const watcher = context && this.watchers.get(context);
    if (watcher) {
      watcher.detach();
      watcher.simulateDetach();
      watcher
        .delListener("attachHref", this.handleAttach)
        .delListener("detachHref", this.handleDetach)
        .delListener("updateHref", this.handleUpdate);
      // Each link that was given back has started it again.
      watcher.detach();
      this.watchers.delete(context);
    }
  }

  anyContext(): boolean {
    return this.watchers.size > 0;
  }

  /** The one that is the element, or holds it. */
  getContext(element: Element): Element | undefined {
    return [...this.watchers.keys()].find((context) => context.contains(element));
  }

  isCtxElemNested(context: Element): boolean {
    return [...this.watchers.keys()].some((other) => other !== context && other.contains(context));
  }

  enhance(link: Element, url: string, data: QuellNode): void {
    this.change(link, () => this.enhancer.enhance(link, url, data));
  }

  reverse(link: Element): void {
    this.change(link, () => this.enhancer.reverse(link));
  }

  capture(link: Element): void {
    this.change(link, () => this.enhancer.capture(link));
  }

  release(link: Element): void {
    this.change(link, () => this.enhancer.release(link));
  }

  setUsage(url: string, data: QuellNode): void {
    this.changeAll(url, (link) => this.enhancer.enhance(link, url, data));
  }

  delUsage(url: string): void {
    this.changeAll(url, (link) => this.enhancer.reverse(link));
  }

  hasUsage(url: string): boolean {
    return this.hrefs.hasHrefsOf(url);
  }

  private changeAll(url: string, change: (link: Element) => void): void {
    this.hrefs.forHrefsOf(url, (context, links) =>
      this.pause(context, () => {
        for (const link of links) {
          change(link);
          this.enhancer.release(link);
        }
      }),
    );
  }

  private change(link: Element, run: () => void): void {
    this.pause(this.hrefs.getHref(link)?.context ?? this.getContext(link), run);
  }

  private pause(context: Element | undefined, run: () => void): void {
    const watcher = context && this.watchers.get(context);
    if (watcher) {
      watcher.mutate(run);
    } else {
      this.log.warn("Unknown href context", context);
      run();
    }
  }

  private readonly handleAttach = (
    ...[link, url, context, isVisible]: LinkEvents["attachHref"]
  ) => {
    if (this.isCtxElemNested(context)) {
      return;
    }
    this.hrefs.addHref(link, url, context);
    if (isVisible) {
      this.runListener("attachHref", link, url, context);
    } else {
      this.nearness.observe(link);
    }
  };

  private readonly handleDetach = (...[link, url, context]: LinkEvents["detachHref"]) => {
    if (!this.isCtxElemNested(context)) {
      this.hrefs.delHref(link, url);
      this.nearness.unobserve(link);
      this.runListener("detachHref", link, url, context);
    }
  };

  private readonly handleUpdate = (...[link, url, context]: LinkEvents["updateHref"]) => {
    if (!this.isCtxElemNested(context)) {
      this.runListener("updateHref", link, url, context);
    }
  };

  private handleNear(entries: readonly IntersectionObserverEntry[]): void {
    for (const { isIntersecting, target } of entries) {
      const href = isIntersecting ? this.hrefs.getHref(target) : undefined;
      if (href) {
        this.nearness.unobserve(target);
        this.runListener("attachHref", href.link, href.url, href.context);
      }
    }
  }
}
