import type { Saga } from "../saga/effects.ts";

/** Keeps what the user has changed from the answers that were asked for before. */
export class Changes {
  private moment = 0;
  /** By item, when the server had its last change. */
  private readonly made = new Map<string, number>();

  *make(itemId: string, change: Saga<unknown>): Saga {
    this.made.set(itemId, Number.POSITIVE_INFINITY);
    try {
      yield* change;
    } finally {
      this.moment += 1;
      this.made.set(itemId, this.moment);
    }
  }

  /** For an answer that is asked for now: tells which of its entries still hold when it comes. */
  watch(): (entry: object) => boolean {
    const start = this.moment;
    return (entry) => !("uuid" in entry && (this.made.get(String(entry.uuid)) ?? 0) > start);
  }
}
