import type { FieldProps } from "../fields/fieldProps.ts";

/** Times at which some room is free in every chosen office. */
export function AnyRoomMeetingTimes(_: Pick<FieldProps, "form" | "selector">) {
  return null;
}
