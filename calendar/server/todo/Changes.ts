import type { TodoListId, TodoPage } from "../../core/todo/actions.ts";
import type { Saga } from "../saga/effects.ts";

/** Keeps what the user has changed from the answers that were asked for before. */
export class Changes {
  private moment = 0;
  /** By item or list, when the server had its last change. */
  private readonly made = new Map<string, number>();
  private readonly deletedLists = new Set<string>();

  *make(id: string, change: Saga<unknown>): Saga {
    this.made.set(id, Number.POSITIVE_INFINITY);
    try {
      yield* change;
    } finally {
      this.moment += 1;
      this.made.set(id, this.moment);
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
      return !this.deletedLists.has(String(listId)) && (this.made.get(String(id)) ?? 0) <= start;
    };
  }
}
