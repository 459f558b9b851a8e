/** What the native side can do besides talking to the page; the host's UI plays it. */
export interface Phone {
  isScreenReaderOn: boolean;
  /** Runs a page function as a script run of its own, never from within a call of the page. */
  call(name: string, ...args: unknown[]): void;
  /** Loads the page anew. */
  reload(): void;
  /** A short note at the bottom of the screen. */
  notify(text: string): void;
  /** A sheet of choices; nothing when it is closed. */
  choose(title: string, choices: string[]): Promise<string | undefined>;
  /** The compose screen; nothing when it is left without sending. */
  write(title: string, text: string): Promise<string | undefined>;
}

/** The object that the page finds under its native name. */
export type NativeObject = Record<string, (...args: never[]) => unknown>;
