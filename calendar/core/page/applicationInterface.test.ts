/*
 * Loads the host bridge script anew for each kind of host and checks which receiver hears which
 * message. The fake receivers all push into one shared list, with the name of their road in front,
 * so that a single comparison covers road, arguments and order.
 */
import { afterEach, expect, test, vi } from "vitest";

const heard: unknown[][] = [];
const hear =
  (road: string) =>
  (...message: unknown[]) =>
    void heard.push([road, ...message]);

/** Runs the page's script where the host has these receivers. */
async function tell(appType: string, receivers: object): Promise<unknown[][]> {
  heard.length = 0;
  // The script chooses its road once, while it loads. Without the reset a second import would give
  // back the cached module, and the new window would get no interface.
  vi.resetModules();
  vi.stubGlobal("environment", { appType });
  vi.stubGlobal("window", receivers);
  await import("./applicationInterface.ts");
  window.Nira?.applicationInterface?.("close");
  window.Nira?.applicationInterface?.("externalLink", "https://a.test");
  return heard;
}

afterEach(() => vi.unstubAllGlobals());

const close = { postMessage: hear("close") };

// On ios each event needs a handler of its own, so "externalLink" is dropped where only "close" is
// registered. On android "mail" wins over "mobile". A browser has no road at all, even with
// receivers present.
test.each([
  ["ios", { webkit: { messageHandlers: { close } } }, [["close", undefined]]],
  [
    "android",
    { mail: { onEvent: hear("mail") }, mobile: { onEvent: hear("mobile") } },
    [
      ["mail", "close", undefined],
      ["mail", "externalLink", "https://a.test"],
    ],
  ],
  [
    "android",
    { mobile: { onEvent: hear("mobile") } },
    [
      ["mobile", "close", undefined],
      ["mobile", "externalLink", "https://a.test"],
    ],
  ],
  [
    "macos",
    { desktopAppInterface: hear("desktop") },
    [
      ["desktop", "close", undefined],
      ["desktop", "externalLink", "https://a.test"],
    ],
  ],
  [
    "iframe",
    { parent: { postMessage: hear("parent") } },
    [
      ["parent", '{"event":"close"}', "*"],
      ["parent", '{"event":"externalLink","payload":"https://a.test"}', "*"],
    ],
  ],
  ["browser", { mail: { onEvent: hear("mail") }, parent: { postMessage: hear("parent") } }, []],
])("in %s messages take their road", async (appType, receivers, expected) => {
  expect(await tell(appType, receivers)).toEqual(expected);
});

test.each(["ios", "android", "windows"])(
  "a host of the kind %s that listens to nothing breaks nothing",
  async (appType) => {
    expect(await tell(appType, {})).toEqual([]);
  },
);
