import type { DeviceKind } from "../../build/pages.ts";
import type { Application } from "../native/applications.ts";
import type { NativeObject } from "../native/Phone.ts";
import { fillPage } from "../templates/fillPage.ts";
import type { TemplateValues } from "../templates/fillTemplate.ts";
import { type HostedPage, hostedPages, type PageFolder } from "../templates/hostedPages.ts";
import { catchLinks } from "./catchLinks.ts";
import type { LogEntry } from "./Log.tsx";
import { mouseAsFinger } from "./mouseAsFinger.ts";

/** Argument lists that are longer go through the page's proxied call. */
const LONGEST_SCRIPT = 50_000;

type PageWindow = Window & typeof globalThis;

/** A page in a frame as in a web view: filled, with its native object, driven by scripts. */
export class PageFrame {
  private readonly longArguments = new Map<string, string>();
  private loads = 0;

  constructor(
    private readonly frame: HTMLIFrameElement,
    private readonly report: (entry: LogEntry) => void,
    private readonly openLink: (address: string) => void,
  ) {}

  async load(
    page: PageFolder,
    device: DeviceKind,
    values: TemplateValues,
    { native, onTapBelow }: Application,
  ): Promise<void> {
    this.loads += 1;
    const load = this.loads;
    const html = await fetchPage(page, device, values);
    await this.renewWindow();
    const view = this.window;
    // Meanwhile the page may have been loaded again, with other values.
    if (view && load === this.loads) {
      // Opening the document drops every listener, but keeps the window.
      view.document.open();
      const { getAddress }: HostedPage = hostedPages[page];
      if (getAddress) {
        view.history.replaceState(null, "", getAddress(values));
      }
      mouseAsFinger(view);
      const recorded = this.record(native);
      const webkit = { messageHandlers: toMessageHandlers(recorded) };
      Object.assign(view, { [hostedPages[page].nativeObject]: recorded, webkit });
      view.addEventListener("click", ({ target }) => {
        if (target === view.document.documentElement) {
          onTapBelow?.();
        }
      });
      catchLinks(view, this.openLink);
      view.document.write(html);
      view.document.close();
    }
  }

  /**
   * A window runs each module once, so a page that is loaded again needs another one. And only a
   * frame that has been led somewhere keeps its page when it goes back.
   */
  private async renewWindow(): Promise<void> {
    const isBlank = new Promise((resolve) => {
      this.frame.addEventListener("load", resolve, { once: true });
    });
    this.window?.location.replace("about:blank");
    await isBlank;
  }

  /** Every call of the page is shown before it is answered, also when nothing answers it. */
  private record(native: NativeObject): NativeObject {
    const getProxiedJsParams = (id: string) => this.longArguments.get(id);
    return new Proxy<NativeObject>(
      { getProxiedJsParams, ...native },
      {
        get:
          (answers, method: string) =>
          (...args: never[]) => {
            const [name, list] = method === "onEvent" ? args : [method, args];
            this.report({ isCall: false, name, args: list });
            return answers[method]?.(...args);
          },
      },
    );
  }

  /** Calls of the native side are script runs of their own. */
  call(name: string, args: unknown[]): void {
    const list = args.map((arg) => JSON.stringify(arg)).join(",");
    setTimeout(() => {
      if (!this.frame.isConnected) {
        return;
      }
      this.report({ isCall: true, name, args });
      if (list.length > LONGEST_SCRIPT) {
        const id = String(this.longArguments.size + 1);
        this.longArguments.set(id, `[${list}]`);
        this.run(`proxiedJsCall(${name}, "${id}")`);
      } else {
        this.run(`${name}(${list})`);
      }
    });
  }

  run(script: string): unknown {
    return this.window?.eval(script);
  }

  private get window(): PageWindow | null {
    return this.frame.contentWindow as PageWindow | null;
  }
}

async function fetchPage(
  page: PageFolder,
  device: DeviceKind,
  values: TemplateValues,
): Promise<string> {
  const html = await fillPage(page, device, values, async (path) => (await fetch(path)).text());
  const { fileHosts }: HostedPage = hostedPages[page];
  return fileHosts
    ? Object.entries(fileHosts)
        .reduce((text, [address, path]) => text.split(address).join(location.origin + path), html)
        // The native side's scripts are free of the page's policy, those of a frame aren't.
        .replace("script-src ", "script-src 'unsafe-eval' ")
        // In a frame that is written into, Firefox takes the word for another host.
        .replaceAll("'self'", location.origin)
    : html;
}

/** As on the platform where each message has a handler of its name. */
function toMessageHandlers({ onEvent = () => {} }: NativeObject): object {
  const get = (_: object, name: string) => ({
    postMessage: (body: unknown) => Reflect.apply(onEvent, undefined, [name, body]),
  });
  return new Proxy({}, { get });
}
