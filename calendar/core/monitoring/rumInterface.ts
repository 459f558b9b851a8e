import type { Delivery } from "./delivery.ts";
import type { ErrorCounter } from "./errors/errorCounter.ts";
import type { ExternalErrors } from "./errors/externalErrors.ts";
import type { LongTasks } from "./timing/longTasks.ts";
import type { Timing } from "./timing/timing.ts";
import type { TimingDelivery } from "./timing/timingDelivery.ts";

/** The library on the page. Scripts define it part by part, so each part may still be missing. */
export type Rum = Partial<
  Timing & LongTasks & ErrorCounter & ExternalErrors & Delivery & TimingDelivery
> & {
  getSetting?(name: string): unknown;
};

declare global {
  interface Window {
    Zq?: {
      Rum?: Rum;
      /** The analytics counter, when its script has loaded. */
      Tallyra?: TallyraConstructor;
      /** Wall-clock time, from pages whose platform doesn't tell when the navigation began. */
      startPageLoad?: number;
      /** Whether an ad blocker is at work, or its kind. */
      blocker?: boolean | number;
    };
    /** Names the region whose static-content host brought the page. */
    staticContentRegion?: string;
  }
}

export function defineRum(): Rum {
  window.Zq = window.Zq || {};
  if (window.Zq.Rum) {
    throw new Error("Rum: interface is already defined");
  }
  window.Zq.Rum = {};
  return window.Zq.Rum;
}

export function getRum(): Rum {
  const rum = window.Zq?.Rum;
  if (!rum) {
    throw new Error("Rum: interface is not defined");
  }
  return rum;
}

/** The empty text when the setting is missing or empty, null when it is null. */
export function readSetting(settings: object, name: string): unknown {
  const value: unknown = Reflect.get(settings, name);
  return value === null ? null : value || "";
}
