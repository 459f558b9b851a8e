import type { ThreadRecipient } from "../types.ts";

export interface BodyProps {
  mid: string;
  /** The prepared markup. */
  body: string;
  isDark: boolean;
  useSmartDarken: boolean;
  disableSmartDarken(): void;
  from: ThreadRecipient[] | undefined;
}

export function Body(_props: BodyProps) {
  return null;
}
