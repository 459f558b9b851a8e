/*
 * Mounts one page in an iframe and plays the native side around it. The mount effect wraps the
 * iframe in a `PageFrame`, builds the `phone` through which the application reaches the page and
 * this component's sheet and note, starts the application and then loads the page. The effect runs
 * once per mount, so new props take hold only because the parent gives the component a new key
 * when page, conversation or settings change.
 */
import { type RefObject, useEffect, useRef, useState } from "react";
import type { Conversation } from "../mailbox/letter.ts";
import { type Application, applications } from "../native/applications.ts";
import type { Phone } from "../native/Phone.ts";
import { hostedPages } from "../templates/hostedPages.ts";
import type { PageSettings, Shown } from "./Host.tsx";
import type { LogEntry } from "./Log.tsx";
import { PageFrame } from "./PageFrame.ts";
import { Sheet, type SheetContent } from "./Sheet.tsx";
import "./Device.css";

interface Props {
  mailbox: Conversation[];
  shown: Shown;
  settings: PageSettings;
  /**
   * The parent owns this ref and it is filled here, which lets the script line run code in the
   * page that is open now.
   */
  frame: RefObject<PageFrame | null>;
  report(entry: LogEntry): void;
}

/** A device with the page in it, and the native application's own sheets and notes over it. */
export function Device({ mailbox, shown, settings, frame, report }: Props) {
  const element = useRef<HTMLIFrameElement>(null);
  const [application, setApplication] = useState<Application>();
  const [sheet, setSheet] = useState<SheetContent>();
  const [note, setNote] = useState("");

  // biome-ignore lint/correctness/useExhaustiveDependencies: the key makes a new device for every change
  useEffect(() => {
    if (!element.current) {
      return;
    }
    // A link from the page isn't followed: its address goes to the log and into the note.
    const opened = new PageFrame(element.current, report, (address) => {
      report({ isCall: false, name: "link", args: address });
      setNote(`The browser opens ${address}`);
    });
    frame.current = opened;
    // Turns a sheet into a promise. `answer` closes the sheet and then resolves with the chosen or
    // written text, or with `undefined` when it is called without one.
    const ask = (content: Omit<SheetContent, "answer">) =>
      new Promise<string | undefined>((resolve) => {
        const answer = (text?: string) => {
          setSheet(undefined);
          resolve(text);
        };
        setSheet({ ...content, answer });
      });
    const phone: Phone = {
      isScreenReaderOn: settings.isScreenReaderOn,
      call: (name, ...args) => opened.call(name, args),
      // The arrow puts off reading `load`, a constant assigned further down. An application may
      // therefore reload later, but a call while it is still starting would throw.
      reload: () => load(),
      notify: setNote,
      choose: (title, choices) => ask({ title, choices }),
      write: (title, text) => ask({ title, text }),
    };
    // Must come before the first load, which asks the started application for its values and hands
    // it to the frame.
    const started = applications[shown.page](phone, shown.conversation, mailbox);
    setApplication(started);
    const { device, language, values } = settings;
    // Gathers the values anew on every run, so a reload picks up what `getValues` returns by then.
    // Later spreads win: a usual `dark-theme` of false becomes true if the settings say so,
    // whatever the application gives.
    const load = () => {
      const usual = hostedPages[shown.page].values(device, language);
      const filled = { ...usual, ...started.getValues?.(), ...values };
      opened.load(shown.page, device, filled, started);
    };
    load();
    // With the ref cleared, a script entered between two devices does nothing. React runs this
    // cleanup before the next device's effect, so it can't wipe the new frame.
    return () => {
      frame.current = null;
    };
  }, []);

  // A new note cancels the old timer and gets its own 3 seconds. For an empty note `timer` is the
  // empty string, hence the `|| undefined` when clearing.
  useEffect(() => {
    const timer = note && setTimeout(() => setNote(""), 3000);
    return () => clearTimeout(timer || undefined);
  }, [note]);

  const theme = settings.values["dark-theme"] ? "is-dark-theme" : "";
  return (
    <main className="host-stage">
      <div className={`host-device host-device_${settings.device} ${theme}`}>
        {application?.onSearch && (
          <input
            className="host-search"
            type="search"
            placeholder="Search mail"
            aria-label="Search mail"
            onInput={({ currentTarget }) => application.onSearch?.(currentTarget.value)}
          />
        )}
        {application?.actions && (
          <div className="host-actions">
            {Object.entries(application.actions).map(([name, act]) => (
              <button
                key={name}
                type="button"
                className="host-button host-button_quiet"
                // The caret stays in the page.
                onMouseDown={(event) => event.preventDefault()}
                onClick={act}
              >
                {name}
              </button>
            ))}
          </div>
        )}
        <iframe ref={element} title={shown.page} />
        {sheet && <Sheet {...sheet} />}
        <output className="host-note">{note && <span>{note}</span>}</output>
      </div>
    </main>
  );
}
