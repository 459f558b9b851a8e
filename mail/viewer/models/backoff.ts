/**
 * Works out how long to pause between attempts, growing by a factor up to a limit, and provides
 * the timer for it.
 */
export interface RetryOptions {
  /** Milliseconds. */
  min: number;
  max: number;
  factor: number;
  /**
   * A share of the wait: 0.1 spreads 200 over 180 to 220.
   */
  jitter: number;
  maxAttempts: number;
}

export const DEFAULT_RETRY_OPTIONS: RetryOptions = {
  min: 100,
  max: 500,
  factor: 2,
  jitter: 0.1,
  maxAttempts: 3,
};

/** How long to wait after the n-th failure, counted from 0. */
export function getBackoff(n: number, { min, max, factor, jitter }: RetryOptions): number {
  const spread = 1 + jitter * (2 * Math.random() - 1);
  return Math.min(max, Math.floor(min * factor ** n * spread));
}

export const wait = (delay: number): Promise<void> =>
  new Promise((resolve) => setTimeout(resolve, delay));
