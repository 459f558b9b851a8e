import { useEffect, useRef } from "react";
import "./Log.css";

export interface LogEntry {
  /** True for what the native side calls, false for what the page tells. */
  isCall: boolean;
  name: string;
  args: unknown;
}

const LONGEST_LINE = 160;

export function Log({ entries, onClear }: { entries: LogEntry[]; onClear(): void }) {
  const list = useRef<HTMLOListElement>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: follows every new entry
  useEffect(() => list.current?.scrollTo(0, list.current.scrollHeight), [entries]);
  return (
    <div className="host-log">
      <header>
        <h2>Messages</h2>
        <button type="button" className="host-button host-button_quiet" onClick={onClear}>
          Clear
        </button>
      </header>
      <ol ref={list}>
        {entries.map(({ isCall, name, args }, index) => {
          const text = JSON.stringify(args) ?? "";
          return (
            // biome-ignore lint/suspicious/noArrayIndexKey: entries only follow one another
            <li key={index} className={isCall ? "host-entry host-entry_call" : "host-entry"}>
              <details>
                <summary>
                  <b>{name}</b> {text.slice(0, LONGEST_LINE)}
                </summary>
                <pre>{JSON.stringify(args, null, 2)}</pre>
              </details>
            </li>
          );
        })}
      </ol>
    </div>
  );
}
