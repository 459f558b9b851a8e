import { type ComponentType, PureComponent } from "react";

type Subscriber<State> = (storage: ReactiveStorage<State>) => void;

/** State that a plugin keeps for its bar; a published record is never changed. */
export class ReactiveStorage<State> {
  private subscribers: Subscriber<State>[] = [];

  constructor(private state: State) {}

  subscribe(callback: Subscriber<State>): void {
    this.subscribers = [...this.subscribers, callback];
  }

  unsubscribe(callback: Subscriber<State>): void {
    this.subscribers = this.subscribers.filter((held) => held !== callback);
  }

  getState(): State {
    return this.state;
  }

  setState(change: Partial<State>): void {
    const next = { ...this.state, ...change };
    const fields = Object.keys(change) as (keyof State)[];
    if (fields.some((field) => !Object.is(next[field], this.state[field]))) {
      this.state = next;
      this.notify();
    }
  }

  notify(): void {
    for (const callback of this.subscribers) {
      callback(this);
    }
  }

  destroy(): void {
    this.subscribers = [];
  }
}

/** Draws a plugin's bar anew whenever the plugin's storage changes. */
export function withReactiveStoragePlugin<
  State,
  Plugin extends { storage: ReactiveStorage<State> },
>(plugin: Plugin, Component: ComponentType<{ data: State; plugin: Plugin }>): ComponentType {
  return class ReactiveStorageWrapper extends PureComponent {
    private readonly redraw = () => this.forceUpdate();

    // The body is processed in the mount step right after this one, so an effect would come late.
    override componentDidMount() {
      plugin.storage.subscribe(this.redraw);
    }

    override componentWillUnmount() {
      plugin.storage.unsubscribe(this.redraw);
    }

    override render() {
      return <Component {...this.props} data={plugin.storage.getState()} plugin={plugin} />;
    }
  };
}
