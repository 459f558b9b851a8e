/*
 * Shapes of the requests for to-do lists, their items and reminders, as types that models.ts joins
 * into `Models`. Names with hyphens and names in camel case stand side by side, even within one
 * request, so a key has to be copied exactly.
 */
import type { ReminderFields } from "../../core/reminders/ReminderRecord.ts";
import type { TodoItemData } from "../../core/todo/TodoItemRecord.ts";
import type { TodoListFields } from "../../core/todo/TodoListRecord.ts";
import type { LocalDate } from "./eventModels.ts";

/**
 * Both 7 and "7" fit, yet `===` holds them to be different.
 */
type Id = number | string;

export interface TodoModels {
  "get-uncompleted-todo-items": {
    params: { dueFrom: LocalDate; dueTo: LocalDate };
    data: TodoItemData[];
  };
  "get-todo-sidebar": {
    params: {
      count: number;
      withReminders?: boolean;
      "next-planned"?: string;
      "next-expired"?: string;
      "next-completed"?: string;
    };
    data: {
      /**
       * Items and lists come mixed in one array, so a reader has to tell from the fields which of
       * the two an entry is.
       */
      items: (TodoItemData | TodoListFields)[];
      /** Each begins the next page of one tab; a further page has only its own. */
      nextKeys: Partial<Record<"planned" | "expired" | "completed", string>>;
      reminders?: ReminderFields[];
    };
  };
  "do-create-todo-list": {
    params: { title: string };
    data: { listId: number; creationTs: number };
  };
  "do-update-todo-list": { params: { "list-id": Id; title: string }; data: unknown };
  "do-delete-todo-list": { params: { "list-id": Id }; data: unknown };
  "do-create-todo-item": {
    params: { "list-id": Id; title: string; dueDate?: LocalDate | null | undefined };
    data: { "todo-item": { uuid: string; listId: number } };
  };
  "do-update-todo-item": {
    /**
     * Only the id is required, so a change may carry a single field. `dueDate` and `position` also
     * take null, which the type keeps apart from a field that is left out.
     */
    params: {
      "todo-id": string;
      title?: string;
      dueDate?: LocalDate | null;
      completed?: boolean;
      position?: number | null;
    };
    data: unknown;
  };
  "do-delete-todo-items": { params: { "todo-ids": string }; data: unknown };
  /** Both lists are joined by commas. */
  "do-reorder-todo-items": {
    params: { "list-id": Id; "todo-ids": string; positions: string };
    data: unknown;
  };
  "do-update-reminder": { params: ReminderFields; data: unknown };
  "do-delete-reminder": { params: { id: Id }; data: unknown };
}
