interface QueueEntry {
  process(): unknown;
  end(isDone: boolean): void;
}

/** Changes of a drawn body: one at a time, first in, first out. */
export class AsyncProcessorQueue {
  /** The first entry is the one that runs. */
  private entries: QueueEntry[] = [];

  /** Starts at once in an idle queue. Tells whether the change was made: it may fail or be dropped. */
  enqueue(process: () => unknown): Promise<boolean> {
    return new Promise((end) => {
      this.entries.push({ process, end });
      if (this.entries.length === 1) {
        this.advance();
      }
    });
  }

  /** Drops every entry. One that runs cannot be interrupted; nobody waits for it any longer. */
  stop(): void {
    const dropped = this.entries;
    this.entries = [];
    for (const { end } of dropped) {
      end(false);
    }
  }

  private async advance(): Promise<void> {
    const entry = this.entries[0];
    if (!entry) {
      return;
    }
    let isDone = true;
    try {
      await entry.process();
    } catch (error) {
      console.error(error);
      isDone = false;
    }
    if (this.entries[0] === entry) {
      this.entries.shift();
      entry.end(isDone);
      this.advance();
    }
  }
}
