/** Joins what is there: `classNames("card", isDark && "is-dark")`. */
export function classNames(...names: (string | false | undefined)[]): string {
  return names.filter(Boolean).join(" ");
}
