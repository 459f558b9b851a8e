import { afterEach, expect, test, vi } from "vitest";

class Script extends EventTarget {
  src = "https://static.test/lost.js";
}

afterEach(() => vi.unstubAllGlobals());

test("reports what nobody caught: each failure once, foreign ones only for a while", async () => {
  const view = Object.assign(new EventTarget(), { location: {}, onerror: null });
  vi.stubGlobal("window", view);
  vi.stubGlobal("HTMLScriptElement", Script);
  const { ErrorLogger } = await import("./ErrorLogger.ts");
  const log = vi.spyOn(ErrorLogger, "error").mockReturnValue();
  const { catchPageErrors } = await import("./catchPageErrors.ts");
  catchPageErrors();

  window.onerror?.("oops", "a.js", 3, 7);
  const lost = new Event("error");
  Object.defineProperty(lost, "target", { value: new Script() });
  view.dispatchEvent(lost);
  view.dispatchEvent(new Event("error"));
  const reject = (detail: object) =>
    view.dispatchEvent(Object.assign(new Event("unhandledrejection"), detail));
  reject({ reason: { message: "refused", stack: "here" } });
  reject({ reason: "a text" });
  expect(log.mock.calls).toEqual([
    ["uncaught", { message: "oops", url: "a.js", line: 3, column: 7 }],
    ["uncaught", { message: "Error loading script", url: "https://static.test/lost.js" }],
    ["promise", { message: "refused", stack: "here" }],
    ["promise", { message: "a text", stack: undefined }],
  ]);

  log.mockClear();
  for (let each = 0; each < 12; each++) {
    window.onerror?.("Script error.");
  }
  expect(log).toHaveBeenCalledTimes(10);
});
