/*
 * Mounts a message body with the quotes plugin and returns handles to look into it and click. A
 * second plugin catches the engine, while emitted events are gathered as short strings. Both are
 * ready on return, with the reports of mounting already dropped.
 */
import { flushSync } from "react-dom";
import { mount } from "../../../kit/mount.ts";
import { DEFAULT_EXTERNALS, DEFAULT_MESSAGE_DATA } from "../../defaults.ts";
import { EventTypes } from "../../events.ts";
import { MessageBody } from "../../MessageBody.tsx";
import { MessageViewerContextProvider } from "../../MessageViewerContextProvider.tsx";
import type { PluginsEngine } from "../../PluginsEngine.ts";
import type { ViewerPlugin } from "../../plugin.ts";
import { QuotesPlugin } from "./QuotesPlugin.tsx";

const SETTINGS = {
  isIos: false,
  isTouch: true,
  isIntranet: false,
  locale: "en",
  showTranslateBar: false,
  showImapDeletedBar: false,
};

/** For tests: a whole body in the message viewer, with its quotes folded. */
export function mountQuotes(
  body: string,
  plugin = new QuotesPlugin({ isTouchBehaviour: true, horizontalScrollThreshold: 2 }),
) {
  let engine: PluginsEngine | undefined;
  const probe: ViewerPlugin = {
    name: "probe",
    onMessageBodyProcessed(processed) {
      engine = processed;
    },
  };
  // The factories hand back the same objects on every call, so the plugin returned below is the
  // one at work in the viewer.
  const plugins = [() => plugin, () => probe];
  /** Metrics and size reports, in their order. */
  const reports: string[] = [];
  const { container } = mount(
    <MessageViewerContextProvider
      emitEvent={(type, { event }) => {
        // A metric's parts are joined, as in "quotes: Line click"; whatever else is emitted counts
        // as "resize".
        const isMetric = type === EventTypes.log && Array.isArray(event);
        reports.push(isMetric ? event.join(": ") : "resize");
      }}
      plugins={plugins}
      settings={SETTINGS}
      externals={{ ...DEFAULT_EXTERNALS, formatDate: (ts) => `ts${ts}` }}
      jsI18n={DEFAULT_EXTERNALS.jsI18n}
      messageData={{ ...DEFAULT_MESSAGE_DATA, body }}
      displayOptions={{}}
      avatars={{}}
    >
      <MessageBody className="body" />
    </MessageViewerContextProvider>,
  );
  // The widgets are drawn in a step of their own.
  flushSync(() => {});
  // Emptied in place, because the emitter above and the caller hold this same array.
  reports.length = 0;
  const findAll = (name: string) => [
    ...container.querySelectorAll<HTMLElement>(`.qa-MessageViewer-${name}`),
  ];
  // Clicks the first match, and does nothing where there is none.
  const click = (name: string) => flushSync(() => findAll(name)[0]?.click());
  // The probe sets the engine during mounting, so a body that never got that far fails here and
  // not later in a test.
  if (!engine) {
    throw new Error("The body was not processed");
  }
  return { container, plugin, engine, reports, findAll, click };
}
