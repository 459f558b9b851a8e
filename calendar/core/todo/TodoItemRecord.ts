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
  /** A draft that the server has been asked to keep. */
  isSaving: boolean;
  /** The day on which it is due, up to the next midnight. */
  start: number | null;
  end: number | null;
}

function derive(data: TodoItemData): Partial<Fields> {
  const start = data.dueDate ? startOf(parse(data.dueDate), "day") : null;
  return {
    ...data,
    start,
    end: start === null ? null : start + DAY,
    ...(start === null ? EMPTY_TIME_STAMPS : makeTimeStamps(start)),
  };
}

export class TodoItemRecord extends ImmutableRecord<Fields>({
  type: "todo-item",
  uuid: "",
  title: "",
  completed: false,
  listId: "",
  dueDate: null,
  position: null,
  isSaving: false,
  start: null,
  end: null,
  ...EMPTY_TIME_STAMPS,
}) {
  /** A record is its own copy. */
  constructor(data: TodoItemData | TodoItemRecord) {
    super(data instanceof TodoItemRecord ? data : derive(data));
  }

  isDraft(): boolean {
    return this.uuid.includes("draft");
  }

  /** From the first moment of the due day on. */
  isExpired(now: number): boolean {
    return !this.completed && this.start !== null && this.start < now;
  }
}
