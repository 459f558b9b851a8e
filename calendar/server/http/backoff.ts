export interface BackoffOptions {
  min: number;
  max: number;
  factor: number;
  /** The share by which a wait is moved up or down at random. */
  jitter?: number;
}

/** The wait before the next try, after so many that failed before. */
export function getBackoff(
  failures: number,
  { min, max, factor, jitter = 0 }: BackoffOptions,
): number {
  const wait = min * factor ** failures;
  return Math.min(max, Math.round(wait * (1 + jitter * (2 * Math.random() - 1))));
}
