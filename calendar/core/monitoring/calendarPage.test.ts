/*
 * Loads the calendar's script into a test window and follows one error event until it is posted as
 * a counter line.
 */
import { afterEach, expect, test, vi } from "vitest";
import { getRum } from "./rumInterface.ts";
import { openWindow } from "./testWindow.fixture.ts";

afterEach(() => vi.unstubAllGlobals());

test("the calendar's script defines the whole library once; lines carry the page's settings", async () => {
  const { view, posts } = openWindow({ document: new EventTarget(), performance: {} });
  expect(getRum).toThrow("Rum: interface is not defined");
  await import("./calendarPage.ts");
  const rum = getRum();
  rum.init?.({ counterUrl: "https://c.test/", reqid: "r1", slots: [] }, {});
  rum.initErrors?.({ project: "nira" });
  view.dispatchEvent(Object.assign(new Event("error"), { message: "oops" }));
  // The line leaves only after the delivery's short wait, and the timers are real here, hence the
  // polling.
  await expect.poll(() => posts).toHaveLength(1);
  expect(posts[0]?.address).toBe("https://c.test/");
  expect(posts[0]?.body).toMatch(
    /^\/reqid=r1\/path=690\.2361\/slots=\/vars=-msg=oops,-project=nira/,
  );

  // With the modules reset, the import runs the script again, and the interface left by the first
  // run makes it fail.
  vi.resetModules();
  await expect(import("./calendarPage.ts")).rejects.toThrow("Rum: interface is already defined");
});
