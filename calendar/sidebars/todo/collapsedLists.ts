import type { TodoListId } from "../../core/todo/actions.ts";
import type { ListTab } from "./tabs.ts";

/*
 * The setting that keeps which lists are collapsed, each tab for itself: "12_all,12_expired".
 */

export const getCollapsedKey = (listId: TodoListId, { name }: ListTab) => `${listId}_${name}`;

export const isCollapsed = (setting: string, key: string) => setting.split(",").includes(key);

export const collapse = (setting: string, key: string) => `${setting},${key}`;

/** Takes out every key that holds this one: a list's bare id stands for all its tabs. */
export const expand = (setting: string, key: string) =>
  setting
    .split(",")
    .filter((each) => !each.includes(key))
    .join();
