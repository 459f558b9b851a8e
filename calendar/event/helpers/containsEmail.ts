/** Whether a person or room is in the list. Phones begin a typed address with a capital. */
export const containsEmail = (email: string, list: readonly { email: string }[]): boolean =>
  list.some((each) => each.email.toLowerCase() === email.toLowerCase());
