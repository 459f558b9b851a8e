import type { CardProps } from "../types.ts";

/** What a card draws from: the record, what the thread adds, and the decision on darkness. */
export interface MessageProps extends CardProps {
  canToggleDark: boolean;
  useSmartDarken: boolean;
  disableSmartDarken(): void;
}

/** An empty body is a body; a record without the field waits for one. */
export function hasBody(message: Pick<MessageProps, "body">): boolean {
  return "body" in message;
}
