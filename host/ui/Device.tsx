import { type RefObject, useEffect, useRef, useState } from "react";
import { hostedPages } from "../hostedPages.ts";
import type { Conversation } from "../mailbox/letter.ts";
import { applications } from "../native/applications.ts";
import type { Phone } from "../native/Phone.ts";
import type { PageSettings } from "./Host.tsx";
import type { LogEntry } from "./Log.tsx";
import { PageFrame } from "./PageFrame.ts";
import { Sheet, type SheetContent } from "./Sheet.tsx";

interface Props {
  conversation: Conversation;
  settings: PageSettings;
  page: RefObject<PageFrame | null>;
  report(entry: LogEntry): void;
}

/** A device with the page in it, and the native application's own sheets and notes over it. */
export function Device({ conversation, settings, page, report }: Props) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [sheet, setSheet] = useState<SheetContent>();
  const [note, setNote] = useState("");

  // biome-ignore lint/correctness/useExhaustiveDependencies: the key makes a new device for every change
  useEffect(() => {
    if (!frame.current) {
      return;
    }
    const opened = new PageFrame(frame.current, (name, args) =>
      report({ isCall: true, name, args }),
    );
    page.current = opened;
    const ask = (content: Omit<SheetContent, "answer">) =>
      new Promise<string | undefined>((resolve) => {
        const answer = (text?: string) => {
          setSheet(undefined);
          resolve(text);
        };
        setSheet({ ...content, answer });
      });
    const phone: Phone = {
      call: (name, ...args) => opened.call(name, args),
      notify: setNote,
      choose: (title, choices) => ask({ title, choices }),
      write: (title, text) => ask({ title, text }),
    };
    openPage(opened, phone, conversation, settings, report);
    return () => {
      page.current = null;
    };
  }, []);

  useEffect(() => {
    const timer = note && setTimeout(() => setNote(""), 3000);
    return () => clearTimeout(timer || undefined);
  }, [note]);

  return (
    <main className="host-stage">
      <div className={`host-device host-device_${settings.device}`}>
        <iframe ref={frame} title={conversation.subject} />
        {sheet && <Sheet {...sheet} />}
        <output className="host-note">{note && <span>{note}</span>}</output>
      </div>
    </main>
  );
}

async function openPage(
  frame: PageFrame,
  phone: Phone,
  conversation: Conversation,
  { device, language, values, isScreenReaderOn }: PageSettings,
  report: (entry: LogEntry) => void,
): Promise<void> {
  const native = applications["mail/thread"]?.(phone, conversation) ?? {};
  // Every call of the page is shown before it is answered.
  const recorded = Object.entries(native).map(([method, answer]) => [
    method,
    (...args: never[]) => {
      const [name, list] = method === "onEvent" ? args : [method, args];
      report({ isCall: false, name, args: list });
      return answer(...args);
    },
  ]);
  const filled = { ...hostedPages["mail/thread"].values(device, language), ...values };
  await frame.load("mail/thread", device, filled, Object.fromEntries(recorded));
  if (isScreenReaderOn) {
    phone.call("thread.setVoiceOverRunning", true);
  }
}
