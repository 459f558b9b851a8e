import type { Phone } from "./Phone.ts";

/** Milliseconds in which the application fetches a new token. */
const RENEWAL = 700;

/** What the application does about a message; the rest of them needs no answer here. */
const notes: Partial<Record<string, string>> = {
  close: "Closes the calendar",
  fatalError: "The calendar is broken",
  CACHE_READY: "The calendar's offline copy is fresh",
  ERROR_CREATE_EVENT: "The event could not be created",
};

const play = (incident: string) => void fetch(`/played/${incident}`, { method: "POST" });

/** The native screen around the calendar, which runs from the application's own copy. */
export class Calendar {
  private isOnline = true;
  private isRefreshing = false;
  private isRenewing = false;
  private tokens = 1;

  constructor(private readonly phone: Phone) {}

  readonly native = {
    onEvent: (name: string, payload: unknown): void => {
      if (name === "updateToken") {
        this.renewToken();
      } else if (name === "externalLink" || name.endsWith("_CREATE_EVENT")) {
        this.phone.notify(notes[name] ?? `Opens ${JSON.stringify(payload)}`);
      } else if (notes[name]) {
        this.phone.notify(notes[name]);
      }
      if (name === "CACHE_READY" && this.isRefreshing) {
        this.isRefreshing = false;
        this.phone.reload();
      }
    },
  };

  readonly actions = {
    Back: () => this.phone.call("calendar.goBack"),
    "Offline or online": () => {
      this.isOnline = !this.isOnline;
      this.phone.call("calendar.setOnlineStatus", this.isOnline);
      this.phone.notify(this.isOnline ? "Online" : "Offline");
    },
    "Refresh offline copy": () => {
      this.isRefreshing = true;
      this.phone.reload();
    },
    // These reach the calendars that are open in browsers.
    "Colleague invites": () => play("colleague-invites"),
    "Cut push line": () => play("push-is-cut"),
    "Freeze push line": () => play("push-freezes"),
    "Expire token": () => {
      fetch(`/login/expire?token=${this.token}`, { method: "POST" });
      this.phone.notify("The token has expired");
    },
  };

  readonly getValues = () => ({
    isOnline: this.isOnline,
    "update-offline-data": this.isRefreshing,
    OAuthToken: this.token,
  });

  /** One new token answers all requests that wait for it. */
  private renewToken(): void {
    if (this.isRenewing) {
      return;
    }
    this.isRenewing = true;
    this.tokens += 1;
    setTimeout(() => {
      this.isRenewing = false;
      this.phone.call("calendar.updateToken", this.token);
    }, RENEWAL);
  }

  private get token(): string {
    return `sample-token-${this.tokens}`;
  }
}
