/** Data of answered models; an entry stays as long as its client. */
export class ApiCache {
  private readonly entries = new Map<string, unknown>();

  key(url: string, body: Record<string, unknown> = {}): string {
    // Sorting makes the order of the top-level fields irrelevant: `{ y: [2], x: 1 }` for `a` gives
    // `url=a&x=1&y=[2]`. Objects nested inside keep their own order.
    return Object.keys(body)
      .sort()
      .reduce((key, field) => `${key}&${field}=${JSON.stringify(body[field])}`, `url=${url}`);
  }

  set(url: string, body: Record<string, unknown> | undefined, response: unknown): void {
    this.entries.set(this.key(url, body), response);
  }

  get(url: string, body?: Record<string, unknown>): unknown {
    return this.entries.get(this.key(url, body));
  }

  /**
   * Tells a stored `undefined` from a missing entry, which `get` cannot.
   */
  has(url: string, body?: Record<string, unknown>): boolean {
    return this.entries.has(this.key(url, body));
  }
}
