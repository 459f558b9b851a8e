/*
 * Runs the bridge in both directions against a window made for the test: the host's commands go in
 * through BridgeManager, and the page's messages come out through `applicationInterface` into
 * `sent`. `load` sets up that window first and then imports the modules anew, so a test gets its
 * own Bridge with empty handler lists.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";

const sent: unknown[][] = [];
const back = vi.fn();

async function load(environment: object = {}, address = "https://c.test/event/create") {
  // BridgeManager is made once, when its module first runs, and takes its token then. Without the
  // reset a second `load` would hand back the same object, old handlers included.
  vi.resetModules();
  vi.stubGlobal("window", {
    Nira: {
      environment,
      session: { OAuthToken: "old" },
      applicationInterface: (...message: unknown[]) => sent.push(message),
    },
    history: { back },
  });
  vi.stubGlobal("location", new URL(address));
  const bridge = await import("./BridgeManager.ts");
  // No reset between the two imports: messages.ts must register its callbacks on the very
  // BridgeManager that the test gets.
  return { ...bridge, ...(await import("./messages.ts")) };
}

beforeEach(() => {
  sent.length = 0;
  back.mockClear();
});
afterEach(() => vi.unstubAllGlobals());

test("the newest step back comes first, then the way out of the screen, then the history", async () => {
  const { BridgeManager } = await load();
  const { goBack, registerBackButtonHandler: register } = BridgeManager;
  const { unregisterBackButtonHandler: unregister } = BridgeManager;
  const taken: string[] = [];
  const step = (name: string) => () => void taken.push(name);
  const second = step("second");
  register(step("first"));
  register(second);
  // Registered twice, yet one `unregister(second)` drops both, since it filters by identity. The
  // list goes from out, first, second, second to out, first, then to out, then to nothing, where
  // the history takes over.
  register(second);
  register(step("out"), true);
  goBack();
  unregister(second);
  goBack();
  unregister();
  goBack();
  expect([taken, back.mock.calls.length]).toEqual([["second", "first", "out"], 0]);
  unregister();
  goBack();
  expect(back).toHaveBeenCalledTimes(1);
});

test("whoever waits for a token hears once, also when it asks again at once", async () => {
  const { BridgeManager, requestTokenUpdate } = await load();
  const heard: unknown[] = [];
  requestTokenUpdate(() => {
    heard.push(BridgeManager.getToken());
    // Lands in the fresh list, so "new" does not run it; "newer" does, and "newest" finds nobody
    // waiting.
    requestTokenUpdate(() => heard.push("again"));
  });
  const { updateToken } = BridgeManager;
  updateToken("new");
  expect(heard).toEqual(["new"]);
  updateToken("newer");
  updateToken("newest");
  expect(heard).toEqual(["new", "again"]);
  expect(sent).toEqual(Array(2).fill(["updateToken", "updateToken"]));
});

test("only an application finds the page's commands", async () => {
  const commands = async (environment: object) => {
    const { exposeBridgeManager, BridgeManager } = await load(environment);
    exposeBridgeManager();
    return [window.calendar, window.webManager].map((each) => each === BridgeManager);
  };
  expect(await commands({ appType: "browser" })).toEqual([false, false]);
  expect(await commands({ appType: "iframe" })).toEqual([false, false]);
  expect(await commands({ appType: "macos" })).toEqual([true, true]);
  expect(await commands({ isMobileApp: true })).toEqual([true, true]);
});

test("messages carry whole addresses", async () => {
  const { openExternalLink, sendCreateEventSuccess } = await load(
    {},
    "https://c.test/embed/create-event?uid=7&name=x#a",
  );
  openExternalLink("//maps.test");
  openExternalLink("mailto:a@b.test");
  // Of the page's address the event's keeps the origin and `uid`; `name` and the hash are dropped.
  sendCreateEventSuccess(5);
  sendCreateEventSuccess(5, true);
  expect(sent).toEqual([
    ["externalLink", "http://maps.test"],
    ["externalLink", "mailto:a@b.test"],
    ["SUCCESS_CREATE_EVENT", "https://c.test/event/5?uid=7"],
    ["SUCCESS_CREATE_EVENT", "https://c.test/event/5?uid=7&applyToFuture=1"],
  ]);
});
