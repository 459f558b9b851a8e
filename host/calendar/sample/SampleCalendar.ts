import type { EventId } from "../../../calendar/core/events/EventData.ts";
import type { ReminderFields } from "../../../calendar/core/reminders/ReminderRecord.ts";
import type { StatusConfig } from "../../../calendar/core/runtime/AppConfigValues.ts";
import type { SettingsFields } from "../../../calendar/core/settings/SettingsRecord.ts";
import type { TodoItemData } from "../../../calendar/core/todo/TodoItemRecord.ts";
import type { TodoListFields } from "../../../calendar/core/todo/TodoListRecord.ts";
import { sampleSettings, sampleZone } from "../sampleConfig.ts";
import { colleagues } from "./colleagues.ts";
import { home } from "./home.ts";
import type { KeptEvent } from "./KeptEvent.ts";
import { type KeptLayer, makeLayers } from "./layers.ts";
import { getOccurrences } from "./occurrences.ts";
import { sow } from "./sow.ts";
import {
  DAY,
  fromText,
  HOUR,
  MINUTE,
  overlaps,
  type Span,
  startOfDay,
  startOfWeek,
} from "./time.ts";
import { timezones } from "./timezones.ts";
import { makeTodos } from "./todos.ts";
import { work } from "./work.ts";

/** Weeks from now on which nothing repeats. */
const EMPTY_WEEK = 3;

/** Holds rooms while a form is open. */
export interface Reservation extends Span {
  id: number;
  emails: readonly string[];
  /** Of the page that asked. */
  connectionId: string | undefined;
  author: string;
  /** When it ends by itself, in milliseconds of the real clock. */
  until: number;
}

/** Somebody's real life, invented: what the played server keeps until it ends. */
export class SampleCalendar {
  readonly settings: Partial<SettingsFields> = { ...sampleSettings };
  /** Change it, and the pages hear of it in three minutes. */
  readonly status: StatusConfig = {
    readOnly: false,
    notifications: [],
    corporateLayers: [],
    eventsToDisableAddButton: [],
    resourceValidationConfig: { 1: { criticalDiff: 10, ignoreTooSmall: false } },
    features: {
      autofit: true,
      highlightFreeIntervals: true,
      highlightResourceError: true,
      reachResourceSuggest: true,
    },
  };
  /** What requests must bear; pages with an older one ask for it. */
  ckey = "sample-key";
  readonly layers: KeptLayer[];
  readonly events: KeptEvent[];
  readonly todoLists: TodoListFields[];
  todos: Required<TodoItemData>[];
  reminders: ReminderFields[];
  /** When events were changed or deleted, by their external ids. */
  readonly changes = new Map<string, number>();
  /** The same for layers that were read anew. */
  readonly layerChanges = new Map<number, number>();
  /** Offices in which rooms are still to be found, by event. */
  readonly bookings = new Map<number, readonly number[]>();
  reservations: Reservation[];
  /** Counts the changes. */
  revision = 0;
  private offset = sampleZone.timezoneOffset;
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
    const { todoLists, todos, reminders } = makeTodos(monday, this.toClock);
    this.todoLists = todoLists;
    this.todos = todos;
    this.reminders = reminders;
    const afternoon = startOfDay(this.now) + 13 * HOUR;
    this.reservations = [
      {
        id: 1,
        emails: ["kingfisher@rooms.example.com"],
        start: afternoon,
        end: afternoon + HOUR,
        connectionId: "elsewhere",
        author: "hanna.keller@staff.example.com",
        until: Number.POSITIVE_INFINITY,
      },
    ];
    this.clearWeek(monday + 7 * EMPTY_WEEK * DAY);
    this.moveStandUp(monday + 2 * DAY);
  }

  /** What the clock on the wall shows. */
  get now(): number {
    return this.fromClock(this.getTime());
  }

  readonly fromClock = (time: number) => time - this.offset * MINUTE;
  readonly toClock = (time: number) => time + this.offset * MINUTE;

  /** The pages send milliseconds of the real clock, their digits, or local texts. */
  read(moment: number | string): number {
    return /^-?\d+$/.test(String(moment))
      ? this.fromClock(Number(moment))
      : fromText(String(moment));
  }

  /** She goes where another clock hangs on the wall; whole days stay the same ones. */
  private moveTo(offset: number): void {
    const shift = (this.offset - offset) * MINUTE;
    this.offset = offset;
    for (const event of this.events.filter(({ isAllDay }) => !isAllDay)) {
      event.start += shift;
      event.end += shift;
      event.missing = event.missing.map((start) => start + shift);
      event.instanceStart = event.instanceStart === null ? null : event.instanceStart + shift;
    }
  }

  changeSettings(settings: Partial<SettingsFields>): void {
    Object.assign(this.settings, settings);
    const { offset } = timezones.find(({ id }) => id === this.settings.tz) ?? {};
    this.moveTo(offset ?? this.offset);
  }

  /** The events beside one that is being planned: it takes nobody's time from itself. */
  getOthers(id?: EventId | null): KeptEvent[] {
    const planned = this.events.find((event) => event.id === Number(id));
    return this.events.filter(({ externalId }) => externalId !== planned?.externalId);
  }

  /** Rooms that somebody else is just choosing. */
  getReservations(email: string, span: Span, connectionId?: string): Reservation[] {
    return this.reservations.filter(
      (each) =>
        each.connectionId !== connectionId &&
        each.emails.includes(email) &&
        each.until > this.getTime() &&
        overlaps(each, span),
    );
  }

  /** What the same form held before is free again. */
  reserve(reservation: Omit<Reservation, "until">, length: number): void {
    this.free(reservation.id);
    this.reservations.push({ ...reservation, until: this.getTime() + length });
  }

  free(reservationId: number): void {
    this.reservations = this.reservations.filter(({ id }) => id !== reservationId);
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
