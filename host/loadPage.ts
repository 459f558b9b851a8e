import { readFile } from "node:fs/promises";
import { extname, join } from "node:path";
import { fileURLToPath } from "node:url";
import type { Browser } from "playwright";
import type { DeviceKind } from "../build/pages.ts";
import { fillTemplate, type TemplateValues } from "./fillTemplate.ts";
import { hostedPages, type PageFolder } from "./hostedPages.ts";
import { LoadedPage } from "./LoadedPage.ts";

export interface PageOptions {
  device?: DeviceKind;
  language?: string;
  /** Template values that differ from those of `hostedPages`. */
  values?: TemplateValues;
  /** What methods of the native object return; false leaves the object out. */
  native?: Record<string, unknown> | false;
}

declare global {
  interface Window {
    nativeCalls: [method: string, args: unknown[]][];
  }
}

/** Never asked for over the network: every request is answered from the folder of built pages. */
const ORIGIN = "https://pages.test/";
const viewports = { phone: { width: 390, height: 800 }, tablet: { width: 820, height: 1100 } };

export async function loadPage(
  browser: Browser,
  pagesFolder: string,
  page: PageFolder,
  { device = "phone", language = "en", values = {}, native = {} }: PageOptions = {},
): Promise<LoadedPage> {
  const folder = join(pagesFolder, page);
  const assets = JSON.parse(await readFile(join(folder, "assets.json"), "utf8"));
  const html = fillTemplate(await readFile(join(folder, "index.html"), "utf8"), {
    ...hostedPages[page].values(device, language),
    ...assets[device],
    ...values,
  });

  const context = await browser.newContext({
    viewport: viewports[device],
    hasTouch: true,
    isMobile: true,
  });
  await context.route("**/*", async (route) => {
    const url = route.request().url();
    if (url === ORIGIN) {
      await route.fulfill({ contentType: "text/html", body: html });
    } else if (url.startsWith(`${ORIGIN}mailbox/pictures/`)) {
      await route.fulfill({
        path: fileURLToPath(new URL(`.${new URL(url).pathname}`, import.meta.url)),
      });
    } else if (url.startsWith(ORIGIN) && extname(url)) {
      await route.fulfill({ path: join(folder, new URL(url).pathname) });
    } else {
      await route.abort();
    }
  });
  if (native) {
    const recorder = { name: hostedPages[page].nativeObject, answers: native };
    await context.addInitScript(injectRecorder, recorder);
  }
  const view = await context.newPage();
  const loaded = new LoadedPage(view, await context.newCDPSession(view));
  await view.goto(ORIGIN);
  return loaded;
}

/** Runs in the page, before any of its scripts. */
function injectRecorder({ name, answers }: { name: string; answers: Record<string, unknown> }) {
  window.nativeCalls = [];
  const native = new Proxy(answers, {
    get:
      (_, method) =>
      (...args: unknown[]) => {
        window.nativeCalls.push([String(method), structuredClone(args)]);
        return answers[String(method)];
      },
  });
  Object.assign(window, { [name]: native });
}
