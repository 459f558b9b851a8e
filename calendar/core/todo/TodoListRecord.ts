import { Record as ImmutableRecord } from "immutable";

export interface TodoListFields {
  type: "todo-list";
  /** "draft" while the list is being named. */
  id: number | string | null;
  title: string;
  creationTs: number | null;
}

export class TodoListRecord extends ImmutableRecord<TodoListFields>({
  type: "todo-list",
  id: null,
  title: "",
  creationTs: null,
}) {
  isDraft(): boolean {
    return this.id === "draft";
  }
}
