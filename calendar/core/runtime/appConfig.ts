import type { AppConfigValues } from "./AppConfigValues.ts";
import { page } from "./page.ts";

/** Readers find every group, though what is in it may be missing. */
const fillGroups = (config: Partial<AppConfigValues>): AppConfigValues =>
  Object.assign(config, {
    date: config.date ?? {},
    user: config.user ?? {},
    urls: config.urls ?? {},
    domainConfig: config.domainConfig ?? {},
    services: config.services ?? {},
  });

/** The server's configuration: the page's own record, completed by the boot data. */
export const AppConfig: Readonly<AppConfigValues> = fillGroups(page.config ?? {});

/** A group that comes replaces the whole present one. */
export function mergeConfig(values: Partial<AppConfigValues>): void {
  fillGroups(Object.assign(AppConfig, values));
}

/** One of the user's own addresses. */
export function isNativeEmail(address: string): boolean {
  return (AppConfig.user.emails ?? []).some((each) => each.native && each.address === address);
}
