import type { PageEvents } from "./pageEvents.ts";

type Listener<Args extends unknown[]> = (...args: Args) => void;

/** Named events with synchronous listeners, called in the order in which they were added. */
export class EventBus<Events extends { [Name in keyof Events]: unknown[] }> {
  private readonly listeners: { [Name in keyof Events]?: Listener<Events[Name]>[] } = {};

  on<Name extends keyof Events>(name: Name, listener: Listener<Events[Name]>): void {
    this.listeners[name] = [...(this.listeners[name] ?? []), listener];
  }

  /** Removes one registration of the listener; one that was added twice stays once. */
  off<Name extends keyof Events>(name: Name, listener: Listener<Events[Name]>): void {
    const held = this.listeners[name] ?? [];
    const index = held.indexOf(listener);
    this.listeners[name] = held.filter((_, at) => at !== index);
  }

  emit<Name extends keyof Events>(name: Name, ...args: Events[Name]): void {
    for (const listener of this.listeners[name] ?? []) {
      listener(...args);
    }
  }
}

/** The one road from the components to the native application, and between components. */
export const events = new EventBus<PageEvents>();
