/*
 * Keeps the to-do lists, their items and the reminders of the sample calendar, and answers the
 * requests that read or change them. Handlers work directly on the arrays of the shared
 * SampleCalendar, so a change shows in the next answer. Changes to one list or item go through
 * findList or findItem, which refuse with 404 if it does not exist, while filtering handlers pass
 * over unknown ids in silence.
 */
import type { TodoItemData } from "../../../calendar/core/todo/TodoItemRecord.ts";
import type { TodoModels } from "../../../calendar/server/models/todoModels.ts";
import type { SampleCalendar } from "../sample/SampleCalendar.ts";
import { toDate } from "../sample/time.ts";
import type { Handlers } from "./Handlers.ts";
import { Refusal } from "./Refusal.ts";

type Item = Required<TodoItemData>;

/**
 * The order here is also the order in which the sidebar's items are put together.
 */
const TABS = ["planned", "expired", "completed"] as const;

/**
 * Ids reach the handlers as numbers or as text, so 7 and "7" must count as the same.
 */
const isSame = (one: number | string | null, other: number | string | null) =>
  String(one) === String(other);

/**
 * Completed wins over any date. Dates are compared as text, which works for year-month-day order;
 * an item due today is still planned, and so is one without a date.
 */
function getTab({ completed, dueDate }: Item, today: string): (typeof TABS)[number] {
  return completed ? "completed" : dueDate && dueDate < today ? "expired" : "planned";
}

/**
 * Returns the kept item itself and not a copy: the callers change the calendar by writing to it.
 */
function findItem({ todos }: SampleCalendar, id: string): Item {
  const item = todos.find(({ uuid }) => uuid === id);
  if (!item) {
    throw new Refusal({ name: "no-such-todo", status: 404 });
  }
  return item;
}

function findList({ todoLists }: SampleCalendar, id: number | string) {
  const list = todoLists.find((each) => isSame(each.id, id));
  if (!list) {
    throw new Refusal({ name: "no-such-todo-list", status: 404 });
  }
  return list;
}

export const todoHandlers: Handlers<keyof TodoModels> = {
  "get-uncompleted-todo-items": ({ dueFrom, dueTo }, { calendar }) =>
    calendar.todos.filter(
      ({ completed, dueDate }) => !completed && dueDate && dueFrom <= dueDate && dueDate <= dueTo,
    ),

  /** Every tab has pages of its own; a key is the place at which the next one begins. */
  "get-todo-sidebar": ({ count, withReminders, ...params }, { calendar }) => {
    const today = toDate(calendar.clock.now);
    // A request without keys is the first one and gets all tabs together with the lists. One with
    // keys gets only the next pages of the tabs it names, and no lists.
    const asked = TABS.filter((tab) => params[`next-${tab}`] !== undefined);
    const pages = (asked.length > 0 ? asked : TABS).map((tab) => {
      const from = Number(params[`next-${tab}`] ?? 0);
      const all = calendar.todos.filter((item) => getTab(item, today) === tab);
      // With 25 items and a count of 10, the keys are "10" and then "20"; from 20 on, 30 is not
      // below 25, so no key is sent and the client knows that the tab has ended.
      const next = from + count < all.length ? { [tab]: String(from + count) } : {};
      return { items: all.slice(from, from + count), next };
    });
    return {
      items: [
        ...(asked.length > 0 ? [] : calendar.todoLists),
        ...pages.flatMap(({ items }) => items),
      ],
      nextKeys: Object.assign({}, ...pages.map(({ next }) => next)),
      ...(withReminders ? { reminders: calendar.reminders } : {}),
    };
  },

  "do-create-todo-list": ({ title }, { calendar }) => {
    const list = { id: calendar.makeId(), creationTs: calendar.stamp() };
    calendar.todoLists.push({ type: "todo-list", title, ...list });
    return { listId: list.id, creationTs: list.creationTs };
  },

  "do-update-todo-list": ({ "list-id": id, title }, { calendar }) => {
    findList(calendar, id).title = title;
    return {};
  },

  "do-delete-todo-list": ({ "list-id": id }, { calendar }) => {
    // An unknown list is refused before splice runs, so indexOf cannot give -1 and remove the
    // wrong one. The items of the list go with it.
    calendar.todoLists.splice(calendar.todoLists.indexOf(findList(calendar, id)), 1);
    calendar.todos = calendar.todos.filter(({ listId }) => !isSame(listId, id));
    return {};
  },

  "do-create-todo-item": ({ "list-id": id, title, dueDate = null }, { calendar }) => {
    // Looking the list up first refuses an unknown id before anything is added.
    const listId = Number(findList(calendar, id).id);
    const uuid = `todo-${calendar.makeId()}`;
    const positions = calendar.todos.flatMap((item) =>
      isSame(item.listId, id) ? Number(item.position) : [],
    );
    // A new item goes to the end of its list: after positions 0 and 4 it gets 5. The -1 makes the
    // first item of an empty list start at 0.
    calendar.todos.push({
      type: "todo-item",
      uuid,
      listId,
      title,
      dueDate,
      completed: false,
      position: Math.max(-1, ...positions) + 1,
    });
    return { "todo-item": { uuid, listId } };
  },

  "do-update-todo-item": ({ "todo-id": id, ...values }, { calendar }) => {
    // Only the fields that were sent are overwritten; the others keep their values.
    Object.assign(findItem(calendar, id), values);
    return {};
  },

  "do-delete-todo-items": ({ "todo-ids": ids }, { calendar }) => {
    calendar.todos = calendar.todos.filter(({ uuid }) => !ids.split(",").includes(uuid));
    return {};
  },

  "do-reorder-todo-items": ({ "todo-ids": ids, positions }, { calendar }) => {
    // Ids and positions are two lists split by commas and matched by index: "b,a" with "0,1" puts
    // b first. An id without a position gets null.
    const places = positions.split(",").map(Number);
    ids.split(",").forEach((id, index) => {
      findItem(calendar, id).position = places[index] ?? null;
    });
    return {};
  },

  "do-update-reminder": (reminder, { calendar }) => {
    // The reminder is replaced as a whole, not merged, and keeps its place in the array.
    calendar.reminders = calendar.reminders.map((each) =>
      isSame(each.id, reminder.id) ? reminder : each,
    );
    return {};
  },

  "do-delete-reminder": ({ id }, { calendar }) => {
    calendar.reminders = calendar.reminders.filter((reminder) => !isSame(reminder.id, id));
    return {};
  },
};
