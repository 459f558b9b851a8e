/*
 * Shows an event's traits as a row of small icons with titles. One table pairs each trait with its
 * text key, its glyph and a test on the event. The component and hasFlags run the same tests, so
 * hasFlags is true exactly when at least one icon would be drawn. The table's order is the order
 * of the icons.
 */
import { memo } from "react";
import type { EventRecord } from "../../../core/events/EventRecord.ts";
import { Localizer, type TextKey } from "../../../core/texts/Localizer.ts";
import { SvgIcon } from "../../../core/ui/SvgIcon.tsx";
import type { Glyph } from "../../../kit/icons/glyphs.ts";

interface Flag {
  title: Extract<TextKey<"grid">, `eventFlag_${string}`>;
  glyph: Glyph;
  isSet: (event: EventRecord) => boolean;
}

const flags: readonly Flag[] = [
  {
    title: "eventFlag_repeat",
    glyph: "repeat",
    // A recurrence within a series gets only the noRepeat mark, so the two never stand together.
    isSet: ({ isSeries, isRecurrence }) => isSeries && !isRecurrence,
  },
  { title: "eventFlag_noRepeat", glyph: "noRepeat", isSet: ({ isRecurrence }) => isRecurrence },
  {
    title: "eventFlag_meeting",
    glyph: "meeting",
    // Either list is enough: one resource without attendees counts too.
    isSet: ({ attendees, resources }) => resources.length > 0 || Object.keys(attendees).length > 0,
  },
  {
    title: "eventFlag_decision",
    glyph: "questionOutline",
    isSet: ({ isWithoutDecision }) => isWithoutDecision,
  },
  {
    title: "eventFlag_repetitionNeedsConfirmation",
    glyph: "questionOutline",
    // Same picture as the flag above: an event with both set shows it twice, and only the titles
    // differ.
    isSet: ({ repetitionNeedsConfirmation }) => repetitionNeedsConfirmation,
  },
];

export const hasFlags = (event: EventRecord) => flags.some(({ isSet }) => isSet(event));

interface EventFlagsProps {
  event: EventRecord;
  /** Gives each mark its size. */
  className?: string | undefined;
}

/** What kind of event it is and what it waits for, as small pictures side by side. */
export const EventFlags = memo(({ event, className }: EventFlagsProps) =>
  flags
    .filter(({ isSet }) => isSet(event))
    .map(({ title, glyph }) => (
      <span key={title} className={className} title={Localizer.get("grid", title)}>
        <SvgIcon glyph={glyph} />
      </span>
    )),
);
EventFlags.displayName = "EventFlags";
