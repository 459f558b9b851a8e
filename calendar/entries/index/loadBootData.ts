import { formPersistFlag } from "../../core/persistence/formPersistFlag.ts";
import { AppConfig, mergeConfig } from "../../core/runtime/appConfig.ts";
import { Environment } from "../../core/runtime/environment.ts";
import { page } from "../../core/runtime/page.ts";
import { Session } from "../../core/runtime/session.ts";
import { BootDataClient } from "./BootDataClient.ts";
import { type BootData, BootDataStore } from "./BootDataStore.ts";

/** Without a network and without a copy there is nothing to start with. */
export class NoBootDataError extends Error {
  override message = "NO_BOOT_DATA";
}

interface LoadedBootData {
  /** What the server tells this time; nothing when it doesn't answer. */
  latest: Promise<BootData | undefined>;
}

/** Completes the page's configuration. A stored copy starts a visible one without waiting. */
export async function loadBootData(isUnseen: boolean): Promise<LoadedBootData> {
  if (!Environment.isStaticPageInMobileApp) {
    const given = { dynamicConfig: AppConfig, preloadedState: page.preloadedState ?? {} };
    keep(given);
    return { latest: Promise.resolve(given) };
  }
  const latest = fetchBootData();
  const { stored, failure = new NoBootDataError() } = await readStored();
  // The copy may have an old time zone. Who has just changed it comes back with this flag; and what is stored
  // unseen is for the next start, which finds only events of its own zone.
  const isStale = isUnseen || formPersistFlag.isPersisted();
  const data = (isStale ? await latest : undefined) ?? stored ?? (await latest);
  if (!data) {
    throw failure;
  }
  mergeConfig(data.dynamicConfig);
  page.preloadedState = data.preloadedState;
  return { latest };
}

async function fetchBootData(): Promise<BootData | undefined> {
  if (Session.isOffline) {
    return undefined;
  }
  try {
    const data = await new BootDataClient().load();
    keep(data);
    return data;
  } catch {
    return undefined;
  }
}

/** For the next start; this one doesn't wait for it, nor needs it. */
function keep(data: BootData): void {
  BootDataStore.persist(data).catch(() => {});
}

/** A copy that can't be read is none while the network answers. */
async function readStored(): Promise<{ stored?: BootData | undefined; failure?: unknown }> {
  try {
    return { stored: await BootDataStore.getData() };
  } catch (failure) {
    return { failure };
  }
}
