export type Value = string | number | null | undefined;

/** The values that a text is written with, by name. */
export type Params<Names extends string> = Record<Names, Value>;

/** Joins words and values; an absent value leaves its place empty. */
export function text(words: TemplateStringsArray, ...values: Value[]): string {
  return String.raw({ raw: words }, ...values.map((value) => value ?? ""));
}
