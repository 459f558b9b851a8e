import type { Browser, CDPSession } from "playwright";
import type { LoadedPage } from "../LoadedPage.ts";
import { loadPage } from "../loadPage.ts";
import type { TemplateValues } from "../templates/fillTemplate.ts";

/** Long enough for all that a page does after a command: fitting, pictures, timers. */
const SETTLED = 700;

/** Milliseconds of the main thread's processor time, four times slower than this machine. */
export async function measure(
  browser: Browser,
  pagesFolder: string,
  values: TemplateValues,
  run: (page: LoadedPage) => Promise<unknown>,
): Promise<number> {
  const page = await loadPage(browser, pagesFolder, "mail/thread", { values });
  const devTools = await slowDown(page);
  await page.view.waitForTimeout(SETTLED / 2);
  // Not earlier: a reload counts from zero again.
  await devTools.send("Performance.enable", { timeDomain: "threadTicks" });
  const before = await getTaskTime(devTools);
  await run(page);
  await page.view.waitForTimeout(SETTLED);
  const time = (await getTaskTime(devTools)) - before;
  await page.view.context().close();
  return time * 1000;
}

export async function slowDown(page: LoadedPage): Promise<CDPSession> {
  const devTools = await page.view.context().newCDPSession(page.view);
  await devTools.send("Emulation.setCPUThrottlingRate", { rate: 4 });
  return devTools;
}

async function getTaskTime(devTools: CDPSession): Promise<number> {
  const { metrics } = await devTools.send("Performance.getMetrics");
  return metrics.find(({ name }) => name === "TaskDuration")?.value ?? Number.NaN;
}
