import { flushSync } from "react-dom";
import { DEFAULT_EXTERNALS } from "../../defaults.ts";
import { mountMessage } from "../../mountMessage.fixture.tsx";
import { QuotesPlugin } from "./QuotesPlugin.tsx";

/** For tests: a whole body in the message viewer, with its quotes folded. */
export function mountQuotes(
  body: string,
  plugin = new QuotesPlugin({ isTouchBehaviour: true, horizontalScrollThreshold: 2 }),
) {
  const { jsI18n } = DEFAULT_EXTERNALS;
  const message = mountMessage([plugin], { body }, { jsI18n, formatDate: (ts) => `ts${ts}` });
  // The widgets are drawn in a step of their own.
  flushSync(() => {});
  const findAll = (name: string) => [
    ...message.container.querySelectorAll<HTMLElement>(`.qa-MessageViewer-${name}`),
  ];
  const click = (name: string) => flushSync(() => findAll(name)[0]?.click());
  message.emitEvent.mockClear();
  /** Metrics and size reports since the last call, in their order. */
  const reports = (): string[] =>
    message.emitEvent.mock.calls.splice(0).map(([, { event }]) => event?.join(": ") ?? "resize");
  return { ...message, plugin, reports, findAll, click };
}
