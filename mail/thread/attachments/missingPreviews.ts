import type { ThreadAttachment } from "../types.ts";

/** The estimate takes every tile to be this wide and leaves out the gaps. */
const ATTACHMENT_WIDTH = 120;
const MARGIN = 1.5 * ATTACHMENT_WIDTH;

/** Attachments in or near the visible part of the row whose preview nobody has asked for yet. */
export function missingPreviews(
  attachments: ThreadAttachment[],
  row: { offset: number; width: number },
): ThreadAttachment[] {
  return attachments.filter(({ hasThumbnail, loading }, index) => {
    const start = index * ATTACHMENT_WIDTH;
    const isNear = start > row.offset - MARGIN && start < row.offset + row.width + MARGIN;
    return isNear && !hasThumbnail && !loading;
  });
}
