/** For boxes that show the opposite of what is stored. */
export const negate = (value: unknown): boolean => !value;
