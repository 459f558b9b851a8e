import type { Browser, CDPSession, Page } from "playwright";
import type { LoadedPage } from "../LoadedPage.ts";
import { loadPage } from "../loadPage.ts";
import type { TemplateValues } from "../templates/fillTemplate.ts";

/** Long enough for all that a page does after a command: fitting, pictures, timers. */
export const SETTLED = 700;
/** What a page that has nothing to do needs in this time at most, in milliseconds. */
const REST = 20;

/** Not the shortest time: a page that is loaded again escapes the slowed processor now and then. */
export const median = (times: number[]) =>
  [...times].sort((a, b) => a - b)[times.length >> 1] ?? Number.NaN;

/** Milliseconds of the main thread's processor time, four times slower than this machine. */
export async function measure(
  browser: Browser,
  pagesFolder: string,
  values: TemplateValues,
  run: (page: LoadedPage) => Promise<unknown>,
): Promise<number> {
  const page = await loadPage(browser, pagesFolder, "mail/thread", { values });
  const devTools = await slowDown(page.view);
  await page.view.waitForTimeout(SETTLED / 2);
  // Not earlier: a reload counts from zero again.
  await devTools.send("Performance.enable", { timeDomain: "threadTicks" });
  const time = await timeTask(page.view, devTools, () => run(page));
  await page.view.context().close();
  return time;
}

/** Milliseconds that the page works for what `run` begins, until it rests. */
export async function timeTask(
  view: Page,
  devTools: CDPSession,
  run: () => Promise<unknown>,
): Promise<number> {
  const start = await getTaskTime(devTools);
  await run();
  let before: number;
  let now = start;
  do {
    before = now;
    await view.waitForTimeout(SETTLED);
    now = await getTaskTime(devTools);
  } while (now - before > REST);
  return now - start;
}

export async function slowDown(view: Page): Promise<CDPSession> {
  const devTools = await view.context().newCDPSession(view);
  await devTools.send("Emulation.setCPUThrottlingRate", { rate: 4 });
  return devTools;
}

async function getTaskTime(devTools: CDPSession): Promise<number> {
  const { metrics } = await devTools.send("Performance.getMetrics");
  const seconds = metrics.find(({ name }) => name === "TaskDuration")?.value ?? Number.NaN;
  return seconds * 1000;
}
