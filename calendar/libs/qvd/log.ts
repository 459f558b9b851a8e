export const LOG_LEVELS = {
  DISABLED: "disabled",
  INFO: "info",
  WARN: "warn",
  ERROR: "error",
} as const;

export interface LogStore {
  info: string[];
  warn: string[];
  error: string[];
}

const store: LogStore = { info: [], warn: [], error: [] };

/** Each message stands there once, however often a text is shown. */
const writeTo = (level: keyof LogStore, tag: string) => (message: string) => {
  const entry = `${tag} ${message}`;
  if (!store[level].includes(entry)) {
    store[level].push(entry);
  }
};

const levels = ["info", "warn", "error"] as const;

/** What was noticed in the texts of the page, from its first to its last. */
export const log = {
  info: writeTo("info", "INFO"),
  warn: writeTo("warn", "WARN"),
  error: writeTo("error", "ERR "),
  get: (): LogStore => store,
  add(other: LogStore): void {
    for (const level of levels) {
      store[level].push(...other[level]);
    }
  },
  clear(): void {
    for (const level of levels) {
      store[level].length = 0;
    }
  },
  isEmpty: (): boolean => levels.every((level) => store[level].length === 0),
};

/** Ends a message with the name of its document, where there is one. */
export const inDocument = (path: string | undefined, before = " in ") =>
  path ? before + path : "";
