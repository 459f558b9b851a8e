import { own } from "../own.ts";
import type { CalendarState } from "../store/state.ts";

/** Nothing before the first request. */
export const getMemberCard = (
  { memberCard }: Pick<CalendarState, "memberCard">,
  { login }: { login: string },
) => own(memberCard, login);
