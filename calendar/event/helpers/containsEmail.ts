/** Whether a person or room is in the list. */
export const containsEmail = (email: string, list: readonly { email: string }[]): boolean =>
  list.some((each) => each.email === email);
