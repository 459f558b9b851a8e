import { Environment } from "../runtime/environment.ts";
import { Session } from "../runtime/session.ts";

type Handler = () => void;

/** What the host calls in the page. */
class Bridge {
  private token = Session.OAuthToken;
  /** The newest last. */
  private backButtonHandlers: Handler[] = [];
  private updateTokenHandlers: Handler[] = [];
  private readonly onlineStatusHandlers: ((isOffline: boolean) => void)[] = [];
  private isOffline: boolean | undefined;

  getToken(): string | undefined {
    return this.token;
  }

  /** Whoever waits may ask again at once: so the list is empty before the first one runs. */
  readonly updateToken = (token: string): void => {
    this.token = token;
    const waiting = this.updateTokenHandlers;
    this.updateTokenHandlers = [];
    for (const handler of waiting) {
      handler();
    }
  };

  registerUpdateTokenHandler(handler: Handler): void {
    this.updateTokenHandlers.push(handler);
  }

  /** The newest handler takes the step back, and stays: its owner removes it. */
  readonly goBack = (): void => {
    const newest = this.backButtonHandlers[this.backButtonHandlers.length - 1];
    if (newest) {
      newest();
    } else {
      window.history.back();
    }
  };

  /** `isLast`: the way out of a screen. What lies above the screen may have loaded before it. */
  readonly registerBackButtonHandler = (handler: Handler, isLast = false): void => {
    this.backButtonHandlers[isLast ? "unshift" : "push"](handler);
  };

  /** Without a handler the newest one goes. */
  readonly unregisterBackButtonHandler = (handler?: Handler): void => {
    this.backButtonHandlers = handler
      ? this.backButtonHandlers.filter((each) => each !== handler)
      : this.backButtonHandlers.slice(0, -1);
  };

  /** The handler also hears what the host has said last: it may have been faster than the page. */
  registerChangeOnlineStatusHandler(handler: (isOffline: boolean) => void): void {
    this.onlineStatusHandlers.push(handler);
    if (this.isOffline !== undefined) {
      handler(this.isOffline);
    }
  }

  setOnlineStatus(isOnline: boolean): void {
    this.isOffline = !isOnline;
    for (const handler of this.onlineStatusHandlers) {
      handler(this.isOffline);
    }
  }
}

export const BridgeManager = new Bridge();

declare global {
  interface Window {
    calendar?: Bridge;
    webManager?: Bridge;
  }
}

/** Only where a host calls back: a browser tab gets no such globals. */
export function exposeBridgeManager(): void {
  if (Environment.isMobileApp || Environment.isDesktopApp) {
    window.calendar = BridgeManager;
    window.webManager = BridgeManager;
  }
}
