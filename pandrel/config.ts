import type { Memories, Service, ServiceNotifications, Story } from "./sidebar/library.ts";

/** What the page is given of the user. */
export interface CurtainSessionConfig {
  theme?: string;
  uid: string;
  OAuthToken: string;
  tld: string;
  /** Each picture is a PNG in Base64. */
  stories?: Story[];
  servicesNotifications?: ServiceNotifications[];
  services?: Service[];
  subscribeHeightChange?: boolean;
  memories?: Memories;
}

export interface CurtainEnvironmentConfig {
  appType: string;
}

/**
 * The JSON in the page's block of this id. Engines quote broken JSON in their messages, here with
 * the user's token in it, and uncaught errors leave the page: so none but this one does.
 */
export function readConfig<Config>(id: string): Config {
  try {
    const config = JSON.parse(document.getElementById(id)?.textContent ?? "");
    if (config) {
      return config;
    }
  } catch {}
  throw new Error("No config!");
}
