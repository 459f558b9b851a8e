import { type FocusEvent, type KeyboardEvent, useEffect, useRef, useState } from "react";
import { useUpdateEffect } from "../../../mail/kit/core/hooks.ts";
import { useLatest } from "../../kit/blocks/Popup2/useLatest.ts";
import { inputKeyCodes } from "../../kit/wrappers/index.ts";
import { onPageLeave } from "./onPageLeave.ts";

export interface EditedValues {
  text: string;
  /** As the date's input has it. */
  date?: string | null;
}

interface InlineEditorOptions {
  /** What the store holds. */
  record: EditedValues;
  /** A draft that isn't being saved: it begins with its editor. */
  isNew: boolean;
  /** Nothing can be saved now: what is typed stays in the editor until it can. */
  readOnly: boolean;
  /** Whether the store still has the record. */
  isStored(): boolean;
  /** Called with a text, whether it has changed or not. */
  save(values: EditedValues, byEnter: boolean): void;
  /** The editor has ended without a text, or by Escape. */
  drop(): void;
}

interface State {
  isOpen: boolean;
  /** Another one each time it opens: the next draft can follow in the same place. */
  opening: number;
  /** The rest is the record's, also when that changes meanwhile. */
  typed: Partial<EditedValues>;
}

export type InlineEditor = ReturnType<typeof useInlineEditor>;

/**
 * The editor that takes the place of a text in a list. Enter, Escape, the way to another element and
 * the end of the screen each end it once: after that it hears nothing more.
 */
export function useInlineEditor(options: InlineEditorOptions) {
  const latest = useLatest(options);
  const frame = useRef<HTMLDivElement>(null);
  const [state, setState] = useState<State>({ isOpen: options.isNew, opening: 0, typed: {} });
  // Events don't wait for the next drawing: an input that is taken away loses its focus at once.
  const current = useRef(state);
  const set = (next: Omit<State, "opening">) => {
    const { isOpen, opening } = current.current;
    current.current = { ...next, opening: opening + Number(next.isOpen && !isOpen) };
    setState(current.current);
  };

  const finish = (byEnter: boolean) => {
    const { record, save, drop } = latest.current;
    const { isOpen, typed } = current.current;
    const values = { ...record, ...typed };
    const text = values.text.trim();
    if (!isOpen || (byEnter && !text)) {
      return;
    }
    set({ isOpen: false, typed });
    if (text) {
      save({ ...values, text }, byEnter);
    } else {
      drop();
    }
  };
  const latestFinish = useLatest(finish);
  useEffect(
    () => () => {
      if (latest.current.isStored()) {
        latestFinish.current(false);
      }
    },
    [latest, latestFinish],
  );

  useUpdateEffect(() => {
    if (options.isNew) {
      // The server has refused it: it can be mended.
      set({ isOpen: true, typed: {} });
    }
  }, [options.isNew]);

  const isInside = (target: EventTarget | null) =>
    target instanceof Node && frame.current?.contains(target);
  const leaveFor = (target: EventTarget | null) => {
    if (!isInside(target) && !latest.current.readOnly) {
      finish(false);
    }
  };
  const latestLeave = useLatest(leaveFor);
  useEffect(() => onPageLeave(() => latestLeave.current(null)), [latestLeave]);

  const change = (values: Partial<EditedValues>) => {
    const { isOpen, typed } = current.current;
    // A calendar names its day after the Enter that has ended its editor.
    if (isOpen && state.opening === current.current.opening) {
      set({ isOpen, typed: { ...typed, ...values } });
    }
  };
  const values = state.isOpen ? { ...options.record, ...state.typed } : options.record;

  /** Of every input. */
  const inputProps = {
    onBlur: ({ relatedTarget }: FocusEvent<HTMLElement>) => leaveFor(relatedTarget),
    onKeyDown(event: KeyboardEvent<HTMLElement>) {
      if (!isInside(event.target)) {
        // A calendar that belongs to an input has its own keys.
        return;
      }
      if (event.keyCode === inputKeyCodes.ENTER && !latest.current.readOnly) {
        // The next draft, which may follow in this place, begins with its text.
        frame.current?.querySelector("input")?.focus();
        finish(true);
      } else if (event.keyCode === inputKeyCodes.ESC) {
        // The panel around it stays open.
        event.stopPropagation();
        event.preventDefault();
        set({ isOpen: false, typed: {} });
        latest.current.drop();
      }
    },
  };
  return {
    /** Of the element around all inputs. */
    frame,
    isOpen: state.isOpen,
    opening: state.opening,
    values,
    change,
    open: () => set({ isOpen: true, typed: {} }),
    /** Forgets what was typed. */
    close: () => set({ isOpen: false, typed: {} }),
    /** Ends it, unless the way leads to another of its inputs. */
    leaveFor,
    inputProps,
    textProps: {
      ...inputProps,
      // A draft with a text was refused, and the user may be writing elsewhere by now.
      autoFocus: !(options.isNew && options.record.text),
      controlAttrs: { maxLength: 200 },
      text: values.text,
      onChange: (text: string) => change({ text }),
    },
  };
}
