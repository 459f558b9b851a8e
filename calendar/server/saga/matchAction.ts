type Pattern = Readonly<Record<string, unknown>>;

interface AnyAction {
  type: string;
  payload?: unknown;
  meta?: unknown;
}

/** Whether every key of the pattern is so in the record, or passes the pattern's own test. */
function matches(pattern: Pattern | undefined, record: unknown): boolean {
  return (
    !pattern ||
    (record instanceof Object &&
      Object.entries(pattern).every(([key, expected]) => {
        const value: unknown = Reflect.get(record, key);
        return typeof expected === "function" ? Boolean(expected(value)) : value === expected;
      }))
  );
}

/** Tells an action by its type, and by values in its payload and meta. What is not given fits all. */
export const matchAction =
  (type?: string, payload?: Pattern, meta?: Pattern) =>
  (action: AnyAction): boolean =>
    (type === undefined || action.type === type) &&
    matches(payload, action.payload) &&
    matches(meta, action.meta);
