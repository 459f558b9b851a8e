/** What a bar in an expression can apply to the value before it. */
export const liquidFilters: Readonly<Record<string, (value: unknown) => unknown>> = {
  length(value) {
    if (value === null || value === undefined) {
      throw new TypeError("Nothing has no length");
    }
    const { length }: { length?: unknown } = Object(value);
    return length;
  },
  capitalize: (value) => String(value).replace(/^[a-z]/, (first) => first.toUpperCase()),
  escapeMarkdown: (value) => String(value).replace(/[\\`*_{}[\]()#+\-.!|]/g, "\\$&"),
};
