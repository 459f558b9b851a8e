/** Runs one plugin's part of the work. A failure is written down and stops nobody else. */
export function attempt<Result>(run: () => Result): Result | undefined {
  try {
    return run();
  } catch (error) {
    console.error(error);
    return undefined;
  }
}
