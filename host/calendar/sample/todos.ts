/*
 * Builds the sample's to-do lists, their items and a few reminders around a given Monday, so that
 * some are overdue, some due soon and some done whatever the week. The tables hold days relative
 * to that Monday, and makeTodos turns them into dates. Moments go through `toClock`, because
 * sample times show a wall clock and are not real instants; due dates are plain calendar days and
 * need no such step.
 */
import type { ReminderFields } from "../../../calendar/core/reminders/ReminderRecord.ts";
import type { TodoItemData } from "../../../calendar/core/todo/TodoItemRecord.ts";
import type { TodoListFields } from "../../../calendar/core/todo/TodoListRecord.ts";
import { DAY, HOUR, toDate } from "./time.ts";

/** A title, the day on which it is due (counted from this week's Monday), and whether it is done. */
type Row = [title: string, day?: number | null, isDone?: "done"];

/**
 * The order of lists and rows is part of the data: ids, creation times and positions are derived
 * from it. Inserting a list shifts the ids of those that follow.
 */
const lists: [title: string, rows: Row[]][] = [
  [
    "Festival",
    [
      ["Print the running order", 3],
      ["Ear plugs for the children", 3],
      ["Thank the ferry company", 7],
      ["Return the borrowed lamps", 9],
      ["Count the deposit cups", -3],
      ["Insurance for the roof", -9],
      ["Choose the photographs", 11],
      ["Write to all volunteers", 12],
      ["Sketch next year's map", 45],
      ["Ask the bakery for breakfast boxes", 3],
      ["Book the piano tuner", 2, "done"],
      ["Ask the neighbours about the noise", -5, "done"],
      ["Order 400 blankets", -12, "done"],
    ],
  ],
  [
    "Home",
    [
      ["Candles and a cake for Ida", 4],
      ["New bulb for the bicycle", 2],
      ["Passport photos", 16],
      ["Call the plumber", -2],
      ["Library books", 1],
      ["Sell the small desk"],
      ["Find the tent"],
      ["Book the sleeper train", 18],
      ["Frame Emil's drawing"],
      ["Winter coats to the cellar", -20, "done"],
      ["Register Emil for the choir", -15, "done"],
    ],
  ],
  [
    "Allotment",
    [
      ["Strings for the beans", 6],
      ["Mend the water butt", 6],
      ["Swap seeds with Greta", 20],
      ["Sharpen the spade"],
      ["Paint the shed", 33],
      ["Invite the neighbours for soup", 13],
      ["New hinges for the gate", 10],
      ["Sow the peas", -40, "done"],
    ],
  ],
];

/**
 * Items point to their list by `listId`; reminders stand alone.
 */
interface Todos {
  todoLists: TodoListFields[];
  todos: Required<TodoItemData>[];
  reminders: ReminderFields[];
}

/** The name, the day counted from this week's Monday, and the hour. */
const reminderRows: [name: string, day: number, hour: number][] = [
  ["Take the cake out of the oven", 4, 17],
  ["Lock the bicycle shed", 2, 21],
  ["Ring Grandma", 6, 11],
];

/** `toClock` gives the milliseconds of the real clock. */
export function makeTodos(monday: number, toClock: (time: number) => number): Todos {
  // The first list gets id 501 and is 90 days older than the Monday, the second 502 and 89 days,
  // so later lists are younger.
  const todoLists = lists.map(([title], index) => ({
    type: "todo-list" as const,
    id: 501 + index,
    title,
    creationTs: toClock(monday - (90 - index) * DAY),
  }));
  // `501 + list` must stay in step with the ids given to the lists above. The day is tested by
  // type, since 0 is a valid day, Monday itself, and would fail a test for truthiness. With Monday
  // 8 June, day 3 is due on 11 June and day -3 on 5 June.
  const todos = lists.flatMap(([, rows], list) =>
    rows.map(([title, day, isDone], position) => ({
      type: "todo-item" as const,
      uuid: `todo-${501 + list}-${position}`,
      listId: 501 + list,
      title,
      completed: isDone === "done",
      dueDate: typeof day === "number" ? toDate(monday + day * DAY) : null,
      position,
    })),
  );
  // Day 4 and hour 17 mean Friday at 17:00 on the wall clock, which is then converted to the real
  // one.
  const reminders = reminderRows.map(([name, day, hour], index) => ({
    id: 601 + index,
    name,
    reminderDate: toClock(monday + day * DAY + hour * HOUR),
    clientId: "nira",
    channels: ["display"],
  }));
  return { todoLists, todos, reminders };
}
