import { type Browser, chromium } from "playwright";
import { afterAll, expect, inject, onTestFinished } from "vitest";
import { findChromium } from "../build/findChromium.ts";
import type { LoadedPage } from "./LoadedPage.ts";
import { loadPage, type PageOptions } from "./loadPage.ts";
import type { PageFolder } from "./templates/hostedPages.ts";

let browser: Browser | undefined;
afterAll(() => browser?.close());

/**
 * For `*.page.test.ts`: loads a built page on a touch screen and records what it tells the native
 * application. The test fails when the page leaves an uncaught error in `errors`.
 */
export async function openPage(page: PageFolder, options?: PageOptions): Promise<LoadedPage> {
  browser ??= await chromium.launch({ executablePath: findChromium() });
  const loaded = await loadPage(browser, inject("pagesFolder"), page, options);
  onTestFinished(async () => {
    await loaded.view.context().close();
    expect(loaded.errors).toEqual([]);
  });
  return loaded;
}
