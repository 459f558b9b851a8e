import type { TodoModels } from "../../../calendar/server/models/todoModels.ts";
import type { Handlers } from "./Handlers.ts";

export const todoHandlers: Handlers<Extract<keyof TodoModels, "get-uncompleted-todo-items">> = {
  "get-uncompleted-todo-items": ({ dueFrom, dueTo }, { calendar }) =>
    calendar.todos.filter(
      ({ completed, dueDate }) => !completed && dueDate && dueFrom <= dueDate && dueDate <= dueTo,
    ),
};
