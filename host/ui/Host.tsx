import { useRef, useState } from "react";
import "./Host.css";
import type { DeviceKind } from "../../build/pages.ts";
import type { Conversation } from "../mailbox/letter.ts";
import type { TemplateValues } from "../templates/fillTemplate.ts";
import type { PageFolder } from "../templates/hostedPages.ts";
import { ConversationList } from "./ConversationList.tsx";
import { Device } from "./Device.tsx";
import { Log, type LogEntry } from "./Log.tsx";
import type { PageFrame } from "./PageFrame.ts";
import { ScriptLine } from "./ScriptLine.tsx";
import { Settings } from "./Settings.tsx";

/** What the device shows: a conversation in the thread page, or it beside another page. */
export interface Shown {
  page: PageFolder;
  conversation: Conversation;
}

export interface PageSettings {
  device: DeviceKind;
  language: string;
  isScreenReaderOn: boolean;
  /** Template values that differ from the page's usual ones. */
  values: TemplateValues;
}

/** The mail list, the open page in its device, and what the two sides say to each other. */
export function Host({ mailbox }: { mailbox: [Conversation, ...Conversation[]] }) {
  const [shown, setShown] = useState<Shown>({ page: "mail/thread", conversation: mailbox[0] });
  const [settings, setSettings] = useState<PageSettings>({
    device: "phone",
    language: "en",
    isScreenReaderOn: false,
    values: {},
  });
  const [log, setLog] = useState<LogEntry[]>([]);
  const frame = useRef<PageFrame>(null);
  const report = (entry: LogEntry) => setLog((entries) => [...entries.slice(-400), entry]);

  return (
    <div className="host">
      <ConversationList mailbox={mailbox} shown={shown} onShow={setShown} />
      <Device
        // A page lives as long as its conversation and its template values.
        key={JSON.stringify([shown.page, shown.conversation.id, settings])}
        mailbox={mailbox}
        shown={shown}
        settings={settings}
        frame={frame}
        report={report}
      />
      <section className="host-panel" aria-label="Page">
        <Settings page={shown.page} settings={settings} onChange={setSettings} />
        <Log entries={log} onClear={() => setLog([])} />
        <ScriptLine run={(script) => frame.current?.run(script)} report={report} />
      </section>
    </div>
  );
}
