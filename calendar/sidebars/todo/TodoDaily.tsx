import type { TodoItemRecord } from "../../core/todo/TodoItemRecord.ts";

export interface TodoDailyProps {
  items: readonly TodoItemRecord[];
  /** The day, in milliseconds. */
  timestamp: number;
  readOnly: boolean;
  close(): void;
}

/** The to-dos of one day, in the grid's popup. */
export function TodoDaily(_: TodoDailyProps) {
  return null;
}
