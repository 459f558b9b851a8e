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
  readonly todos: Required<TodoItemData>[];
  /** When events were changed or deleted, by their external ids. */
  readonly changes = new Map<string, number>();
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
    ({ todoLists: this.todoLists, todos: this.todos } = makeTodos(monday));
    this.clearWeek(monday + 7 * EMPTY_WEEK * DAY);
    const [standUp] = this.events;
    if (standUp) {
      const changed = this.part(standUp, standUp.start + 72 * DAY);
      changed.start += HOUR;
      changed.end += HOUR;
    }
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

  /** Lets an occurrence live on apart from its series. */
  part(series: KeptEvent, instanceStart: number): KeptEvent {
    const occurrence: KeptEvent = {
      ...structuredClone(series),
      id: this.makeId(),
      repetition: null,
      missing: [],
      instanceStart,
      start: instanceStart,
      end: instanceStart + series.end - series.start,
    };
    series.missing = [...series.missing, instanceStart];
    this.events.push(occurrence);
    return occurrence;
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
