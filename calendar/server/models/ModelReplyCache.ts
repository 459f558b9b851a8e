/** One entry for equal parameters, in whatever order they were given. */
function toKey(path: string, params: object): string {
  const named = Object.entries(params)
    .filter(([, value]) => value !== undefined)
    .sort(([a], [b]) => (a < b ? -1 : 1))
    .map(([name, value]) => `&${name}=${JSON.stringify(value)}`);
  return `url=${path}${named.join("")}`;
}

/** Replies that hold for the page's life. All who ask get the same object: nobody changes it. */
export class ModelReplyCache {
  private readonly replies = new Map<string, Promise<unknown>>();

  /** Who asks while the first request runs waits for it; a failed one is forgotten. */
  get<Data>(path: string, params: object, load: () => Promise<Data>): Promise<Data> {
    const key = toKey(path, params);
    const known = this.replies.get(key) as Promise<Data> | undefined;
    if (known) {
      return known;
    }
    const reply = load();
    this.replies.set(key, reply);
    reply.catch(() => this.replies.delete(key));
    return reply;
  }
}
