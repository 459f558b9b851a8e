/*
 * Works out how much text fits into an event's box and which place the box names. The measures
 * come from style variables and are read once, when the module loads. The size has to be chosen
 * first, because padding and line height depend on it, and the number of lines follows from both.
 */
import { styleSize } from "../../common/styleVariables.ts";
import type { EventRecord } from "../../core/events/EventRecord.ts";
import { Localizer } from "../../core/texts/Localizer.ts";

type Size = "s" | "m" | "l";

const BORDERS = 2 * styleSize("touchEvent_borderWidth");
const MEDIUM = styleSize("touchEvent_minHeight_medium");
const LARGE = styleSize("touchEvent_minHeight_large");
const texts: Record<Size, { lineHeight: number; padding: number }> = {
  s: {
    lineHeight: styleSize("touchEvent_lineHeight_small"),
    padding: styleSize("touchEvent_paddingVert_small"),
  },
  m: {
    lineHeight: styleSize("touchEvent_lineHeight_medium"),
    padding: styleSize("touchEvent_paddingVert_medium"),
  },
  l: {
    lineHeight: styleSize("touchEvent_lineHeight_large"),
    padding: styleSize("touchEvent_paddingVert_large"),
  },
};

export interface TouchEventBox {
  size: Size;
  /**
   * Never less than one line, even where borders and padding leave less: a box of 11 pixels keeps
   * 11, though only 9 remain.
   */
  contentHeight: number;
  /** Whole lines only. */
  linesHeight: number;
  /**
   * At least 1, as the content is never lower than a line.
   */
  lines: number;
}

/** What fits into the part of a box that no other event covers. */
export function getTouchEventBox(visibleHeight: number): TouchEventBox {
  // A height equal to a limit already belongs to the larger size: 22 gives "s", 23 gives "m".
  const size = visibleHeight < MEDIUM ? "s" : visibleHeight < LARGE ? "m" : "l";
  const { lineHeight, padding } = texts[size];
  const contentHeight = Math.max(visibleHeight - BORDERS - 2 * padding, lineHeight);
  const lines = Math.floor(contentHeight / lineHeight);
  return { size, contentHeight, linesHeight: lines * lineHeight, lines };
}

type PlacedEvent = Pick<EventRecord, "location" | "resources">;

/** Where it is: the place that people have written down, or the room in the user's office. */
export function getEventPlace(
  { location, resources }: PlacedEvent,
  officeId: number | null | undefined,
): string | undefined {
  if (location) {
    return location;
  }
  // The fallback to the first slot applies only when no slot has the user's office. If the slot
  // found has no room in it, the result is undefined, even when others have one.
  const room = (resources.find((slot) => slot.officeId === officeId) ?? resources[0])?.resource;
  if (!room) {
    return undefined;
  }
  const { name, officeName, floor } = room;
  // Floor 0 is a real floor, so the test is against null and undefined, not for truth. The filter
  // then drops an empty office name and the `false` of a missing floor.
  const details = [
    officeName,
    (floor ?? null) !== null && Localizer.get("common", "nthFloor", { floor }),
  ].filter(Boolean);
  return details.length > 0 ? `${name} (${details.join(", ")})` : name;
}
