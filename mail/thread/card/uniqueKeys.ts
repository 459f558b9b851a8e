/** Keys for a list that may name the same thing twice: a repeat gets its own number. */
export function uniqueKeys(names: string[]): string[] {
  const repeats = new Map<string, number>();
  return names.map((name) => {
    const repeat = repeats.get(name) ?? 0;
    repeats.set(name, repeat + 1);
    return `${repeat} ${name}`;
  });
}
