/** The list of what the function gives for each entry; lists among the results are opened once. */
export function flatMap<T, Result>(
  callback: (entry: T) => Result | readonly Result[],
  list: readonly T[],
): Result[] {
  const none: Result[] = [];
  return none.concat(...list.map(callback));
}
