import { afterEach, expect, test, vi } from "vitest";
import { defineRum } from "./rumInterface.ts";
import { openWindow } from "./testWindow.fixture.ts";
import { defineTiming } from "./timing/timing.ts";

afterEach(() => {
  vi.unstubAllGlobals();
  vi.resetModules();
});

test("marks from before and after the wrapper was loaded leave as lines, the hero mark once", async () => {
  openWindow({ document: new EventTarget(), performance: { now: () => 7 } });
  const library = defineRum();
  const lines: unknown[] = [];
  library.send = (_, path, variables) => lines.push([path, variables]);
  const timing = defineTiming(library);
  timing.init({}, { "-page": "/day" });
  timing.sendTimeMark("early", 3);

  const { rum } = await import("./rum.ts");
  rum.sendHeroElement();
  rum.sendHeroElement();
  timing.sendResTiming("entry.js", { "-size": 5 });
  expect(lines).toEqual([
    ["early", ["-page=%2Fday", "-time=3"]],
    ["hero", ["-page=%2Fday", "-time=7", "-longTasks=0", "-busy=0"]],
    ["entry.js", ["-page=%2Fday", "-size=5"]],
  ]);
});

test("a page without the library works all the same", async () => {
  const { rum } = await import("./rum.ts");
  rum.logError({ type: "network", level: rum.ERROR_LEVEL.ERROR }, new Error("offline"));
  rum.sendHeroElement();
});
