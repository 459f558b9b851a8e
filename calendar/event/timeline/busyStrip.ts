import { HOUR, MINUTE } from "../../core/dates/dates.ts";
import type { BusyInterval, Interval, TimelineResource } from "./types.ts";

const SLOT = 5;
const SLOTS = Array.from({ length: 60 / SLOT }, (_, place) => place * SLOT);

/** In minutes of the hour; nothing outside it. */
function getPieces(intervals: readonly BusyInterval[], hour: number): Interval[] {
  return intervals
    .filter(({ isReservation, start, end }) => !isReservation && start < hour + HOUR && end > hour)
    .map(({ start, end }) => ({
      start: Math.max(Math.floor((start - hour) / MINUTE), 0),
      end: Math.min(Math.floor((end - hour) / MINUTE), 60),
    }));
}

/** Covers the slot or lies within it: what only reaches into it doesn't count. */
const takesSlot = ({ start, end }: Interval, slot: number) =>
  (start <= slot && end >= slot + SLOT) || (start >= slot && end <= slot + SLOT);

function getColour(free: number, all: number): string {
  if (10 * free >= 9 * all) {
    return "transparent";
  }
  return 2 * free > all ? "rgba(232, 99, 100, 0.5)" : "rgb(232, 99, 100)";
}

/** Tells by colour how many are busy in the hour that begins at `hour`: a gradient of CSS. */
export function busyStrip(resources: readonly TimelineResource[], hour: number): string {
  const rows = resources.map(({ intervals = [] }) => getPieces(intervals, hour));
  const runs: { colour: string; start: number; end: number }[] = [];
  for (const slot of SLOTS) {
    const free = rows.filter((pieces) => !pieces.some((piece) => takesSlot(piece, slot))).length;
    const colour = getColour(free, rows.length);
    const last = runs.at(-1);
    if (last?.colour === colour) {
      last.end = slot + SLOT;
    } else {
      runs.push({ colour, start: slot, end: slot + SLOT });
    }
  }
  const stops = runs.map(
    ({ colour, start, end }) => `${colour} ${start / 0.6}%, ${colour} ${end / 0.6}%`,
  );
  return `linear-gradient(to right, ${stops.join(", ")})`;
}
