/**
 * Keeps callbacks in sets and calls them synchronously with the arguments of the event. Observer
 * makes a Listener at the first callback for a name and drops it with the last one, so a key that
 * is present means that somebody listens.
 */
type Callback<Args extends unknown[]> = (...args: Args) => void;

/** Callbacks in the order in which they came; one that comes twice runs once. */
export class Listener<Args extends unknown[]> {
  private readonly callbacks = new Set<Callback<Args>>();

  any(): boolean {
    return this.callbacks.size > 0;
  }

  has(callback: Callback<Args>): boolean {
    return this.callbacks.has(callback);
  }

  add(callback: Callback<Args>): void {
    this.callbacks.add(callback);
  }

  del(callback: Callback<Args>): void {
    this.callbacks.delete(callback);
  }

  run(args: Args): void {
    // The copy fixes who is called: callbacks added or deleted meanwhile change only later runs.
    // One that throws ends the run for those after it.
    for (const callback of [...this.callbacks]) {
      callback(...args);
    }
  }
}

/** Tells its listeners of events; `Events` gives each event's name and what it carries. */
export class Observer<Events extends { [Name in keyof Events]: unknown[] }> {
  private readonly listeners: { [Name in keyof Events]?: Listener<Events[Name]> } = {};

  anyListener(name: keyof Events): boolean {
    return this.listeners[name] !== undefined;
  }

  hasListener<Name extends keyof Events>(name: Name, callback: Callback<Events[Name]>): boolean {
    return this.listeners[name]?.has(callback) ?? false;
  }

  addListener<Name extends keyof Events>(name: Name, callback: Callback<Events[Name]>): this {
    const listener = this.listeners[name] ?? new Listener<Events[Name]>();
    listener.add(callback);
    this.listeners[name] = listener;
    return this;
  }

  delListener<Name extends keyof Events>(name: Name, callback: Callback<Events[Name]>): this {
    const listener = this.listeners[name];
    listener?.del(callback);
    // Also holds when the name had no listener; deleting a missing key does nothing.
    if (!listener?.any()) {
      delete this.listeners[name];
    }
    return this;
  }

  runListener<Name extends keyof Events>(name: Name, ...args: Events[Name]): void {
    this.listeners[name]?.run(args);
  }
}
