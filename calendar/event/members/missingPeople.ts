/** For each form its inputs with names that did not become people, and the way to them. */
const inputs = new Map<string, Map<string, () => void>>();

/** Nothing in place of the way says that nobody is missing any more. */
export function setMissing(form: string, list: string, leadThere: (() => void) | null): void {
  const ways = inputs.get(form) ?? new Map<string, () => void>();
  ways.delete(list);
  inputs.set(form, leadThere ? ways.set(list, leadThere) : ways);
}

/**
 * Whether somebody was typed who would not be invited. The user is led to the name: a saved event
 * would not show that it was dropped.
 */
export function leadToMissing(form: string): boolean {
  const [leadThere] = inputs.get(form)?.values() ?? [];
  leadThere?.();
  return leadThere !== undefined;
}
