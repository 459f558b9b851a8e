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
  const field = useRef<HTMLTextAreaElement>(null);
  useEffect(() => {
    dialog.current?.show();
    // Whoever has begun an answer goes on at its end.
    const end = field.current?.textLength ?? 0;
    field.current?.setSelectionRange(end, end);
  }, []);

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
          <textarea
            ref={field}
            name="text"
            rows={8}
            defaultValue={text}
            aria-label="Message"
            autoFocus
          />
          <button type="submit" className="host-button">
            Send
          </button>
        </form>
      )}
    </dialog>
  );
}
