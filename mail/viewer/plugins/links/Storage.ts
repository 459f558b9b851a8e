import type { PluginData, PluginStorage } from "../../plugin.ts";

export interface LinksStorageParams {
  /** Gets what follows "mailto:". */
  onMailToClick?(address: string, link: HTMLAnchorElement, event: MouseEvent): void;
  /** For links within the page. Answers whether it has dealt with the click. */
  onHashClick?(hash: string, body: Element, event: MouseEvent): unknown;
  /** Go along with every click that is counted. */
  clientInfoRedirectParams?: Record<string, string | number>;
}

export class Storage implements PluginStorage {
  private uid = "";
  private mid = "";
  private readonly hrefs = new Map<string, string>();

  constructor(readonly params: LinksStorageParams) {}

  init({ externals, messageData }: PluginData): void {
    this.uid = externals.uid;
    this.mid = messageData.mid;
  }

  get redirectUrlReplace(): string {
    const clientInfo = Object.entries(this.params.clientInfoRedirectParams ?? {})
      .map(([name, value]) => `&${name}=${value}`)
      .join("");
    return `/re.jsx?uid=${this.uid}&mid=${this.mid}${clientInfo}&`;
  }

  saveHref(nodeId: string, href: string): void {
    this.hrefs.set(nodeId, href);
  }

  getHref(nodeId: string): string | undefined {
    return this.hrefs.get(nodeId);
  }

  clearCache(): void {
    this.hrefs.clear();
  }
}
