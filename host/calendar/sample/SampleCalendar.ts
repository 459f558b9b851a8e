import type { ReminderFields } from "../../../calendar/core/reminders/ReminderRecord.ts";
import type { SettingsFields } from "../../../calendar/core/settings/SettingsRecord.ts";
import type { TodoItemData } from "../../../calendar/core/todo/TodoItemRecord.ts";
import type { TodoListFields } from "../../../calendar/core/todo/TodoListRecord.ts";
import { sampleSettings } from "../sampleConfig.ts";
import { colleagues } from "./colleagues.ts";
import { home } from "./home.ts";
import type { KeptEvent } from "./KeptEvent.ts";
import { type KeptLayer, makeLayers } from "./layers.ts";
import { getOccurrences } from "./occurrences.ts";
import { sow } from "./sow.ts";
import { DAY, fromClock, HOUR, startOfWeek } from "./time.ts";
import { makeTodos } from "./todos.ts";
import { work } from "./work.ts";

/** Weeks from now on which nothing repeats. */
const EMPTY_WEEK = 3;

/** Somebody's real life, invented: what the played server keeps until it ends. */
export class SampleCalendar {
  readonly settings: Partial<SettingsFields> = { ...sampleSettings };
  readonly layers: KeptLayer[];
  readonly events: KeptEvent[];
  readonly todoLists: TodoListFields[];
  todos: Required<TodoItemData>[];
  reminders: ReminderFields[];
  /** When events were changed or deleted, by their external ids. */
  readonly changes = new Map<string, number>();
  /** When all events of a layer were read anew. */
  readonly layerChanges = new Map<number, number>();
  /** Offices in which rooms are still to be found, by event. */
  readonly bookings = new Map<number, readonly number[]>();
  private lastId = 9000;
  private lastStamp = 0;

  constructor(private readonly getTime: () => number) {
    const monday = startOfWeek(this.now);
    this.layers = makeLayers(getTime());
    this.events = [
      ...sow(work, monday, 1001),
      ...sow(home, monday, 2001),
      ...sow(colleagues, monday, 3001),
    ];
    const { todoLists, todos, reminders } = makeTodos(monday);
    this.todoLists = todoLists;
    this.todos = todos;
    this.reminders = reminders;
    this.clearWeek(monday + 7 * EMPTY_WEEK * DAY);
    this.moveStandUp(monday + 2 * DAY);
  }

  /** What the clock on the wall shows. */
  get now(): number {
    return fromClock(this.getTime());
  }

  makeId(): number {
    this.lastId += 1;
    return this.lastId;
  }

  /** Milliseconds that grow with every change, also where a test has stopped the clock. */
  stamp(): number {
    this.lastStamp = Math.max(this.getTime(), this.lastStamp + 1);
    return this.lastStamp;
  }

  /** Those who look at the event hear of the change. */
  touch({ externalId }: KeptEvent): void {
    this.changes.set(externalId, this.stamp());
  }

  add(event: KeptEvent): void {
    this.events.push(event);
    this.touch(event);
  }

  remove(events: readonly KeptEvent[]): void {
    for (const event of events) {
      this.events.splice(this.events.indexOf(event), 1);
      this.touch(event);
    }
  }

  /** An occurrence that is to live on apart from its series, which doesn't know of it yet. */
  copyOccurrence(series: KeptEvent, instanceStart: number): KeptEvent {
    return {
      ...structuredClone(series),
      id: this.makeId(),
      repetition: null,
      missing: [],
      instanceStart,
      start: instanceStart,
      end: instanceStart + series.end - series.start,
    };
  }

  /** Puts a changed occurrence in the place of the one that its series had. */
  part(series: KeptEvent, occurrence: KeptEvent): void {
    series.missing = [...series.missing, occurrence.instanceStart ?? occurrence.start];
    this.add(occurrence);
  }

  /** On one day it is an hour later. */
  private moveStandUp(day: number): void {
    const [standUp] = this.events;
    const [usual] = standUp ? getOccurrences(standUp, { start: day, end: day + DAY }) : [];
    if (standUp && usual) {
      const { start, end } = usual;
      const later = { start: start + HOUR, end: end + HOUR };
      this.part(standUp, { ...this.copyOccurrence(standUp, start), ...later });
    }
  }

  private clearWeek(monday: number): void {
    for (const event of this.events) {
      if (event.repetition && event.layerIds.length > 0) {
        const span = { start: monday, end: monday + 7 * DAY };
        event.missing = getOccurrences(event, span).map(({ start }) => start);
      }
    }
  }
}
