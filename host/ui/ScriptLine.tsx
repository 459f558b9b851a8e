/*
 * Takes a line of script from a form, runs it through the `run` it is given, and logs the script
 * with its result or its error.
 */
import type { SubmitEvent } from "react";
import type { LogEntry } from "./Log.tsx";
import "./ScriptLine.css";

interface Props {
  run(script: string): unknown;
  report(entry: LogEntry): void;
}

/** Runs any script in the page, as the native application may. */
export function ScriptLine({ run, report }: Props) {
  const submit = (event: SubmitEvent<HTMLFormElement>) => {
    event.preventDefault();
    const script = String(new FormData(event.currentTarget).get("script"));
    try {
      // `run` is evaluated before `report` is called, so messages the page sends while the script
      // runs are logged ahead of the script's own entry.
      report({ isCall: true, name: script, args: run(script) });
    } catch (error) {
      // A script that throws still gets its entry, with the error as text.
      report({ isCall: true, name: script, args: String(error) });
    }
  };
  return (
    <form className="host-script" onSubmit={submit}>
      <input
        name="script"
        aria-label="Call a page function"
        placeholder="thread.toggleDarkTheme(true, true)"
        autoComplete="off"
        spellCheck={false}
      />
      <button type="submit" className="host-button">
        Run
      </button>
    </form>
  );
}
