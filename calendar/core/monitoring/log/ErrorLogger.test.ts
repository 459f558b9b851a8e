/*
 * Checks the addresses that ErrorLogger sends: how records are split into parts, how long reports
 * are cut up, and which way they leave. The load helper sets the globals and imports the module
 * afresh for each case.
 */
import { afterEach, expect, test, vi } from "vitest";

const sent: string[] = [];

/** The page's values are read once, when the modules load. */
async function load(nira: object = {}, parts: object = {}) {
  sent.length = 0;
  // Without this the import would return the module that has already read the earlier globals.
  vi.resetModules();
  vi.stubGlobal("window", {
    Nira: {
      session: { uid: "7", connectionId: "cid" },
      environment: { host: "//c.test" },
      ...nira,
    },
    location: { href: "https://c.test/day?private_token=s" },
    ...parts,
  });
  vi.stubGlobal("navigator", { sendBeacon: (address: string) => sent.push(address) });
  const { ErrorLogger } = await import("./ErrorLogger.ts");
  return ErrorLogger;
}

/**
 * Drops the piece before the first "&" and the items that these tests don't compare.
 */
const items = () =>
  sent
    .flatMap((address) => address.split("&").slice(1))
    .map(decodeURIComponent)
    .filter((item) => !/^0\.(lcl|login|cver|cdn)=/.test(item));

afterEach(() => vi.unstubAllGlobals());

test("a report names the page and the user; records inside it follow as parts of their own", async () => {
  const logger = await load();
  const cause: Record<string, unknown> = { code: 1 };
  // A circle has to end in a reference and not in endless recursion.
  cause.self = cause;
  logger.error("saga", { name: "x", cause, again: cause, list: ["a"], nothing: undefined });
  expect(sent[0]).toMatch(
    /^\/\/c\.test\/monitoring\/error\?part_id=cid-\d+--1&\$\$=1&0\.type=saga/,
  );
  // The same record keeps one number, so cause and again both point to $$1. The address has lost
  // its query, and with it the token.
  expect(items()).toEqual([
    "$$=1",
    "0.type=saga",
    "0.loc=https://c.test/day",
    "0.uid=7",
    "0.name=x",
    "0.cause=$$1",
    "0.again=$$1",
    "0.list=$$2",
    "0.nothing=",
    "1.code=1",
    "1.self=$$1",
    "2.0=a",
  ]);
});

test("a long report leaves in pieces of one name, each short enough for an address", async () => {
  const logger = await load();
  // Each "ä" takes six characters once encoded, so 900 of them make 5400 and have to be shortened.
  logger.error("render", { long: "ä".repeat(900), half: "\uD83D", stack: "s".repeat(700) });
  expect(sent.length).toBeGreaterThan(1);
  const names = sent.map((address) => address.split("&")[0]);
  expect(new Set(names).size).toBe(1);
  // The shared name ends in the number of pieces.
  expect(names[0]).toMatch(new RegExp(`--${sent.length}$`));
  expect(Math.max(...sent.map(({ length }) => length))).toBeLessThan(960);
  expect(sent.join("")).toContain(`0.stack=${"s".repeat(700)}`);
  expect(sent.join("")).toMatch(/0\.long=(%C3%A4)+.{0,5}\.\.\.&?/);
});

test("the static page in the application sends pictures; no failure reaches the caller", async () => {
  const pictures: string[] = [];
  vi.stubGlobal(
    "Image",
    class {
      set src(address: string) {
        pictures.push(address);
      }
    },
  );
  const logger = await load({ environment: { isStaticPage: true, isMobileApp: true } });
  logger.error("request", {});
  expect([sent.length, pictures.length]).toEqual([0, 1]);
  // Creating a picture now throws, and the test passes if the logger keeps that to itself.
  vi.stubGlobal("Image", undefined);
  logger.error("request", {});
});
