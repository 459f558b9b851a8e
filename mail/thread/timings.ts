import { events } from "../shared/eventBus.ts";

/** Measures from the start of a message's renderer to the latest drawing of its body. */
export class MessageRenderTimingsLogger {
  private startedAt = 0;
  private endedAt = 0;

  constructor(private readonly params: { mid: string; isNewBody: boolean }) {}

  start(): void {
    this.startedAt = performance.now();
  }

  end(): void {
    this.endedAt = performance.now();
  }

  report(): void {
    if (this.startedAt && this.endedAt) {
      const time = Math.ceil(this.endedAt - this.startedAt);
      events.emit("messageDrawTimings", { ...this.params, time });
    }
  }
}
