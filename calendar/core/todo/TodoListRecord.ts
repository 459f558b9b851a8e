import { Record as ImmutableRecord } from "immutable";

export interface TodoListFields {
  type: "todo-list";
  /** Begins with "draft" until the server has the list. */
  id: number | string | null;
  title: string;
  creationTs: number | null;
}

interface Fields extends TodoListFields {
  /** A draft that the server has been asked to keep. */
  isSaving: boolean;
}

export class TodoListRecord extends ImmutableRecord<Fields>({
  type: "todo-list",
  id: null,
  title: "",
  creationTs: null,
  isSaving: false,
}) {
  isDraft(): boolean {
    return String(this.id).startsWith("draft");
  }
}
