export interface Href {
  link: Element;
  url: string;
  context: Element;
}

/** Links of the page by their addresses. */
export class Hrefs {
  private readonly links = new Map<string, Set<Element>>();
  private readonly hrefs = new Map<Element, Href>();

  addHref(link: Element, url: string, context: Element): void {
    const links = this.links.get(url) ?? new Set();
    links.add(link);
    this.links.set(url, links);
    this.hrefs.set(link, { link, url, context });
  }

  delHref(link: Element, url: string): void {
    const links = this.links.get(url);
    links?.delete(link);
    if (links?.size === 0) {
      this.links.delete(url);
    }
    if (this.hrefs.get(link)?.url === url) {
      this.hrefs.delete(link);
    }
  }

  getHref(link: Element): Href | undefined {
    return this.hrefs.get(link);
  }

  /** Once for each element that holds some of them. */
  forHrefsOf(url: string, callback: (context: Element, links: Element[]) => void): void {
    const contexts = new Map<Element, Element[]>();
    for (const link of this.links.get(url) ?? []) {
      const context = this.hrefs.get(link)?.context;
      if (context) {
        contexts.set(context, [...(contexts.get(context) ?? []), link]);
      }
    }
    for (const [context, links] of contexts) {
      callback(context, links);
    }
  }

  hasHrefsOf(url: string): boolean {
    return this.links.has(url);
  }
}
