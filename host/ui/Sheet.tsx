import { type SubmitEvent, useEffect, useRef } from "react";
import "./Sheet.css";

export interface SheetContent {
  title: string;
  choices?: string[];
  /** Given for the compose screen: the text to begin with. */
  text?: string;
  answer(text?: string): void;
}

/** The native application's own question: a list of choices, or a text to write. */
export function Sheet({ title, choices, text, answer }: SheetContent) {
  const dialog = useRef<HTMLDialogElement>(null);
  useEffect(() => dialog.current?.show(), []);

  const send = (event: SubmitEvent<HTMLFormElement>) => {
    event.preventDefault();
    answer(String(new FormData(event.currentTarget).get("text")));
  };
  return (
    <dialog
      ref={dialog}
      className="host-sheet"
      aria-label={title}
      onKeyDown={({ key }) => key === "Escape" && answer()}
    >
      <header>
        <h2 dir="auto">{title}</h2>
        <button type="button" className="host-button host-button_quiet" onClick={() => answer()}>
          Close
        </button>
      </header>
      {choices?.map((choice) => (
        <button key={choice} type="button" className="host-choice" onClick={() => answer(choice)}>
          {choice}
        </button>
      ))}
      {text !== undefined && (
        <form onSubmit={send}>
          <textarea name="text" rows={8} defaultValue={text} aria-label="Message" />
          <button type="submit" className="host-button">
            Send
          </button>
        </form>
      )}
    </dialog>
  );
}
