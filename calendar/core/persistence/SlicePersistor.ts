import type { Store } from "redux";
import type { Table } from "./database.ts";
import { rehydrated, type StoredState } from "./rehydrated.ts";
import { TabTable } from "./TabTable.ts";
import { TextTable } from "./TextTable.ts";

/** Milliseconds between two writes: a long load must not make the page stutter. */
const WRITE_INTERVAL = 150;

/** What a slice becomes on its way into the database, and the way back. */
export interface Transform {
  write(value: unknown): unknown;
  read(value: unknown): unknown;
}

export interface PersistedSlices<State> {
  table: Table | "tab";
  prefix: string;
  /** How many are written at a time; one, where they are large. */
  batch?: number;
  /** The present values by key. One that stays the same object is not written again. */
  select(state: State): ReadonlyMap<string, unknown>;
  /** In the order of writing. */
  getTransforms(key: string): readonly Transform[];
}

/** Keeps slices of a store in the database. */
export class SlicePersistor<State> {
  private readonly table: TextTable | TabTable;
  private collected: ReadonlyMap<string, unknown> = new Map();
  private readonly queue = new Set<string>();
  private timer: ReturnType<typeof setTimeout> | undefined;
  private lastWrite: Promise<void> = Promise.resolve();

  constructor(
    private readonly store: Store<State>,
    private readonly slices: PersistedSlices<State>,
  ) {
    const { table, prefix } = slices;
    this.table = table === "tab" ? new TabTable(prefix) : new TextTable(table, prefix);
  }

  /** Reads stored slices; what can't be read counts as not stored. */
  async read(isWanted: (key: string) => boolean): Promise<StoredState> {
    const keys = await this.table.getKeys();
    const stored: Record<string, unknown> = {};
    for (const [key, text] of await this.table.read(keys.filter(isWanted))) {
      const value = this.decode(key, text);
      if (value !== null && value !== undefined) {
        stored[key] = value;
      }
    }
    // It has the types that this program gave it when it was written.
    return Object(stored);
  }

  /** Brings stored slices back into the store. */
  async restore(isWanted: (key: string) => boolean): Promise<StoredState> {
    const stored = await this.read(isWanted);
    this.store.dispatch(rehydrated(stored));
    return stored;
  }

  /** From now on every change is written, little by little. */
  start(): void {
    this.store.subscribe(() => {
      const present = this.slices.select(this.store.getState());
      for (const [key, value] of present) {
        if (this.collected.get(key) !== value) {
          this.queue.add(key);
        }
      }
      this.collected = present;
      this.schedule();
    });
  }

  /** Writes at once whatever waits, and the given slices in any case. */
  async flush(keys: readonly string[] = []): Promise<void> {
    this.write([...new Set([...this.queue, ...keys])]);
    await this.lastWrite;
  }

  /** None where the storage can't be read: then nothing can return from it. */
  async findKeys(isWanted: (key: string) => boolean): Promise<string[]> {
    return (await this.table.getKeys().catch(() => [])).filter(isWanted);
  }

  /** Writes the value under the keys, unless the store has them. */
  async overwriteGone(keys: readonly string[], value: unknown): Promise<void> {
    const present = this.slices.select(this.store.getState());
    const gone = keys.filter((key) => (present.get(key) ?? value) === value);
    if (gone.length > 0) {
      // What still waits to be written may have its only copy there.
      this.write([...this.queue]);
      await this.save(gone.map((key) => [key, this.encode(key, value)]));
    }
  }

  private schedule(): void {
    if (this.queue.size > 0 && this.timer === undefined) {
      this.timer = setTimeout(() => {
        this.timer = undefined;
        this.write([...this.queue].slice(0, this.slices.batch ?? 1));
        this.schedule();
      }, WRITE_INTERVAL);
    }
  }

  private write(keys: string[]): void {
    this.save(
      keys.flatMap((key): [string, string][] => {
        this.queue.delete(key);
        const value = this.collected.get(key);
        return value === undefined ? [] : [[key, this.encode(key, value)]];
      }),
    );
  }

  private save(texts: [key: string, text: string][]): Promise<void> {
    if (texts.length > 0) {
      // Without room in the storage the calendar works all the same.
      this.lastWrite = this.table.write(texts).catch(() => {});
    }
    return this.lastWrite;
  }

  private encode(key: string, value: unknown): string {
    const transforms = this.slices.getTransforms(key);
    return JSON.stringify(transforms.reduce((given, { write }) => write(given), value));
  }

  private decode(key: string, text: string | undefined): unknown {
    try {
      const transforms = this.slices.getTransforms(key);
      return transforms.reduceRight<unknown>(
        (given, { read }) => read(given),
        JSON.parse(text ?? "null"),
      );
    } catch {
      return null;
    }
  }
}
