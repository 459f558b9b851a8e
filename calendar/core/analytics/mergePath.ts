import { own } from "../own.ts";

/** Names that lead to a value, then the value: two entries at least. */
export type MetricPath = readonly unknown[];

export interface MetricRecord {
  [name: string]: unknown;
}

/** Puts a path into the record. What meets under one name adds up, or becomes a list. */
export function mergePath(record: MetricRecord, path: MetricPath): void {
  const names = path.slice(0, -2).map(String);
  const key = String(path[path.length - 2]);
  const value = path[path.length - 1];
  let place = record;
  for (const name of names) {
    place = enter(place, name);
  }
  const present = own(place, key);
  if (present === undefined) {
    place[key] = value;
  } else if (Array.isArray(present)) {
    present.push(value);
  } else if (typeof present === "number" && typeof value === "number") {
    place[key] = present + value;
  } else {
    place[key] = [present, value];
  }
}

/** The record under the name; beside a plain value it is a new one in a list. */
function enter(place: MetricRecord, name: string): MetricRecord {
  const present = own(place, name);
  if (isRecord(present)) {
    return present;
  }
  const inner: MetricRecord = {};
  if (present === undefined) {
    place[name] = inner;
  } else {
    place[name] = [...(Array.isArray(present) ? present : [present]), inner];
  }
  return inner;
}

const isRecord = (value: unknown): value is MetricRecord =>
  typeof value === "object" && value !== null && !Array.isArray(value);
