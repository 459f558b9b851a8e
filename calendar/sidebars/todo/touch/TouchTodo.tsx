export interface TouchTodoProps {
  /** Missing on the page that shows nothing else. */
  close?: (() => void) | undefined;
  initialTab?: string | undefined;
  /** Begins the paths of what is counted. */
  client?: string | undefined;
  withReminders?: boolean | undefined;
}

/** The to-do lists, on a phone. */
export function TouchTodo(_: TouchTodoProps) {
  return null;
}

export default TouchTodo;
