/*
 * Draws a dot that takes its colour from the layer, and its class and title from the user's
 * answer. Two lookups read the same pair of event fields in a different order: the look tests
 * isWithoutDecision first, while the title tests decision first and falls back on
 * isWithoutDecision.
 */
import { classNames } from "../../../../mail/shared/classNames.ts";
import { Decision } from "../../../core/events/Decision.ts";
import type { EventRecord } from "../../../core/events/EventRecord.ts";
import { Localizer } from "../../../core/texts/Localizer.ts";
import styles from "./EventLayerCircle.module.css";

interface EventLayerCircleProps {
  event: EventRecord;
  layerColor: string;
  /** Gives the circle its size. */
  className?: string | undefined;
}

/** A dot in the layer's colour; how it is filled tells the user's answer. */
export function EventLayerCircle({ event, layerColor, className }: EventLayerCircleProps) {
  return (
    <div
      className={classNames(getLook(event), className)}
      style={{ color: layerColor }}
      title={getTitle(event)}
    />
  );
}

function getLook({ isWithoutDecision, decision }: EventRecord): string | undefined {
  if (isWithoutDecision) {
    return styles.layerCircleOutline;
  }
  // YES and NO share the plain class, so only the title tells them apart.
  return decision === Decision.MAYBE
    ? styles.layerCircleOutlineWithSemiTransparentBackground
    : styles.layerCircle;
}

function getTitle({ isWithoutDecision, decision }: EventRecord): string | undefined {
  switch (decision) {
    case Decision.YES:
      return Localizer.get("event", "decision_yes");
    case Decision.MAYBE:
      return Localizer.get("event", "decision_maybe");
    case Decision.NO:
      return Localizer.get("event", "decision_no");
    // When isWithoutDecision is false as well, the title is undefined and React leaves the
    // attribute out.
    default:
      return isWithoutDecision ? Localizer.get("event", "decision_undecided") : undefined;
  }
}
