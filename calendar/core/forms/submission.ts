import isEqual from "react-fast-compare";

export interface SubmitStatus {
  readonly isSubmitting: boolean;
  /**
   * The values are on their way: nothing can be added to them, and nobody leaves. It ends before the
   * submission when the server doesn't answer.
   */
  readonly isSending: boolean;
  /** No field on the screen has an error. */
  readonly isValid: boolean;
  /** Tried at least once: from then on all errors are shown. */
  readonly wasSubmitted: boolean;
}

const held = new Map<string, Set<Promise<unknown>>>();

/** The form is submitted only when the promise has settled, with the values of that moment. */
export function holdSubmit(form: string, promise: Promise<unknown>): void {
  const promises = held.get(form) ?? new Set();
  const release = () => void promises.delete(settled);
  const settled = promise.then(release, release);
  held.set(form, promises.add(settled));
}

const isHeld = (form: string) => Boolean(held.get(form)?.size);

/** For whoever takes the values elsewhere: settles when nothing that was typed is still on its way. */
export async function whenReleased(form: string): Promise<void> {
  while (isHeld(form)) {
    await Promise.all(held.get(form) ?? []);
  }
}

/** Milliseconds for which a form is held at most: an ordinary answer comes within them. */
const LONGEST_HOLD = 10_000;

/** What a drawn form keeps beside the store: it ends with the screen. */
export class Submission {
  private status: SubmitStatus = {
    isSubmitting: false,
    isSending: false,
    isValid: true,
    wasSubmitted: false,
  };
  private readonly errors = new Map<string, string>();
  private readonly listeners = new Set<() => void>();
  /** Stands for the submission that works now. */
  private current: object | null = null;
  private hold: ReturnType<typeof setTimeout> | undefined;
  /** Whether it still waits for what was typed before. */
  isWaiting = false;
  /** Set while it waits: this happens in its place. */
  instead: (() => void) | null = null;
  /**
   * Hands the values to the screen, and its answer to whom it concerns: a form that was left meanwhile
   * hears only of a failure.
   */
  run = async (_wasLeft: () => boolean): Promise<void> => {};

  constructor(readonly form: string) {}

  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  readonly getStatus = (): SubmitStatus => this.status;

  setError(field: string, error: string | undefined): void {
    if (error === undefined) {
      this.errors.delete(field);
    } else {
      this.errors.set(field, error);
    }
    this.update({ isValid: this.errors.size === 0 });
  }

  /** A second press while the first one works does nothing. */
  readonly submit = async (): Promise<void> => {
    if (this.status.isSubmitting) {
      return;
    }
    this.update({ wasSubmitted: true, isSubmitting: this.status.isValid });
    if (!this.status.isValid) {
      return;
    }
    const own = {};
    this.current = own;
    const wasLeft = () => this.current !== own;
    try {
      if (isHeld(this.form)) {
        this.isWaiting = true;
        await whenReleased(this.form);
        if (wasLeft()) {
          return;
        }
        this.isWaiting = false;
      }
      this.update({ isSending: !this.instead });
      this.hold = setTimeout(() => this.update({ isSending: false }), LONGEST_HOLD);
      await (this.instead ?? this.run)(wasLeft);
    } finally {
      if (!wasLeft()) {
        this.end();
      }
    }
  };

  /**
   * The form is free for the next submission. Whoever leaves what is still being sent ends it, too: a
   * late answer is no longer the form's own.
   */
  end(): void {
    clearTimeout(this.hold);
    this.current = null;
    this.isWaiting = false;
    this.instead = null;
    this.update({ isSubmitting: false, isSending: false });
  }

  private update(changes: Partial<SubmitStatus>): void {
    const status = { ...this.status, ...changes };
    if (!isEqual(status, this.status)) {
      this.status = status;
      for (const listener of [...this.listeners]) {
        listener();
      }
    }
  }
}
