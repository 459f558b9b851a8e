/*
 * Keeps values in localStorage under names that begin with the store's name, each with its
 * lifetime and the time of writing. All access to the storage runs inside guard, which logs an
 * exception and returns a fallback. An expired entry is deleted when get meets it, and each set
 * also schedules a sweep that reads every key of the store.
 */
import type { Logger } from "./logging.ts";
import { debounce } from "./timers.ts";

/**
 * What is stored as JSON: now is the time of writing, and ttl the lifetime, both in milliseconds.
 */
interface Entry {
  val: unknown;
  ttl: number;
  now: number;
}

const SWEEP_DELAY = 1000;

/** Answers that outlive the page, in the browser's storage. It never fails, at worst it forgets. */
export class Cache {
  private readonly log: Logger;
  /**
   * Called for its side effect: keys reads each entry through get, which deletes the expired ones.
   */
  private readonly sweep = debounce(SWEEP_DELAY, () => void this.keys());

  constructor(
    private readonly storeName: string,
    logging: Logger,
  ) {
    this.log = logging.child({ name: "Cache" });
  }

  get(key: string): unknown {
    return this.guard(() => {
      const text = localStorage.getItem(this.toName(key));
      const entry: Entry | null = text === null ? null : JSON.parse(text);
      if (!entry) {
        return undefined;
      }
      // An entry holds up to and including its last millisecond: written at 5000 with a ttl of
      // 1000, it is still given at 6000 and goes at 6001.
      if (Date.now() - entry.now > entry.ttl) {
        this.del(key);
        return undefined;
      }
      return entry.val;
    }, undefined);
  }

  set(key: string, val: unknown, ttl = Number.MAX_SAFE_INTEGER): void {
    this.guard(() => {
      // A ttl that is zero, negative, infinite or NaN stores nothing, and an older entry under the
      // key stays as it was.
      if (Number.isFinite(ttl) && ttl > 0) {
        const entry: Entry = { val, ttl, now: Date.now() };
        localStorage.setItem(this.toName(key), JSON.stringify(entry));
      }
    }, undefined);
    this.sweep();
  }

  /**
   * Also true when there was no such key; false means that the storage threw.
   */
  del(key: string): boolean {
    return this.guard(() => {
      localStorage.removeItem(this.toName(key));
      return true;
    }, false);
  }

  /** Of what still holds; the rest goes. */
  keys(): string[] {
    return this.storedKeys().filter((key) => this.get(key) !== undefined);
  }

  clear(): void {
    // The keys are a finished array, so deleting in the loop skips none; entries of other stores
    // stay.
    for (const key of this.storedKeys()) {
      this.del(key);
    }
  }

  private storedKeys(): string[] {
    // The colon belongs to the prefix, so a store "a" does not take the entries of a store "ab"
    // for its own.
    const prefix = this.toName("");
    return this.guard(
      () =>
        Object.keys(localStorage)
          .filter((name) => name.startsWith(prefix))
          .map((name) => name.slice(prefix.length)),
      [],
    );
  }

  private toName(key: string): string {
    return `${this.storeName}:${key}`;
  }

  /**
   * Catches broken JSON as well as a storage that is full or forbidden.
   */
  private guard<Result>(run: () => Result, fallback: Result): Result {
    try {
      return run();
    } catch (error) {
      this.log.warn("Storage", error);
      return fallback;
    }
  }
}
