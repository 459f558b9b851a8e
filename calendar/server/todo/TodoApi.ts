/*
 * Turns operations on to-dos and their lists into named requests of the model client. Ids come as
 * separate arguments and are written here under the server's own keys. Most changes share one set
 * of options that decides whether they may outlive the page.
 */
import type { TodoListId } from "../../core/todo/actions.ts";
import type { ModelClient } from "../models/ModelClient.ts";
import type { ModelName, ModelParams } from "../models/models.ts";
import { getChangeOptions } from "./getChangeOptions.ts";

/** Entries that come in one answer. */
const PAGE_SIZE = 20;

/**
 * Leaves out what the methods fill in themselves. They spread `params` last, so a key of the same
 * name would replace the id or the count.
 */
type Fields<Name extends ModelName> = Omit<ModelParams<Name>, "list-id" | "todo-id" | "count">;

/** The server's operations on to-dos and their lists. */
export class TodoApi {
  /**
   * Worked out once for each instance, from the host at that time.
   */
  private readonly change = getChangeOptions();

  constructor(private readonly api: ModelClient) {}

  getUncompletedItems(due: ModelParams<"get-uncompleted-todo-items">) {
    return this.api.ask("get-uncompleted-todo-items", due);
  }

  getSidebarItems(params: Fields<"get-todo-sidebar">) {
    return this.api.ask("get-todo-sidebar", { count: PAGE_SIZE, ...params });
  }

  createList(params: Fields<"do-create-todo-list">) {
    return this.api.ask("do-create-todo-list", params, this.change);
  }

  editList(listId: TodoListId, params: Fields<"do-update-todo-list">) {
    return this.api.ask("do-update-todo-list", { "list-id": listId, ...params }, this.change);
  }

  deleteList(listId: TodoListId) {
    return this.api.ask("do-delete-todo-list", { "list-id": listId }, this.change);
  }

  createItem(listId: TodoListId, params: Fields<"do-create-todo-item">) {
    return this.api.ask("do-create-todo-item", { "list-id": listId, ...params }, this.change);
  }

  editItem(itemId: string, params: Fields<"do-update-todo-item">) {
    return this.api.ask("do-update-todo-item", { "todo-id": itemId, ...params }, this.change);
  }

  deleteItem(itemId: string) {
    // The server's key is plural, but a single id is sent here.
    return this.api.ask("do-delete-todo-items", { "todo-ids": itemId }, this.change);
  }

  reorderItems({
    listId,
    itemsIds,
    positions,
  }: {
    listId: TodoListId;
    /**
     * Ids joined by commas, with `positions` joined in the same order: the first position belongs
     * to the first id.
     */
    itemsIds: string;
    positions: string;
  }) {
    return this.api.ask("do-reorder-todo-items", {
      "list-id": listId,
      "todo-ids": itemsIds,
      positions,
    });
  }
}
