const FIELDS = "input:not([type=file i]), textarea, option";

/** What a reader fills in, in the order in which it stands in the mail. */
export const findFields = (body: Element | null) => [...(body?.querySelectorAll(FIELDS) ?? [])];

/** The same markup was put in anew: its fields take over what was written into the earlier ones. */
export function keepWritten(earlier: readonly Element[], fields: readonly Element[]): void {
  earlier.forEach((left, place) => {
    const field = fields[place] ?? left;
    for (const name of ["value", "checked", "selected"]) {
      const written: unknown = Reflect.get(left, name);
      // Even the same value, when it is set, would take a button's own label away.
      if (written !== Reflect.get(field, name)) {
        Reflect.set(field, name, written);
      }
    }
  });
}
