/*
 * Times the whole calendar in a browser with a slowed processor: the first load of a period, then
 * one click to the next. Every turn gets a site, events and a browser context of its own, so
 * nothing that one turn cached or changed reaches another. measureLeafing drives one turn and
 * gives both times; measureCalendar reduces them to medians and forms the table. Within a turn the
 * order counts: slowing and metrics start on a plain picture, and each timing begins after the one
 * before has come to rest.
 */
import { readFile } from "node:fs/promises";
import { join } from "node:path";
import type { Browser } from "playwright";
import { makeSampleEvents } from "../../calendar/views/grid/showcase/sampleEvents.ts";
import { CalendarSite } from "../calendar/CalendarSite.ts";
import { ORIGIN, playSite } from "../calendar/playSite.ts";
import { makeEvent } from "../calendar/sample/KeptEvent.ts";
import { fromText } from "../calendar/sample/time.ts";
import type { SampleEvents } from "./gridPage.tsx";
import { median, slowDown, timeTask } from "./measure.ts";

/**
 * Of seven sorted times the median takes index 7 >> 1 = 3, so up to three outliers on one side
 * can't become the result.
 */
const RUNS = 7;

interface Row {
  name: string;
  path: string;
  /** Those of the shown period and of its neighbours, which are loaded with it. */
  events: SampleEvents;
  /** Milliseconds for the next period. */
  aim: number;
}

const rows: Row[] = [
  {
    name: "month, 600 events in three months",
    path: "/month?show_date=2027-03-17",
    events: { from: "2027-02-01", days: 90, count: 600 },
    aim: 370,
  },
  {
    name: "week, 60 events in each week",
    path: "/week?show_date=2027-03-17",
    events: { from: "2027-03-08", days: 21, count: 180 },
    aim: 250,
  },
];

/** Whoever leafs waits for all of it: the grid, the columns around it and the server's answers. */
export async function measureCalendar(browser: Browser, pagesFolder: string) {
  const results = [];
  for (const row of rows) {
    const times: Times[] = [];
    for (let turn = 0; turn < RUNS; turn++) {
      times.push(await measureLeafing(browser, pagesFolder, row));
    }
    results.push({
      "whole calendar, 4 times slower": row.name,
      "from navigation, ms": Math.round(median(times.map(({ first }) => first))),
      "click on next, ms": Math.round(median(times.map(({ next }) => next))),
      aim: `≤ ${row.aim}`,
    });
  }
  return results;
}

interface Times {
  first: number;
  next: number;
}

async function measureLeafing(
  browser: Browser,
  pagesFolder: string,
  { path, events }: Row,
): Promise<Times> {
  const site = new CalendarSite((name) => readFile(join(pagesFolder, "calendar", name)));
  // The server's own array is emptied and filled in place, so whoever holds it sees the new
  // events.
  const kept = site.server.calendar.events;
  kept.splice(0, kept.length, ...makeKeptEvents(events));
  const context = await browser.newContext({ viewport: { width: 1280, height: 800 } });
  await playSite(context, site);
  const view = await context.newPage();
  // The calendar then loads into a process that is measured already.
  await view.goto(`${ORIGIN}/lamp.svg`);
  const devTools = await slowDown(view);
  await devTools.send("Performance.enable", { timeDomain: "threadTicks" });
  // The first event in the grid ends the waiting here, but timeTask goes on until the page rests,
  // so later work counts too.
  const first = await timeTask(view, devTools, async () => {
    await view.goto(ORIGIN + path);
    await view.waitForSelector(".qa-GridEvent");
  });
  const button = view.locator("button[title='Next period']");
  // The pointer's first move loads the forms, once for all clicks.
  await timeTask(view, devTools, () => button.hover());
  const next = await timeTask(view, devTools, () => button.click());
  await context.close();
  return { first, next };
}

const makeKeptEvents = ({ from, days, count }: SampleEvents) =>
  makeSampleEvents(fromText(from), days, count).map(
    ({ id, name = "", start, end, isAllDay = false }) =>
      makeEvent({ id: Number(id), name, start: Number(start), end: Number(end), isAllDay }),
  );
