/*
 * Plays the host for one message: it supplies plugins, settings, texts and message data to the
 * viewer's context, and the bars and the body draw from that. Calls come back by two ways, the
 * report function given to the plugins and the viewer's emitted events. Both end in one piece of
 * state, whose latest value is shown under the message.
 */
import { useMemo, useState } from "react";
import { classNames } from "../../../shared/classNames.ts";
import { BarsRoot } from "../../BarsRoot.tsx";
import { DEFAULT_EXTERNALS, DEFAULT_MESSAGE_DATA } from "../../defaults.ts";
import { MessageBody } from "../../MessageBody.tsx";
import { MessageViewerContextProvider } from "../../MessageViewerContextProvider.tsx";
import type { PluginFactory } from "../../plugin.ts";
import { createKeyset } from "../../texts/createKeyset.ts";
import { en } from "../../texts/en.tsx";
import type { JsI18n } from "../../texts/keys.ts";
import type { MessageData } from "../../types.ts";
import styles from "./SampleMessage.module.css";

interface SampleMessageProps {
  isTouch: boolean;
  message: Partial<MessageData>;
  makePlugins(report: (call: string) => void): readonly PluginFactory[];
}

const texts = createKeyset(en);
const jsI18n: JsI18n = (key) => texts[key];
/** The page around has the theme. */
const displayOptions = { theme: { root: "", color: "" } };
/**
 * A single object for all renders, like the other constants here, so that the provider is not
 * given a new value each time.
 */
const avatars = {};
/** Knows one place, whatever it is asked. */
const MAP = JSON.stringify({ models: [{ data: { addressLocation: { precision: 1 } } }] });
/**
 * The address ends in "#", so anything appended to it falls into the fragment and the answer stays
 * the same JSON.
 */
const transportConfig = {
  serverUri: `data:application/json,${encodeURIComponent(MAP)}#`,
  modelsApiConfig: { modelsQueryParameter: "models" },
  authConfig: {},
};

/** A message with its bars, and below it what the host was told last. */
export function SampleMessage({ isTouch, message, makePlugins }: SampleMessageProps) {
  const [lastCall, setLastCall] = useState("");
  // Reporting a call draws this component again. Without the memo that would make new plugins,
  // which would lose what they hold, such as a translation. setLastCall keeps its identity and
  // needs no place among the dependencies.
  const host = useMemo(
    () => ({
      plugins: makePlugins(setLastCall),
      externals: { ...DEFAULT_EXTERNALS, uid: "42", transportConfig },
      messageData: { ...DEFAULT_MESSAGE_DATA, ...message },
      settings: {
        isIos: false,
        isTouch,
        isIntranet: false,
        locale: "en",
        showTranslateBar: true,
        showImapDeletedBar: true,
      },
    }),
    [isTouch, message, makePlugins],
  );
  // Of the emitted events just those that carry an array are shown, joined to one line: ["a", "b"]
  // reads "a: b".
  return (
    <div className={classNames(styles.message, isTouch && styles.touch)}>
      <MessageViewerContextProvider
        {...host}
        emitEvent={(_type, { event }) => Array.isArray(event) && setLastCall(event.join(": "))}
        jsI18n={jsI18n}
        displayOptions={displayOptions}
        avatars={avatars}
      >
        <BarsRoot className="" />
        <div className={styles.body}>
          <MessageBody className="" />
        </div>
      </MessageViewerContextProvider>
      <div className={styles.lastCall} aria-live="polite">
        {lastCall}
      </div>
    </div>
  );
}
