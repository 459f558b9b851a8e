import type { TodoListId, TodoPage } from "../../core/todo/actions.ts";
import type { Saga } from "../saga/effects.ts";

/** Changes of one item or list. */
interface Made {
  /** How many the server hasn't answered yet. */
  running: number;
  /** When it answered the last one. */
  end: number;
}

/** Keeps what the user has changed from the answers that were asked for before. */
export class Changes {
  private moment = 0;
  private readonly made = new Map<string, Made>();
  private readonly deletedLists = new Set<string>();

  *make(id: string, change: Saga<unknown>): Saga {
    const made = this.made.get(id) ?? { running: 0, end: 0 };
    this.made.set(id, made);
    made.running += 1;
    try {
      yield* change;
    } finally {
      this.moment += 1;
      made.running -= 1;
      made.end = this.moment;
    }
  }

  /** Its to-dos go with it, also those that were never loaded. */
  deleteList(id: TodoListId): void {
    this.deletedLists.add(String(id));
  }

  /** For an answer that is asked for now: tells which of its entries still hold when it comes. */
  watch(): (entry: TodoPage["items"][number]) => boolean {
    const start = this.moment;
    return (entry) => {
      const [id, listId] =
        entry.type === "todo-list" ? [entry.id, entry.id] : [entry.uuid, entry.listId];
      const { running, end } = this.made.get(String(id)) ?? { running: 0, end: 0 };
      return !this.deletedLists.has(String(listId)) && running === 0 && end <= start;
    };
  }
}
