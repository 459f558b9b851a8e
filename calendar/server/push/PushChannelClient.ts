import { MINUTE } from "../../core/dates/dates.ts";
import { toSearch } from "../../core/router/queryParams.ts";
import { getBackoff } from "../http/backoff.ts";

export interface PushMessage {
  /** "ping" keeps the line alive; others tell what has happened. */
  operation: string;
  service?: string;
  /** The message's place among those of its service. */
  position?: number;
  /** JSON once more. */
  message?: string;
  /** Of a ping: the seconds until the next one. */
  "server-interval-sec"?: number;
}

export interface PushSubscribeParams {
  user: string | undefined;
  /** Of this load of the page. */
  session: string;
  /** One or more, joined by commas. */
  service: string;
  client: string;
  /** What the line has missed while it was down. */
  fetch_history?: string;
  onMessage(message: PushMessage): void;
}

export interface ReconnectionOptions {
  /** Without a connection in between. */
  reconnectionAttempts?: number;
  reconnectionDelayMin?: number;
  reconnectionDelayMax?: number;
  reconnectionFactor?: number;
  reconnectionJitter?: number;
}

/** Milliseconds by which a ping may be late. */
const PING_TOLERANCE = 2000;
/** Missed messages of one service that the server sends again. */
const HISTORY_LIMIT = 5;

/** Keeps one line to the push service open for as long as the page lives. */
export class PushChannelClient {
  private webSocket: WebSocket | undefined;
  private watchdog: ReturnType<typeof setTimeout> | undefined;
  private reconnection: ReturnType<typeof setTimeout> | undefined;
  private reconnections = 0;
  /** Of the last message, by service. */
  private readonly positions = new Map<string, number>();

  constructor(
    private readonly baseUri: string,
    private readonly options: ReconnectionOptions = {},
  ) {}

  subscribe(params: PushSubscribeParams): () => void {
    if (!this.webSocket) {
      const { onMessage: _, ...query } = params;
      const socket = new WebSocket(
        `${this.baseUri}/v2/subscribe/websocket${toSearch({ ...query })}`,
      );
      socket.onopen = () => {
        this.reconnections = 0;
      };
      socket.onmessage = ({ data }) => this.handleMessage(params, String(data));
      socket.onclose = () => this.handleClose(params);
      this.webSocket = socket;
    }
    return this.unsubscribe;
  }

  readonly unsubscribe = (): void => {
    clearTimeout(this.reconnection);
    this.drop();
  };

  private handleMessage(params: PushSubscribeParams, data: string): void {
    const message = JSON.parse(data) as PushMessage;
    const { operation, service, position, "server-interval-sec": interval } = message;
    if (operation === "ping" && interval !== undefined) {
      clearTimeout(this.watchdog);
      this.watchdog = setTimeout(() => this.handleClose(params), interval * 1000 + PING_TOLERANCE);
    }
    if (service && position !== undefined) {
      this.positions.set(service, position);
    }
    params.onMessage(message);
  }

  /** Also when the line is dead: its own event would come a minute later. */
  private handleClose(params: PushSubscribeParams): void {
    this.drop();
    const {
      reconnectionAttempts = Number.POSITIVE_INFINITY,
      reconnectionDelayMin: min = 100,
      reconnectionDelayMax: max = MINUTE,
      reconnectionFactor: factor = 1.5,
      reconnectionJitter: jitter = 0.1,
    } = this.options;
    if (this.reconnections < reconnectionAttempts) {
      this.reconnection = setTimeout(
        () => this.subscribe({ ...params, fetch_history: this.describeHistory(params) }),
        getBackoff(this.reconnections, { min, max, factor, jitter }),
      );
      this.reconnections += 1;
    }
  }

  /** What the old line still says is heard no more. */
  private drop(): void {
    clearTimeout(this.watchdog);
    const socket = this.webSocket;
    this.webSocket = undefined;
    if (socket) {
      socket.onopen = null;
      socket.onmessage = null;
      socket.onclose = null;
      socket.close();
    }
  }

  private describeHistory({ user, service }: PushSubscribeParams): string {
    return service
      .split(",")
      .map((name) => `${user}:${name}:${this.positions.get(name) ?? 0}:${HISTORY_LIMIT}`)
      .join(",");
  }
}
