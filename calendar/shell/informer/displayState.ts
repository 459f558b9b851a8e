import type { Manifest, Note } from "./manifest.ts";

interface NoteState {
  /** When it was last on screen; written every second while it is. */
  lastShow?: number;
  isClosed?: boolean;
}

export interface DisplayState {
  informers: Partial<Record<string, NoteState>>;
}

const MINUTE = 60_000;
const toKey = (keyEpoch: Manifest["keyEpoch"]) => `informers_${keyEpoch}`;

export function readState(keyEpoch: Manifest["keyEpoch"]): DisplayState {
  try {
    const state = JSON.parse(localStorage.getItem(toKey(keyEpoch)) ?? "{}");
    return { ...state, informers: { ...state?.informers } };
  } catch (error) {
    console.error(error);
    return { informers: {} };
  }
}

/** What else stands in the state stays. */
export function writeNoteState(
  keyEpoch: Manifest["keyEpoch"],
  id: string,
  change: NoteState,
): void {
  const state = readState(keyEpoch);
  const informers = { ...state.informers, [id]: { ...state.informers[id], ...change } };
  try {
    localStorage.setItem(toKey(keyEpoch), JSON.stringify({ ...state, informers }));
  } catch (error) {
    console.error(error);
  }
}

/** Minutes that are no number count as none. */
const getTimeLeft = (lastShow = 0, minutes: number, now: number) =>
  Math.max(0, lastShow + MINUTE * (Number(minutes) || 0) - now);

/** How long until any note may be shown. */
export function getSlotWait({ informers }: DisplayState, interval: number, now: number): number {
  const shows = Object.values(informers).map((note) => note?.lastShow ?? 0);
  return getTimeLeft(Math.max(0, ...shows), interval, now);
}

/** The notes that may be shown, or how long until the first of them may. */
export function getDueNotes(
  { informers }: DisplayState,
  notes: readonly Note[],
  now: number,
): { due: Note[]; wait: number | undefined } {
  const open = notes
    .filter(({ id }) => !informers[id]?.isClosed)
    .map((note) => ({
      note,
      left: informers[note.id]
        ? getTimeLeft(informers[note.id]?.lastShow, note.currentInformerTimeout, now)
        : 0,
    }));
  const due = open.filter(({ left }) => left === 0).map(({ note }) => note);
  return {
    due,
    wait:
      due.length > 0 || open.length === 0 ? undefined : Math.min(...open.map(({ left }) => left)),
  };
}
