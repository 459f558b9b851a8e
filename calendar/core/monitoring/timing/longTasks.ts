import type { Rum } from "../rumInterface.ts";

const MOST_ENTRIES = 100;

/** Present only where the platform reports long tasks. */
export interface LongTasks {
  _tti: { events: PerformanceEntry[]; observer: PerformanceObserver };
}

export function observeLongTasks(rum: Rum): void {
  if (!("PerformanceLongTaskTiming" in window)) {
    return;
  }
  const events: PerformanceEntry[] = [];
  const observer = new PerformanceObserver((list) => {
    for (const entry of list.getEntries()) {
      events.push(entry);
      if (events.length > MOST_ENTRIES) {
        events.shift();
      }
    }
  });
  observer.observe({ entryTypes: ["longtask"] });
  rum._tti = { events, observer };
}
