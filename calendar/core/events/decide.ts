import { Decision } from "./Decision.ts";
import type { EventRecord } from "./EventRecord.ts";
import { setDecision } from "./setDecision.ts";

interface Answer {
  decision: Decision;
  myEmail: string;
  applyToAll?: boolean | undefined;
}

/**
 * What the answer makes of the event's occurrences and copies. It holds for all of them; refused,
 * the event leaves its own layer, with one occurrence or with all.
 */
export const decide = (
  event: EventRecord,
  copies: readonly EventRecord[],
  { decision, myEmail, applyToAll }: Answer,
): EventRecord[] =>
  copies.flatMap((copy) => {
    if (decision !== Decision.NO || String(copy.layerId) !== String(event.layerId)) {
      return [setDecision(copy, decision, myEmail)];
    }
    return applyToAll || copy.instanceStartTs === event.instanceStartTs ? [] : [copy];
  });
