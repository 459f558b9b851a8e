/*
 * Checks which steps `migrate` takes for stored data of various ages, and what it returns when it
 * takes none or one of them throws. Each made-up step adds an "events:" key of its own, so the
 * keys of the result tell which steps ran. `load` evaluates the module anew after `window` is
 * stubbed, as the answer depends on the environment.
 */
import { afterEach, expect, test, vi } from "vitest";
import type { Migration } from "./migrate.ts";
import type { StoredState } from "./rehydrated.ts";

const steps: Record<number, Migration> = {
  2: (stored) => ({ ...stored, "events:two": {} }),
  10: (stored) => ({ ...stored, "events:ten": {} }),
};
const day = (version?: number) => (version === undefined ? {} : { migrations: { version } });

async function load(isInApp: boolean) {
  vi.resetModules();
  vi.stubGlobal("window", { Nira: { environment: { isStaticPage: true, isMobileApp: isInApp } } });
  return (await import("./migrate.ts")).migrate;
}

afterEach(() => vi.unstubAllGlobals());

// The days' marks 10 and 2 give 2 as the oldest, so only step 10 runs; a day without a mark counts
// as 0, and both run.
test.each([
  ["the present version", { migrations: { version: 10 } }, []],
  ["an old one", { migrations: { version: 2 } }, ["events:ten"]],
  ["none", { settings: undefined }, ["events:two", "events:ten"]],
  ["that of its oldest day", { "events:5:1": day(10), "events:5:2": day(2) }, ["events:ten"]],
  [
    "a day without one",
    { "events:5:1": day(10), "events:5:2": day() },
    ["events:two", "events:ten"],
  ],
])("stored data of %s takes the steps that it lacks", async (_, stored: StoredState, added) => {
  const migrate = await load(true);
  const migrated = migrate(stored, steps);
  expect(Object.keys(migrated).filter((key) => /^events:[a-z]/.test(key))).toEqual(added);
  expect(migrated.migrations).toEqual(added.length > 0 ? { version: 10 } : stored.migrations);
});

test("elsewhere, and where there are no steps, nothing changes", async () => {
  const stored = { migrations: { version: 1 } };
  // Outside the app the data counts as present whatever its mark says, so the very same object
  // comes back.
  expect((await load(false))(stored, steps)).toBe(stored);
  expect((await load(true))({}, {})).toEqual({});
});

test("a step that fails gives a start without stored data", async () => {
  const fail: Migration = () => {
    throw new Error("broken");
  };
  // Step 10 has succeeded by then, but its result is dropped too.
  expect((await load(true))({ migrations: { version: 2 } }, { ...steps, 11: fail })).toEqual({});
});
