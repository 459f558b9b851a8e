import { sampleEnvironment, sampleSessionConfig, sampleSettings } from "./sampleConfig.ts";

/** Messages to the host, the newest last. */
export const toHost: unknown[][] = [];

const location = new URL("https://calendar.test/week");
const history = { state: null as unknown, pushState: write, replaceState: write };

function write(state: unknown, _title: string, address: string): void {
  history.state = state;
  location.href = new URL(address, location.href).href;
}

/**
 * What code finds in Node in the place of the calendar's page. Modules read it once: import this one
 * before them.
 */
const window = Object.assign(new EventTarget(), {
  location,
  history,
  Nira: {
    session: sampleSessionConfig("en"),
    environment: sampleEnvironment("calendar.test"),
    preloadedState: { "get-user-settings": sampleSettings },
    applicationInterface: (...message: unknown[]) => toHost.push(message),
  },
});

Object.assign(globalThis, { window, location, history });
