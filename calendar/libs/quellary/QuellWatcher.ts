import { Observer } from "./events.ts";
import { getFarthestLink, getTopLinks, getUrl, isLink, isVisible } from "./linkElements.ts";
import type { Logger } from "./logging.ts";
import { instanceId } from "./version.ts";

export interface WatchParameters {
  /** Links that it refuses are left alone. */
  filter?(link: Element, url: string, context: Element): boolean;
}

export interface LinkEvents {
  attachHref: [link: Element, url: string, context: Element, isVisible: boolean];
  detachHref: [link: Element, url: string, context: Element];
  updateHref: [link: Element, url: string, context: Element];
}

type Links = Map<Element, string>;

interface Changes {
  removed: Links;
  added: Links;
  updated: Links;
}

const ABSOLUTE = /^[a-z][a-z\d+.-]*:/i;

/** Tells of the links inside one element: those that come, change and go. */
export class QuellWatcher extends Observer<LinkEvents> {
  private readonly log: Logger;
  private pauses = 0;
  private readonly observer = new MutationObserver((records) => this.handle(records));

  constructor(
    private readonly context: Element,
    logging: Logger,
    private readonly parameters: WatchParameters = {},
  ) {
    super();
    this.log = logging.child({ name: "QuellWatcher" });
  }

  simulateAttach(): void {
    this.report("attachHref", this.readLinks());
  }

  simulateDetach(): void {
    this.report("detachHref", this.readLinks());
  }

  attach(): void {
    this.observer.observe(this.context, {
      subtree: true,
      childList: true,
      attributes: true,
      attributeOldValue: true,
      characterData: true,
    });
  }

  /** What the page has changed until now is still told. */
  detach(): void {
    const records = this.observer.takeRecords();
    this.observer.disconnect();
    this.handle(records);
  }

  /** A change of the library's own, which nobody is told of. */
  mutate(change: () => void): void {
    // Handling the page's changes may pause again.
    this.pauses += 1;
    if (this.pauses === 1) {
      this.detach();
    }
    try {
      change();
    } finally {
      this.pauses -= 1;
      if (this.pauses === 0) {
        this.attach();
      }
    }
  }

  private readLinks(): Links {
    return new Map(getTopLinks(this.context).map((link) => [link, getUrl(link)]));
  }

  private handle(records: readonly MutationRecord[]): void {
    if (records.length === 0) {
      return;
    }
    const changes: Changes = { removed: new Map(), added: new Map(), updated: new Map() };
    for (const record of records) {
      this.collect(record, changes);
    }
    this.log.debug("Changed links", changes);
    this.report("detachHref", changes.removed);
    this.report("attachHref", changes.added);
    this.report("updateHref", changes.updated);
  }

  private collect(record: MutationRecord, { removed, added, updated }: Changes): void {
    const { target, type } = record;
    const isChildList = type === "childList";
    const outer =
      getFarthestLink(target, this.context) ?? (isChildList && isLink(target) ? target : undefined);
    if (outer) {
      // Only what the link shows is different.
      updated.set(outer, getUrl(outer));
    } else if (isChildList) {
      collectLinks(record.removedNodes, removed);
      collectLinks(record.addedNodes, added);
    } else if (type === "attributes" && isLink(target)) {
      if (record.attributeName !== "href") {
        updated.set(target, getUrl(target));
        return;
      }
      if (record.oldValue !== null) {
        removed.set(target, record.oldValue);
      }
      added.set(target, getUrl(target));
    }
  }

  private report(event: keyof LinkEvents, links: Links): void {
    const { filter = () => true } = this.parameters;
    links.forEach((url, link) => {
      const isOwn = link.getAttribute("data-quell-id") === instanceId;
      if (isOwn || !ABSOLUTE.test(url) || !filter(link, url, this.context)) {
        return;
      }
      if (event === "attachHref") {
        this.runListener(event, link, url, this.context, isVisible(link));
      } else {
        this.runListener(event, link, url, this.context);
      }
    });
  }
}

function collectLinks(nodes: NodeList, links: Links): void {
  nodes.forEach((node) => {
    const found = isLink(node) ? [node] : node instanceof Element ? getTopLinks(node) : [];
    for (const link of found) {
      links.set(link, getUrl(link));
    }
  });
}
