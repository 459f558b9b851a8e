import { delay } from "es-toolkit";
import type { Submission } from "../../core/forms/submission.ts";

/** For each form its inputs whose text did not become a person or a room, and the way to them. */
const inputs = new Map<string, Map<string, () => void>>();

/** Nothing in place of the way says that nothing is missing any more. */
export function setMissing(form: string, input: string, leadThere: (() => void) | null): void {
  const ways = inputs.get(form) ?? new Map<string, () => void>();
  ways.delete(input);
  inputs.set(form, leadThere ? ways.set(input, leadThere) : ways);
}

/**
 * Whether something was typed that the event would go without. The user is led there: once it is
 * saved, nothing shows that the text was dropped.
 */
export function leadToMissing(form: string): boolean {
  const [leadThere] = inputs.get(form)?.values() ?? [];
  leadThere?.();
  return leadThere !== undefined;
}

/** Stops the submission that waits now, and no later one. */
export function stopSaving(submission: Submission, leadThere = () => {}): void {
  if (submission.isWaiting) {
    submission.instead = leadThere;
  }
}

/** The focus goes when a button is pressed, and the form when it is released. */
const LONGEST_PRESS = 500;

/**
 * A text that came to nothing goes when its input is left. If it was left to save the event, the text
 * returns and the event is not saved.
 */
export async function returnIfSaving(
  submission: Submission,
  input: HTMLElement,
  giveBack: () => void,
): Promise<void> {
  await delay(LONGEST_PRESS);
  if (submission.isWaiting && input.isConnected) {
    giveBack();
    stopSaving(submission, () => input.focus());
  }
}
