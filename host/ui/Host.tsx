import { useRef, useState } from "react";
import type { DeviceKind } from "../../build/pages.ts";
import type { TemplateValues } from "../fillTemplate.ts";
import type { Conversation } from "../mailbox/letter.ts";
import { ConversationList } from "./ConversationList.tsx";
import { Device } from "./Device.tsx";
import { Log, type LogEntry } from "./Log.tsx";
import type { PageFrame } from "./PageFrame.ts";
import { ScriptLine } from "./ScriptLine.tsx";
import { Settings } from "./Settings.tsx";

export interface PageSettings {
  device: DeviceKind;
  language: string;
  isScreenReaderOn: boolean;
  /** Template values that differ from the page's usual ones. */
  values: TemplateValues;
}

/** The mail list, the open page in its device, and what the two sides say to each other. */
export function Host({ mailbox }: { mailbox: Conversation[] }) {
  const [open, setOpen] = useState(mailbox[0]);
  const [settings, setSettings] = useState<PageSettings>({
    device: "phone",
    language: "en",
    isScreenReaderOn: false,
    values: {},
  });
  const [log, setLog] = useState<LogEntry[]>([]);
  const page = useRef<PageFrame>(null);
  const report = (entry: LogEntry) => setLog((entries) => [...entries.slice(-400), entry]);

  return (
    <div className="host">
      <ConversationList mailbox={mailbox} open={open} onOpen={setOpen} />
      {open && (
        <Device
          // A page lives as long as its conversation and its template values.
          key={open.id + JSON.stringify(settings)}
          conversation={open}
          settings={settings}
          page={page}
          report={report}
        />
      )}
      <section className="host-panel" aria-label="Page">
        <Settings settings={settings} onChange={setSettings} />
        <Log entries={log} onClear={() => setLog([])} />
        <ScriptLine run={(script) => page.current?.run(script)} report={report} />
      </section>
    </div>
  );
}
