import { add, DAY, parse, startOf } from "../../core/dates/dates.ts";
import type { EventFormValues } from "../../core/eventForm/EventFormValues.ts";

/** What a series can be cut to, so that its room is free each time. */
export interface RepetitionLimit {
  roomName: string;
  /** The first occurrence for which the room is taken. */
  overlapStart: number;
  /** The last day that is proposed: its first moment. */
  lastDay: number;
}

/** Nothing when the failure is another one, or when the room is taken too early for a series. */
export function getRepetitionLimit(
  error: unknown,
  { start, resources }: Pick<EventFormValues, "start" | "resources">,
): RepetitionLimit | undefined {
  const { name, instanceStart, resourceEmail } = Object(error);
  if (name !== "busy-overlap" || !instanceStart) {
    return undefined;
  }
  const overlapStart = parse(instanceStart);
  if (!(start <= overlapStart - DAY)) {
    return undefined;
  }
  const room = resources.find(({ resource }) => resource?.email === resourceEmail)?.resource;
  return {
    roomName: room?.name ?? "",
    overlapStart,
    lastDay: add(startOf(overlapStart, "day"), -1, "day"),
  };
}
