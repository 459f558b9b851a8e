import type { CalendarState } from "../store/state.ts";

/** The address of the person's picture, once it is known. */
export const getAvatar = (
  { avatars }: Pick<CalendarState, "avatars">,
  { email }: { email: string },
): string | undefined => avatars.get(email);
