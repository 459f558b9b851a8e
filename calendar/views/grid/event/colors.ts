/*
 * Works out the colours of a box from the colour of its layer, the look that follows from the
 * decision and the state that follows from its use. The table of backgrounds mixes a translucent
 * colour for look and state, which is then flattened; finished results are kept in one map for the
 * whole module. A colour that is left out of the result is simply not set on the box.
 */
import {
  darkenColor,
  flattenColorAlpha,
  lightenColor,
  setColorAlpha,
} from "../../../common/colors.ts";
import { Decision } from "../../../core/events/Decision.ts";
import type { EventRecord } from "../../../core/events/EventRecord.ts";

/** Light boxes of the month stand beside a circle in their colour, the others are filled. */
export type EventLook = "light" | "undecided" | "maybe" | "normal";
export type EventState = "quiet" | "hovered" | "active";

export interface EventColors {
  backgroundColor?: string;
  color?: string;
  borderColor?: string;
}

export function getFilledLook({ isWithoutDecision, decision }: EventRecord): EventLook {
  if (isWithoutDecision) {
    return "undecided";
  }
  return decision === Decision.MAYBE ? "maybe" : "normal";
}

export function getEventState({ isPreview, isDraft, activated, hovered }: EventRecord): EventState {
  // Comes before hovered, so an activated event stays "active" under the pointer.
  if (activated || isDraft || isPreview) {
    return "active";
  }
  return hovered ? "hovered" : "quiet";
}

const backgrounds: Record<EventLook, (color: string, state: EventState) => string | undefined> = {
  // Undefined at rest, so that the result has no backgroundColor at all.
  light: (color, state) =>
    state === "quiet" ? undefined : setColorAlpha(color, state === "hovered" ? 0.25 : 0.4),
  undecided: (color, state) => {
    if (state === "quiet") {
      return setColorAlpha("#fff", 0.8);
    }
    return state === "hovered"
      ? setColorAlpha(lightenColor(color, 90), 0.8)
      : setColorAlpha(lightenColor(color, 70), 0.9);
  },
  maybe: (color, state) => fill(color, state, 0.13),
  normal: (color, state) => fill(color, state, 0.25),
};

function fill(color: string, state: EventState, quiet: number): string {
  // "maybe" and "normal" differ only at rest, with 0.13 against 0.25.
  return setColorAlpha(color, { quiet, hovered: 0.32, active: 0.4 }[state]);
}

const known = new Map<string, EventColors>();

/** A calendar has some ten colours, so each look is worked out once. */
export function getEventColors(
  layerColor: string,
  look: EventLook,
  state: EventState,
  needsConfirmation = false,
): EventColors {
  const key = [layerColor, look, state, needsConfirmation].join();
  // Equal input gets the same object back, so callers must copy it rather than change it, as
  // GridEvent does by spreading.
  const colors = known.get(key) ?? mixColors(layerColor, look, state, needsConfirmation);
  known.set(key, colors);
  return colors;
}

function mixColors(
  layerColor: string,
  look: EventLook,
  state: EventState,
  needsConfirmation: boolean,
): EventColors {
  const background = backgrounds[look](layerColor, state);
  const colors: EventColors = {};
  if (background) {
    // As it looks on white: what lies under the box must not shine through.
    colors.backgroundColor = flattenColorAlpha(background);
  }
  // A light box gets neither text colour nor border, even if it needs confirmation.
  if (look !== "light") {
    colors.color = darkenColor(layerColor, 50);
    if (look === "undecided" || needsConfirmation) {
      colors.borderColor = setColorAlpha(layerColor, 0.4);
    }
  }
  return colors;
}
