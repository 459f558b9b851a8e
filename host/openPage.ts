import { expect, inject, onTestFinished } from "vitest";
import { getBrowser } from "./getBrowser.ts";
import type { LoadedPage } from "./LoadedPage.ts";
import { loadPage, type PageOptions } from "./loadPage.ts";
import type { PageFolder } from "./templates/hostedPages.ts";

/**
 * For `*.page.test.ts`: loads a built page on a touch screen and records what it tells the native
 * application. The test fails when the page leaves an uncaught error in `errors`.
 */
export async function openPage(page: PageFolder, options?: PageOptions): Promise<LoadedPage> {
  const loaded = await loadPage(await getBrowser(), inject("pagesFolder"), page, options);
  onTestFinished(async () => {
    await loaded.view.context().close();
    expect(loaded.errors).toEqual([]);
  });
  return loaded;
}
