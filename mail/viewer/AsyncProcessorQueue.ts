import { type ControllablePromise, getControllablePromise } from "./controllablePromise.ts";

interface QueueEntry {
  process: () => unknown;
  result: ControllablePromise;
}

/** Changes of a drawn body: one at a time, first in, first out. */
export class AsyncProcessorQueue {
  /** The first entry is the one that runs. */
  private entries: QueueEntry[] = [];

  /** Starts at once in an idle queue. The promise fails when the change fails or is dropped. */
  enqueue(process: () => unknown): Promise<void> {
    const result = getControllablePromise();
    this.entries.push({ process, result });
    if (this.entries.length === 1) {
      this.advance();
    }
    return result.promise;
  }

  /** Drops every entry. One that runs cannot be interrupted; nobody waits for it any longer. */
  stop(): void {
    const dropped = this.entries;
    this.entries = [];
    for (const { result } of dropped) {
      result.rejecter();
    }
  }

  private async advance(): Promise<void> {
    const entry = this.entries[0];
    if (!entry) {
      return;
    }
    let settle = entry.result.resolver;
    try {
      await entry.process();
    } catch (error) {
      console.error(error);
      settle = entry.result.rejecter;
    }
    if (this.entries[0] === entry) {
      this.entries.shift();
      settle();
      this.advance();
    }
  }
}
