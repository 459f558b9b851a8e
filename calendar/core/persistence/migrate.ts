import { ErrorLogger } from "../monitoring/log/ErrorLogger.ts";
import { Environment } from "../runtime/environment.ts";
import type { StoredState } from "./rehydrated.ts";

/** Changes what an older version has stored into what this one reads. */
export type Migration = (stored: StoredState) => StoredState;

/** By the version that they lead to; the highest one is the present version. */
const migrations: Readonly<Record<number, Migration>> = {};

/** For everything that comes back from browser storage, before any reducer sees it. */
export function migrate(stored: StoredState, steps = migrations): StoredState {
  const versions = Object.keys(steps)
    .map(Number)
    .sort((one, other) => one - other);
  const current = versions[versions.length - 1] || undefined;
  const version = getVersion(stored, current);
  if (version === current) {
    return stored;
  }
  try {
    const migrated = versions
      .filter((each) => version === undefined || each > version)
      .reduce((state, each) => steps[each]?.(state) ?? state, stored);
    return { ...migrated, migrations: { version: current } };
  } catch (error) {
    // Better no stored data than half of it changed.
    const { message, stack } = Object(error);
    ErrorLogger.error("persist", { message, stack });
    return {};
  }
}

/** Days of events are as old as the oldest of them. */
function getVersion(stored: StoredState, current: number | undefined): number | undefined {
  // Elsewhere stored data never outlives the page's version by much.
  if (!Environment.isStaticPageInMobileApp) {
    return current;
  }
  const days = Object.entries(stored).filter(([key]) => key.startsWith("events:"));
  const oldest = Math.min(current ?? 0, ...days.map(([, day]) => readVersion(day) ?? 0));
  return readVersion(stored) ?? (days.length > 0 && oldest > 0 ? oldest : undefined);
}

function readVersion(versioned: unknown): number | undefined {
  const version = Number.parseInt(Object(Object(versioned).migrations).version, 10);
  return version || undefined;
}
