import { type ReactNode, useEffect, useRef, useSyncExternalStore } from "react";
import { LayersInert } from "../../kit/blocks/Popup2/LayersInert.ts";
import styles from "./FormBox.module.css";
import type { Submission } from "./submission.ts";

interface FormBoxProps {
  submission: Submission;
  children: ReactNode;
}

/**
 * Takes no input while the form's values are on their way: it would go with the form, unsaved. When it
 * is open again the focus is back where it was.
 */
export function FormBox({ submission, children }: FormBoxProps) {
  const { subscribe, getStatus } = submission;
  const { isSubmitting, isSending } = useSyncExternalStore(subscribe, getStatus);
  const box = useRef<HTMLDivElement>(null);
  const lastFocused = useRef<HTMLElement>(null);

  useEffect(() => {
    if (isSending) {
      // A submission that was stopped at once may have led the user to a field.
      if (getStatus().isSending) {
        leave(box.current);
      }
    } else if (!isSubmitting || !submission.isWaiting) {
      // A frame would take the keyboard from whoever types in the page around it by now.
      const isElsewhere = window.parent !== window && !document.hasFocus();
      if (document.activeElement === document.body && !isElsewhere) {
        lastFocused.current?.focus({ preventScroll: true });
      }
      // Once: the answer may come much later, and find the user elsewhere.
      lastFocused.current = null;
    }
  }, [isSubmitting, isSending, submission, getStatus]);

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: only follows the focus of its fields
    <div
      ref={box}
      className={styles.box}
      inert={isSending}
      onFocus={isSending ? ({ target }) => target.blur() : undefined}
      onBlur={({ target }) => {
        lastFocused.current = isSending || submission.isWaiting ? target : null;
      }}
    >
      <LayersInert.Provider value={isSending}>{children}</LayersInert.Provider>
    </div>
  );
}

/** Browsers that don't know `inert` leave the focus there; some type wherever the caret is. */
function leave(box: HTMLElement | null): void {
  const { activeElement } = document;
  if (activeElement instanceof HTMLElement && box?.contains(activeElement)) {
    activeElement.blur();
  }
  const selection = getSelection();
  if (selection?.anchorNode && box?.contains(selection.anchorNode)) {
    selection.removeAllRanges();
  }
}
