/*
 * Writes counter lines and posts them in batches to the address in the settings. `send` gathers
 * lines until the batch is full or no new line has come for a while, then `flush` hands them over
 * as one body. A beacon is tried first if the settings ask for it, then `fetch`, then an old-style
 * request.
 */
import type { Rum } from "./rumInterface.ts";

const BATCH = 42;
const WAIT = 15;

export interface Delivery {
  /** Adds one counter line to the batch. */
  send(
    ignored: unknown,
    path: string | undefined,
    variables?: string[],
    ignored4?: unknown,
    ignored5?: unknown,
    ignored6?: unknown,
    pathParts?: string[],
  ): void;
}

/** Gathers counter lines, so that a burst of errors costs few requests. */
export function defineDelivery(rum: Rum): Rum & Delivery {
  let lines: string[] = [];
  let timer: ReturnType<typeof setTimeout> | undefined;

  function flush(): void {
    const address = rum.getSetting?.("counterUrl");
    const body = lines.join("\r\n");
    // Emptied even when there is no address, so those lines are dropped rather than piled up.
    lines = [];
    if (typeof address === "string" && address) {
      post(address, body, Boolean(rum.getSetting?.("beacon")));
    }
  }

  return Object.assign<Rum, Delivery>(rum, {
    send(_, path, variables = [], _4, _5, _6, pathParts = []) {
      // Each line starts the wait afresh, so lines that come every 10 ms leave only when there are
      // 42. It also keeps an old timer from firing after a full batch has gone.
      clearTimeout(timer);
      const slots = rum.getSetting?.("slots");
      lines.push(
        [
          `/reqid=${rum.getSetting?.("reqid") ?? ""}`,
          ...pathParts.map((part) => `/${part}`),
          `/path=${path}`,
          Array.isArray(slots) ? `/slots=${slots.join(";")}` : "",
          variables.length > 0 ? `/vars=${variables.join(",")}` : "",
          `/cts=${Date.now()}`,
          "/*",
        ].join(""),
      );
      if (lines.length < BATCH) {
        timer = setTimeout(flush, WAIT);
      } else {
        flush();
      }
    },
  });
}

/** Nothing is read back, and what can't be sent is lost. */
function post(address: string, body: string, asBeacon: boolean): void {
  if (asBeacon && sendBeacon(address, body)) {
    return;
  }
  if (window.fetch) {
    // Without the `catch`, a failed request would surface as an unhandled rejection.
    window.fetch(address, { method: "POST", mode: "no-cors", body }).catch(() => {});
  } else {
    const request = new XMLHttpRequest();
    request.open("POST", address);
    request.send(body);
  }
}

/**
 * False also when the browser has no beacons or the call throws, so that `post` goes on to the
 * next way.
 */
function sendBeacon(address: string, body: string): boolean {
  try {
    return window.navigator.sendBeacon?.(address, body) ?? false;
  } catch {
    return false;
  }
}
