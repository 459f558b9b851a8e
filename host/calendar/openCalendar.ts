import { readFile } from "node:fs/promises";
import { join } from "node:path";
import type { CDPSession, Page } from "playwright";
import { expect, inject, onTestFailed, onTestFinished } from "vitest";
import { getBrowser } from "../getBrowser.ts";
import { LoadedPage } from "../LoadedPage.ts";
import { injectRecorder } from "../loadPage.ts";
import { ageBrowser, ageFile } from "../oldWebView.ts";
import { CalendarSite, type SiteValues } from "./CalendarSite.ts";
import { ORIGIN, playSite } from "./playSite.ts";
import { SAMPLE_NOW } from "./sampleConfig.ts";

const viewports = {
  desktop: { width: 1280, height: 800 },
  phone: { width: 390, height: 800 },
  tablet: { width: 820, height: 1100 },
};

export interface CalendarOptions extends SiteValues {
  device?: keyof typeof viewports;
  language?: "en" | "ru";
  /** In a web view of 2017. */
  isOld?: boolean;
  /** For what must hold before the page loads: delays, failures, scripts. */
  prepare?(page: LoadedCalendar): unknown;
}

/** The calendar in a browser, with the site that answers it. */
export class LoadedCalendar extends LoadedPage {
  constructor(
    view: Page,
    devTools: CDPSession,
    readonly site: CalendarSite,
  ) {
    super(view, devTools);
  }

  /** What was sent to the server under one name. */
  asked(model: string) {
    return this.site.server.log.flatMap(({ name, params }) =>
      name === model ? [Object(params)] : [],
    );
  }

  get path(): string {
    return new URL(this.view.url()).pathname;
  }
}

/**
 * For `*.page.test.ts`: loads an address of the built calendar at `SAMPLE_NOW`. Change the values of
 * its site and reload the page for another start with the same browser storage. The test fails when
 * the page leaves an uncaught error in `errors`, and prints what the page has caught itself when it
 * fails.
 */
export async function openCalendar(
  path = "/week",
  { device = "desktop", language = "en", isOld, prepare, ...values }: CalendarOptions = {},
): Promise<LoadedCalendar> {
  const folder = join(inject("pagesFolder"), "calendar");
  const isTouch = device !== "desktop";
  const site = new CalendarSite(
    async (name) => {
      const file = await readFile(join(folder, name));
      return isOld && /\.(js|css)$/.test(name) ? Buffer.from(ageFile(name, String(file))) : file;
    },
    { ...values, environment: { isTouch, ...values.environment } },
    () => SAMPLE_NOW,
  );
  const context = await (await getBrowser()).newContext({
    viewport: viewports[device],
    hasTouch: isTouch,
    isMobile: isTouch,
  });
  await playSite(context, site);
  await context.clock.install({ time: SAMPLE_NOW });
  // Functions that the test runner has compiled call it.
  await context.addInitScript("window.__name = (named) => named;");
  await context.addInitScript(injectRecorder, { name: "mail", answers: {} });
  if (isOld) {
    await context.addInitScript(ageBrowser);
  }
  const view = await context.newPage();
  const loaded = new LoadedCalendar(view, await context.newCDPSession(view), site);
  onTestFinished(async () => {
    await context.close();
    expect(loaded.errors).toEqual([]);
  });
  onTestFailed(({ task }) => {
    // An earlier try may still be followed by one that passes.
    if (task.result?.retryCount === task.retry) {
      printReports(site);
    }
  });
  await prepare?.(loaded);
  const address = new URL(path, ORIGIN);
  address.searchParams.set("lang", language);
  await view.goto(address.href);
  return loaded;
}

/** A screen that breaks is caught by the page, which only tells the server why. */
function printReports({ requests }: CalendarSite): void {
  const messages = requests
    .filter((path) => path.startsWith("/monitoring/error"))
    .flatMap((path) => new URL(path, ORIGIN).searchParams.getAll("0.message"));
  for (const message of new Set(messages)) {
    console.error(`The page has reported: ${message}`);
  }
}
