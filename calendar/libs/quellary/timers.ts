/** Checks of all waits. Frames are asked for only while there are any. */
let checks: (() => void)[] = [];

function runChecks(): void {
  const taken = checks;
  checks = [];
  for (const check of taken) {
    check();
  }
}

function onNextFrame(check: () => void): void {
  if (checks.length === 0) {
    requestAnimationFrame(runChecks);
  }
  checks.push(check);
}

export interface Timeout {
  /** Resolves when the wait ends; never when it was cancelled. */
  sleep: Promise<void>;
  clear(): void;
  /** Ends the wait at once. */
  awake(): void;
  msecs: number;
}

/** A wait that ends with a frame of the page: none ends while the page is hidden. */
export function timeout(msecs: number, onEnd?: () => void): Timeout {
  const start = performance.now();
  let isOver = false;
  let resolve = () => {};
  const sleep = new Promise<void>((done) => {
    resolve = done;
  });
  const awake = () => {
    if (!isOver) {
      isOver = true;
      onEnd?.();
      resolve();
    }
  };
  const check = () => {
    if (performance.now() - start >= msecs) {
      awake();
    } else if (!isOver) {
      onNextFrame(check);
    }
  };
  onNextFrame(check);
  const clear = () => {
    isOver = true;
  };
  return { sleep, clear, awake, msecs };
}

export const delay = (msecs: number) => timeout(msecs).sleep;

/** Runs the function when it has not been asked for during the wait. */
export function debounce(msecs: number, run: () => void): () => void {
  let waiting: Timeout | undefined;
  return () => {
    waiting?.clear();
    waiting = timeout(msecs, run);
  };
}
