/*
 * Mounts a message with chosen plugins for tests and returns handles to look at it and change it.
 * The given data and externals are laid over defaults, and an extra plugin catches the engine
 * while the body is processed. `update` and the queries work on the same mounted tree, and events
 * from the viewer collect in one mock that `metrics` empties.
 */
import { vi } from "vitest";
import { mount } from "../kit/mount.ts";
import { BarsRoot } from "./BarsRoot.tsx";
import { DEFAULT_EXTERNALS, DEFAULT_MESSAGE_DATA, DEFAULT_SETTINGS } from "./defaults.ts";
import { EventTypes } from "./events.ts";
import { MessageBody } from "./MessageBody.tsx";
import { MessageViewerContextProvider } from "./MessageViewerContextProvider.tsx";
import type { PluginsEngine } from "./PluginsEngine.ts";
import type { ViewerPlugin } from "./plugin.ts";
import { createKeyset } from "./texts/createKeyset.ts";
import { en } from "./texts/en.tsx";
import type { JsI18n } from "./texts/keys.ts";
import type { Externals, MessageData } from "./types.ts";

const texts = createKeyset(en);
const speakEnglish: JsI18n = (key) => texts[key];

/** For tests: a message in the viewer, below the bars of the given plugins. */
export function mountMessage(
  plugins: readonly ViewerPlugin[],
  messageData: Partial<MessageData>,
  {
    isTouch = true,
    jsI18n = speakEnglish,
    ...externals
  }: Partial<Externals> & { isTouch?: boolean } = {},
) {
  const emitEvent = vi.fn();
  let engine: PluginsEngine | undefined;
  // The engine is made inside the viewer, and this hook is how the test gets hold of it. The probe
  // stands last in the list, after the plugins under test.
  const probe: ViewerPlugin = {
    name: "probe",
    onMessageBodyProcessed(processed) {
      engine = processed;
    },
  };
  const host = {
    emitEvent,
    plugins: [...plugins, probe].map((plugin) => () => plugin),
    settings: { ...DEFAULT_SETTINGS, isTouch, locale: "en", showTranslateBar: true },
    externals: { ...DEFAULT_EXTERNALS, uid: "3", origin: "https://mail.example", ...externals },
    jsI18n,
    displayOptions: {},
    avatars: {},
  };
  // Kept in a variable so that successive updates add up instead of starting again from the first
  // message.
  let message = { ...DEFAULT_MESSAGE_DATA, mid: "7", body: "Hello", ...messageData };
  const viewer = () => (
    <MessageViewerContextProvider {...host} messageData={message}>
      <BarsRoot className="bars" />
      <MessageBody className="body" />
    </MessageViewerContextProvider>
  );
  const { container, draw } = mount(viewer());
  const body = container.querySelector<HTMLElement>(".body");
  // Both must exist right after the first draw, so processing has to finish within `mount`.
  if (!engine || !body) {
    throw new Error("The body was not processed");
  }

  return {
    container,
    body,
    engine,
    emitEvent,
    /** The host sends the message again. */
    update(change: Partial<MessageData>): void {
      message = { ...message, ...change };
      // Only the message differs from the last draw; the other props come from the same `host` and
      // keep their identity.
      draw(viewer());
    },
    find(name: string): HTMLElement {
      const element = container.querySelector<HTMLElement>(`.qa-MessageViewer-${name}`);
      if (!element) {
        throw new Error(`There is no ${name}`);
      }
      return element;
    },
    // A bar is named by its class: `qa-MessageViewer-TranslateBar` gives `TranslateBar`, and an
    // element without such a class gives `undefined`.
    shown: () =>
      [...container.querySelectorAll(".bars > *")].map(
        ({ className }) => /qa-MessageViewer-(\w+Bar)/.exec(className)?.[1],
      ),
    /** What was logged since the last call; a bar logs after it is painted. */
    async metrics(): Promise<string[]> {
      // This is a real wait of 50 ms; under fake timers it would not end unless the test advanced
      // them.
      await new Promise((resolve) => setTimeout(resolve, 50));
      // `splice(0)` empties the mock's own list, which also discards events of other types; a test
      // that needs those must read `emitEvent` first.
      return emitEvent.mock.calls
        .splice(0)
        .filter(([type]) => type === EventTypes.log)
        .map(([, { event }]) => event.join(": "));
    },
  };
}
