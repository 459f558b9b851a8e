/*
 * Measures how smoothly a long mail thread scrolls on a slowed processor. The thread is filled and
 * settles at full speed; only then come the slowing, the watching script and two flicks, down and
 * back. The script counts in globals of the page, which are read after both gestures have ended.
 */
import type { Browser } from "playwright";
import { loadPage } from "../loadPage.ts";
import { findConversation } from "../mailbox/mailbox.ts";
import { slowDown } from "./measure.ts";

/** Runs in the page: notes every frame that comes late and every task that blocks. */
const WATCH = `
  var lateFrames = 0, frames = 0, longestTask = 0, last = 0;
  new PerformanceObserver(function (list) {
    list.getEntries().forEach(function (task) { longestTask = Math.max(longestTask, task.duration); });
  }).observe({ entryTypes: ["longtask"] });
  requestAnimationFrame(function watch(now) {
    if (last) { frames++; lateFrames += now - last > 25 ? 1 : 0; }
    last = now;
    requestAnimationFrame(watch);
  });`;

/** A flick through 200 messages, the newest of them open. */
export async function measureScrolling(browser: Browser, pagesFolder: string) {
  const page = await loadPage(browser, pagesFolder, "mail/thread");
  const [newest, ...older] = findConversation("long").messages.map(({ record }) => record);
  const collapsed = older.map(({ body: _, ...message }) => ({ ...message, isCollapsed: true }));
  await page.call("thread.addMessages", [newest, ...collapsed], true);
  await page.view.waitForTimeout(1000);

  const devTools = await slowDown(page.view);
  // At 60 Hz a frame follows after 16.7 ms and a skipped one makes it 33.3. The limit of 25 lies
  // between, so small jitter doesn't count as late.
  await page.view.evaluate(WATCH);
  const middle = { x: 195, y: 400, speed: 3000, gestureSourceType: "touch" } as const;
  // A negative distance scrolls down. 8000 pixels at 3000 a second take about 2.7 seconds.
  await devTools.send("Input.synthesizeScrollGesture", { ...middle, yDistance: -8000 });
  await devTools.send("Input.synthesizeScrollGesture", { ...middle, yDistance: 8000 });
  const [frames, lateFrames, longestTask] = (await page.view.evaluate(
    "[frames, lateFrames, Math.round(longestTask)]",
  )) as number[];
  await page.view.context().close();
  return [
    { "scrolling 200 messages": frames, "over 25 ms": lateFrames, "longest task, ms": longestTask },
  ];
}
