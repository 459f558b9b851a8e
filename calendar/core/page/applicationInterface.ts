import type { EnvironmentConfig } from "../runtime/page.ts";

// The template wraps this script into a function with this argument.
declare const environment: EnvironmentConfig;

type Handler = (event: string, payload?: unknown) => void;

interface HostWindow {
  webkit?: { messageHandlers?: Partial<Record<string, { postMessage(payload: unknown): void }>> };
  mail?: { onEvent?: Handler };
  mobile?: { onEvent?: Handler };
  desktopAppInterface?: Handler;
}

const host: HostWindow = Object(window);
const toDesktop: Handler = (event, payload) => host.desktopAppInterface?.(event, payload);

/** Each road drops a message for which the host has no receiver. */
const roads: Partial<Record<string, Handler>> = {
  ios: (event, payload) => host.webkit?.messageHandlers?.[event]?.postMessage(payload),
  android: (event, payload) => (host.mail ?? host.mobile)?.onEvent?.(event, payload),
  windows: toDesktop,
  macos: toDesktop,
  iframe(event, payload) {
    if (window.parent !== window) {
      window.parent.postMessage(JSON.stringify({ event, payload }), "*");
    }
  },
};
const road = roads[environment.appType ?? ""];

window.Nira = Object.assign(window.Nira || {}, {
  applicationInterface: (event: string, payload?: unknown) => road?.(event, payload),
});
