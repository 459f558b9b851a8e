import { Record as ImmutableRecord } from "immutable";
import { DAY, parse, startOf } from "../dates/dates.ts";
import { EMPTY_TIME_STAMPS, makeTimeStamps, type TimeStamps } from "../time/timePath.ts";

/** A to-do as the server sends it and as the lists edit it. */
export interface TodoItemData {
  type?: "todo-item";
  /** A draft's begins with "draft-". */
  uuid: string;
  title?: string;
  completed?: boolean;
  listId: number | string;
  /** "YYYY-MM-DD" */
  dueDate?: string | null;
  /** Its place in the list, counted upwards. */
  position?: number | null;
}

interface Fields extends Required<TodoItemData>, TimeStamps {
  /** The day on which it is due, up to the next midnight. */
  start: number | null;
  end: number | null;
}

export class TodoItemRecord extends ImmutableRecord<Fields>({
  type: "todo-item",
  uuid: "",
  title: "",
  completed: false,
  listId: "",
  dueDate: null,
  position: null,
  start: null,
  end: null,
  ...EMPTY_TIME_STAMPS,
}) {
  constructor(data: TodoItemData | TodoItemRecord) {
    if (data instanceof TodoItemRecord) {
      // biome-ignore lint/correctness/noConstructorReturn: a record never changes, so it is its own copy
      return data;
    }
    const start = data.dueDate ? startOf(parse(data.dueDate), "day") : null;
    super({
      ...data,
      start,
      end: start === null ? null : start + DAY,
      ...(start === null ? EMPTY_TIME_STAMPS : makeTimeStamps(start)),
    });
  }

  isDraft(): boolean {
    return this.uuid.includes("draft");
  }

  /** From the first moment of the due day on. */
  isExpired(now: number): boolean {
    return !this.completed && this.start !== null && this.start < now;
  }
}
