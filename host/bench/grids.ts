/*
 * Measures the main thread's time for the calendar's grid on its own, with no slowing. The bench
 * page is bundled once into a single HTML document, which a route gives for any address, so no
 * server is needed. Each turn opens a new context and prepares the events before metrics are
 * enabled, so this preparation isn't part of the times. Medians of the turns then make one table
 * row for each grid.
 */
import type { Browser } from "playwright";
import { bundle } from "../../build/bundle.ts";
import type { SampleEvents } from "./gridPage.tsx";
import { median, SETTLED, timeTask } from "./measure.ts";

const RUNS = 7;

interface Row {
  name: string;
  path: string;
  /** So many that the next grid is as full as the first. */
  events: SampleEvents;
  next: string;
  /** Milliseconds for the first grid and for the next. */
  aims: [first: number, next: number];
}

const rows: Row[] = [
  {
    name: "month grid, 600 events in three months",
    path: "/month?show_date=2027-03-17",
    events: { from: "2027-02-01", days: 90, count: 600 },
    next: "2027-04-01",
    aims: [200, 50],
  },
  {
    name: "week grid, 60 events in each week",
    path: "/week?show_date=2027-03-17",
    events: { from: "2027-03-15", days: 14, count: 120 },
    next: "2027-03-24",
    aims: [150, 30],
  },
];

interface Times {
  first: number;
  next: number;
  /** What the browser alone needs for the next grid: a busy machine makes all of them longer. */
  bare: number;
}

/** The calendar's grids at this machine's own speed: what a desktop needs for them. */
export async function measureGrids(browser: Browser) {
  const { script, style } = await bundle("host/bench/gridPage.tsx");
  // A closing script tag within one of the bundle's strings would end the element for the HTML
  // parser. The backslash hides it there and changes nothing in a JavaScript string.
  const html = `<!doctype html><meta charset="utf-8"><style>${style}</style><div id="root"></div>
    <script>${script.replace(/<\/script/gi, "<\\/script")}</script>`;
  const results = [];
  for (const { name, path, events, next, aims } of rows) {
    const times: Times[] = [];
    for (let turn = 0; turn < RUNS; turn++) {
      times.push(await measureGrid(browser, html, path, events, next));
    }
    const toMiddle = (part: keyof Times) => Math.round(median(times.map((time) => time[part])));
    // The second aim has a space in its key, since equal keys would overwrite each other and the
    // table would lose a column.
    results.push({
      "processor time": name,
      "first draw, ms": toMiddle("first"),
      aim: `≤ ${aims[0]}`,
      "next one, ms": toMiddle("next"),
      "aim ": `≤ ${aims[1]}`,
      "as plain HTML, ms": toMiddle("bare"),
    });
  }
  return results;
}

async function measureGrid(
  browser: Browser,
  html: string,
  path: string,
  events: SampleEvents,
  nextDate: string,
): Promise<Times> {
  const context = await browser.newContext({ viewport: { width: 1280, height: 800 } });
  await context.route("**/*", (route) => route.fulfill({ contentType: "text/html", body: html }));
  const view = await context.newPage();
  await view.goto(`https://grids.test${path}`);
  await view.evaluate((sample) => window.gridBench.prepare(sample), events);
  const devTools = await context.newCDPSession(view);
  await view.waitForTimeout(SETTLED / 2);
  // These ticks count processor time, not elapsed time, so the long waits inside timeTask add next
  // to nothing.
  await devTools.send("Performance.enable", { timeDomain: "threadTicks" });
  const time = (run: () => Promise<unknown>) => timeTask(view, devTools, run);
  // The fields are awaited from top to bottom, and each works on what the one before left: bare
  // copies the grid of nextDate, not the first one.
  const times = {
    first: await time(() => view.evaluate(() => window.gridBench.draw())),
    next: await time(() => view.evaluate((date) => window.gridBench.showDate(date), nextDate)),
    bare: await time(() => view.evaluate(() => window.gridBench.copy())),
  };
  await context.close();
  return times;
}
