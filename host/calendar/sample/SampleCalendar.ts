import type { EventId } from "../../../calendar/core/events/EventData.ts";
import type { ReminderFields } from "../../../calendar/core/reminders/ReminderRecord.ts";
import type { StatusConfig } from "../../../calendar/core/runtime/AppConfigValues.ts";
import type { SettingsFields } from "../../../calendar/core/settings/SettingsRecord.ts";
import type { TodoItemData } from "../../../calendar/core/todo/TodoItemRecord.ts";
import type { TodoListFields } from "../../../calendar/core/todo/TodoListRecord.ts";
import { sampleSettings } from "../sampleConfig.ts";
import type { KeptEvent } from "./KeptEvent.ts";
import { type KeptLayer, makeLayers } from "./layers.ts";
import { makeEvents } from "./makeEvents.ts";
import { Reservations } from "./Reservations.ts";
import { DAY, HOUR, startOfDay, startOfWeek } from "./time.ts";
import { timezones } from "./timezones.ts";
import { makeTodos } from "./todos.ts";
import { WallClock } from "./WallClock.ts";

/** Somebody's real life, invented: what the played server keeps until it ends. */
export class SampleCalendar {
  readonly clock: WallClock;
  /** What requests must bear; pages with an older one ask for it. */
  ckey = "sample-key";
  /** Change it, and the pages hear of it within three minutes. */
  readonly status: StatusConfig = {
    readOnly: false,
    notifications: [],
    // Nora has not taken it yet.
    corporateLayers: [901],
    eventsToDisableAddButton: [],
    resourceValidationConfig: { 1: { criticalDiff: 10, ignoreTooSmall: false } },
    features: {
      autofit: true,
      enableStretchEventTime: true,
      highlightFreeIntervals: true,
      newYear: true,
      highlightResourceError: true,
      reachResourceSuggest: true,
    },
  };
  readonly settings: Partial<SettingsFields> = { ...sampleSettings };
  readonly layers: KeptLayer[];
  readonly events: KeptEvent[];
  readonly todoLists: TodoListFields[];
  todos: Required<TodoItemData>[];
  reminders: ReminderFields[];
  readonly reservations: Reservations;
  /** Offices in which rooms are still to be found, by event. */
  readonly bookings = new Map<number, readonly number[]>();
  /** When events were changed or deleted, by their external ids. */
  readonly changes = new Map<string, number>();
  /** The same for layers that were read anew. */
  readonly layerChanges = new Map<number, number>();
  /** Counts the changes. */
  revision = 0;
  private lastId = 9000;
  private lastStamp = 0;

  constructor(getTime: () => number) {
    this.clock = new WallClock(getTime);
    const monday = startOfWeek(this.clock.now);
    this.layers = makeLayers(getTime());
    this.events = makeEvents(monday);
    const { todoLists, todos, reminders } = makeTodos(monday, this.clock.toClock);
    this.todoLists = todoLists;
    this.todos = todos;
    this.reminders = reminders;
    this.reservations = new Reservations(getTime);
    const afternoon = startOfDay(this.clock.now) + 13 * HOUR;
    const kingfisher = {
      id: 1,
      emails: ["kingfisher@rooms.example.com"],
      start: afternoon,
      end: afternoon + HOUR,
      connectionId: "elsewhere",
      author: "hanna.keller@staff.example.com",
    };
    this.reservations.add(kingfisher, DAY);
  }

  makeId(): number {
    this.lastId += 1;
    return this.lastId;
  }

  /** Milliseconds that grow with every change, also where a test has stopped the clock. */
  stamp(): number {
    this.lastStamp = Math.max(this.clock.getTime(), this.lastStamp + 1);
    return this.lastStamp;
  }

  /** Those who look at the event hear of the change. */
  touch({ externalId }: KeptEvent): void {
    this.changes.set(externalId, this.stamp());
    this.revision += 1;
  }

  /** All events of a layer were read anew. */
  touchLayer({ id }: KeptLayer): void {
    this.layerChanges.set(id, this.stamp());
    this.revision += 1;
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

  /** Puts a changed occurrence in the place of the one that its series had. */
  part(series: KeptEvent, occurrence: KeptEvent): void {
    series.missing = [...series.missing, occurrence.instanceStart ?? occurrence.start];
    this.add(occurrence);
  }

  /** The events beside one that is being planned: it takes nobody's time from itself. */
  getOthers(id?: EventId | null): KeptEvent[] {
    const planned = this.events.find((event) => event.id === Number(id));
    return this.events.filter(({ externalId }) => externalId !== planned?.externalId);
  }

  /** In another zone events are at other times; whole days stay the same ones. */
  changeSettings(settings: Partial<SettingsFields>): void {
    Object.assign(this.settings, settings);
    const zone = timezones.find(({ id }) => id === this.settings.tz);
    const shift = typeof zone?.offset === "number" ? this.clock.moveTo(zone.offset) : 0;
    for (const event of this.events.filter(({ isAllDay }) => !isAllDay)) {
      event.start += shift;
      event.end += shift;
      event.missing = event.missing.map((start) => start + shift);
      event.instanceStart = event.instanceStart === null ? null : event.instanceStart + shift;
    }
  }
}
