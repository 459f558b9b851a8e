import { readFile } from "node:fs/promises";
import { extname, join } from "node:path";
import { fileURLToPath } from "node:url";
import type { Browser } from "playwright";
import type { DeviceKind } from "../build/pages.ts";
import { LoadedPage } from "./LoadedPage.ts";
import { ageBrowser } from "./oldWebView.ts";
import { fillPage } from "./templates/fillPage.ts";
import type { TemplateValues } from "./templates/fillTemplate.ts";
import { type HostedPage, hostedPages, type PageFolder } from "./templates/hostedPages.ts";

export interface PageOptions {
  device?: DeviceKind;
  language?: string;
  /** Template values that differ from those of `hostedPages`. */
  values?: TemplateValues;
  /** What methods of the native object return; false leaves the object out. */
  native?: Record<string, unknown> | false;
  /** In a web view of 2017. */
  isOld?: boolean;
}

declare global {
  interface Window {
    nativeCalls: [method: string, args: unknown[]][];
  }
}

/** Never asked for over the network: every request is answered from the folder of built pages. */
const ORIGIN = "https://pages.test";
const viewports = { phone: { width: 390, height: 800 }, tablet: { width: 820, height: 1100 } };

export async function loadPage(
  browser: Browser,
  pagesFolder: string,
  page: PageFolder,
  { device = "phone", language = "en", values = {}, native = {}, isOld }: PageOptions = {},
): Promise<LoadedPage> {
  const { nativeObject, fileHosts = {}, ...hosted }: HostedPage = hostedPages[page];
  const filled = { ...hosted.values(device, language), ...values };
  const html = await fillPage(page, device, filled, (path) =>
    readFile(join(pagesFolder, path), "utf8"),
  );
  const address = `${ORIGIN}/${page}/`;
  const origins = [address, ...Object.keys(fileHosts)].map((each) => new URL(each).origin);

  const context = await browser.newContext({
    viewport: viewports[device],
    hasTouch: true,
    isMobile: true,
  });
  await context.route("**/*", async (route) => {
    const { href, origin, pathname } = new URL(route.request().url());
    const headers = { "access-control-allow-origin": "*" };
    if (href === address) {
      await route.fulfill({ contentType: "text/html", body: html });
    } else if (!origins.includes(origin)) {
      await route.abort();
    } else if (pathname.startsWith("/mailbox/pictures/")) {
      await route.fulfill({ path: fileURLToPath(new URL(`.${pathname}`, import.meta.url)) });
    } else if (extname(pathname)) {
      await route.fulfill({ path: join(pagesFolder, pathname), headers });
    } else {
      await route.abort();
    }
  });
  if (native) {
    const recorder = { name: nativeObject, answers: native };
    // Functions that the benchmark's runner has compiled call it.
    await context.addInitScript("window.__name = (named) => named;");
    await context.addInitScript(injectRecorder, recorder);
  }
  if (isOld) {
    await context.addInitScript(ageBrowser);
  }
  const view = await context.newPage();
  const loaded = new LoadedPage(view, await context.newCDPSession(view));
  await view.goto(address);
  return loaded;
}

/** Gives the page a native object whose calls it keeps. Runs before any script of the page. */
export function injectRecorder({
  name,
  answers,
}: {
  name: string;
  answers: Record<string, unknown>;
}) {
  window.nativeCalls = [];
  const native = new Proxy(answers, {
    get:
      (_, method) =>
      (...args: unknown[]) => {
        window.nativeCalls.push([String(method), structuredClone(args)]);
        return answers[String(method)];
      },
  });
  // On the other platform each message has a handler of its name.
  const messageHandlers = new Proxy(
    {},
    {
      get: (_, message) => ({
        postMessage(body: unknown) {
          window.nativeCalls.push(["postMessage", [String(message), structuredClone(body)]]);
        },
      }),
    },
  );
  Object.assign(window, { [name]: native, webkit: { messageHandlers } });
}
