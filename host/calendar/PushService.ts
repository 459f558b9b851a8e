/** A socket, as the server and the page tests have it. */
export interface Line {
  send(frame: string): void;
  close(): void;
}

/** Seconds. */
const PING_INTERVAL = 30;
const PING = JSON.stringify({ operation: "ping", "server-interval-sec": PING_INTERVAL });

/** Tells the pages which are open that somebody has changed the calendar. */
export class PushService {
  private readonly lines = new Set<Line>();
  private readonly sent: string[] = [];
  private isFrozen = false;

  /** Pages that were cut off ask for what they have missed. Gives what ends the connection. */
  connect(address: string, line: Line): () => void {
    const { searchParams } = new URL(address, "ws://calendar.test");
    const history = searchParams.get("fetch_history")?.split(":");
    this.isFrozen = false;
    this.lines.add(line);
    line.send(PING);
    if (history) {
      const [, , position, count] = history.map(Number);
      for (const frame of this.sent.slice(position).slice(0, count)) {
        line.send(frame);
      }
    }
    const pings = setInterval(() => this.send(PING, [line]), PING_INTERVAL * 1000);
    pings.unref();
    return () => {
      clearInterval(pings);
      this.lines.delete(line);
    };
  }

  /** The page whose connection made the change knows of it. */
  announce(connectionId?: string): void {
    const frame = JSON.stringify({
      operation: "user-events-changed",
      service: "calendar",
      position: this.sent.length + 1,
      message: JSON.stringify({ connectionId }),
    });
    this.sent.push(frame);
    this.send(frame, this.lines);
  }

  /** Ends all connections, as a bad network does. */
  cut(): void {
    for (const line of this.lines) {
      line.close();
    }
  }

  /** Leaves the connections open, and silent, until a new one begins. */
  freeze(): void {
    this.isFrozen = true;
  }

  private send(frame: string, lines: Iterable<Line>): void {
    if (!this.isFrozen) {
      for (const line of lines) {
        line.send(frame);
      }
    }
  }
}
