import type { ThreadAttachment } from "../types.ts";

export interface AttachmentsProps {
  mid: string;
  attachments: ThreadAttachment[];
  attachmentsSize: string | undefined;
  attachmentsCount: number | string | undefined;
  isLoading: boolean;
}

export function Attachments(_props: AttachmentsProps) {
  return null;
}
