import type { QuickReplyRecord } from "../types.ts";

export interface QuickReplyProps extends QuickReplyRecord {
  mid: string;
  /** "js-qr-" and the mid: the native application finds the text box by it. */
  id: string;
  dark: boolean;
}

export function QuickReply(_props: QuickReplyProps) {
  return null;
}
