import type { FieldProps } from "../fields/fieldProps.ts";

/** Meeting times and the schedules of the participants, where no timeline stands beside the form. */
export function EventWidget(_: FieldProps) {
  return null;
}
