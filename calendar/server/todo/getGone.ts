import type { TodoPage } from "../../core/todo/actions.ts";
import type { TodoState } from "../../core/todo/state.ts";
import type { TodoItemRecord } from "../../core/todo/TodoItemRecord.ts";
import type { TodoListRecord } from "../../core/todo/TodoListRecord.ts";

type Entry = TodoItemRecord | TodoListRecord;

const describe = (entry: TodoPage["items"][number]) =>
  JSON.stringify(
    entry.type === "todo-list"
      ? [entry.title]
      : [String(entry.listId), entry.title, entry.dueDate || null, Boolean(entry.completed)],
  );

/**
 * Drafts that the server has kept, though nobody has heard its answer: the application was closed, and
 * the next start would send them again.
 */
export function getKeptDrafts({ items: entries }: TodoPage, { lists, items }: TodoState): Entry[] {
  const kept = new Set(entries.map(describe));
  return [...items.byUuid.values(), ...lists.values()].filter(
    (entry) => entry.isDraft() && !entry.isSaving && kept.has(describe(entry)),
  );
}

/**
 * What others have deleted since the store was last filled. Only a first page that holds all open
 * to-dos tells that: whatever else it doesn't name may lie on a further one.
 */
export function getGone(
  { items: entries, nextKeys }: TodoPage,
  /** What the store held when the page was asked for. */
  { lists, items }: TodoState,
  /** False for what the user has changed since: that stays, and its list, too. */
  isTrue: (entry: Entry) => boolean,
): Entry[] {
  if (!nextKeys || nextKeys.planned || nextKeys.expired) {
    return [];
  }
  const named = new Set(
    entries.flatMap((entry) =>
      entry.type === "todo-list" ? String(entry.id) : [entry.uuid, String(entry.listId)],
    ),
  );
  const stays = (entry: Entry) =>
    entry.isDraft() ||
    !isTrue(entry) ||
    named.has(entry.type === "todo-list" ? String(entry.id) : entry.uuid);
  return [
    ...[...items.byUuid.values()].filter((item) => !item.completed && !stays(item)),
    // A list would take its drafts along.
    ...[...lists.values()].filter(
      (list) => !stays(list) && !items.byListId.get(String(list.id))?.some(stays),
    ),
  ];
}
