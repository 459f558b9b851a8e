import { Decision } from "./Decision.ts";
import type { EventRecord } from "./EventRecord.ts";
import { setDecision } from "./setDecision.ts";

interface Answer {
  decision: Decision;
  myEmail: string;
  applyToAll?: boolean | undefined;
}

/**
 * What the answer makes of the event's occurrences and copies. It holds for all of them, unless one
 * occurrence alone is refused. What is refused leaves the event's own layer.
 */
export const decide = (
  event: EventRecord,
  copies: readonly EventRecord[],
  { decision, myEmail, applyToAll }: Answer,
): EventRecord[] =>
  copies.flatMap((copy) => {
    const isRefusal = decision === Decision.NO;
    if (isRefusal && !applyToAll && copy.instanceStartTs !== event.instanceStartTs) {
      return [copy];
    }
    const isLeaving = isRefusal && String(copy.layerId) === String(event.layerId);
    return isLeaving ? [] : [setDecision(copy, decision, myEmail)];
  });
