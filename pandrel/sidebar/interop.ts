/** The native applications that show the sidebar. */
export const AppType = { IOS: "ios", ANDROID: "android" } as const;

/** Events that every sidebar page sends. */
export const BaseEventsNames = {
  DOMReady: "DOMReady",
  ExternalLink: "externalLink",
  FatalError: "fatalError",
  Close: "close",
} as const;

interface InteropEvent {
  name: string;
  payload?: unknown;
}

type SenderTransport = (event: InteropEvent) => void;
type Handler = (payload: unknown) => void;
type ReceiverTransport = (receive: (name: string, payload: unknown) => void) => void;

interface InteropWindow {
  mail?: { onEvent?(name: string, payload: unknown): void } | undefined;
  webkit?: {
    messageHandlers?: Record<string, { postMessage(payload: unknown): void } | undefined>;
  };
  curtain?: { onEvent(name: string, payload: unknown): void };
}

declare global {
  interface Window extends Pick<InteropWindow, "webkit" | "curtain"> {}
}

/** Where the native side takes no such event, it is dropped. */
export function getInteropSenderTransport(view: InteropWindow, appType: string): SenderTransport {
  // Any `appType` other than "ios" takes the second way. On iOS the event's name picks the message
  // handler and only the payload is posted; otherwise one `onEvent` gets both name and payload.
  return appType === AppType.IOS
    ? ({ name, payload }) => view.webkit?.messageHandlers?.[name]?.postMessage(payload)
    : ({ name, payload }) => view.mail?.onEvent?.(name, payload);
}

/** The native side calls `curtain.onEvent(name, payload)`. */
export function getInteropRecieverTransport(view: InteropWindow): ReceiverTransport {
  return (receive) => {
    // Replaces whatever `curtain` held, so of two receivers on one window only the later one gets
    // events.
    view.curtain = { onEvent: receive };
  };
}

export class Sender {
  constructor(private readonly transport: SenderTransport) {}

  sendEvent(event: InteropEvent): void {
    this.transport(event);
  }
}

export class Receiver {
  private readonly handlers = new Map<string, Handler>();

  constructor(transport: ReceiverTransport) {
    // Looks the handler up when an event arrives, so `subscribe` may come after construction. An
    // event whose name has no handler yet is dropped, not kept for later.
    transport((name, payload) => this.handlers.get(name)?.(payload));
  }

  subscribe(name: string, handler: Handler): void {
    // One handler per name: a second subscription to a name replaces the first.
    this.handlers.set(name, handler);
  }
}
