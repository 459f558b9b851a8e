import type { FieldProps } from "../fields/fieldProps.ts";

/** Times at which the chosen rooms are free. */
export function SameRoomMeetingTimes(_: Pick<FieldProps, "form" | "selector">) {
  return null;
}
