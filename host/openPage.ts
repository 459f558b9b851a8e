import { type Browser, chromium } from "playwright";
import { afterAll, expect, inject, onTestFinished } from "vitest";
import { findChromium } from "../build/findChromium.ts";
import type { PageFolder } from "./hostedPages.ts";
import type { LoadedPage } from "./LoadedPage.ts";
import { loadPage, type PageOptions } from "./loadPage.ts";

let browser: Browser | undefined;
afterAll(() => browser?.close());

/**
 * For `*.page.test.ts`: loads a built page as the native application does, on a device with a
 * touch screen, with a native object that records whatever the page calls.
 *
 *   const page = await openPage("mail/thread", { device: "tablet", values: { isNewBody: false } });
 *   await page.call("thread.addMessages", [message], false);
 *   await page.tap(".message-head");  // also hold, drag, pinch, touch
 *   await expect.poll(() => page.sent("load.message.body")).toEqual([["m1"]]);
 *   await page.view.screenshot({ path: "/tmp/thread.png" });  // the browser's own page
 *
 * The test fails when the page leaves an uncaught error; `page.errors.splice(0)` takes expected ones.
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
