import type { ThreadAttachment } from "../types.ts";

/** The estimate takes every tile to be this wide and leaves out the gaps. */
const ATTACHMENT_WIDTH = 120;
/** Between two tiles; there are two before the first. */
const GAP = 8;
const MARGIN = 1.5 * ATTACHMENT_WIDTH;

/** Attachments in or near the visible part of the row whose preview nobody has asked for yet. */
export function missingPreviews(
  attachments: ThreadAttachment[],
  row: { offset: number; width: number },
): ThreadAttachment[] {
  return attachments.filter(({ hasThumbnail, loading }, index) => {
    const start = index * ATTACHMENT_WIDTH;
    // In a long row the gaps add up: by the estimate alone, what is seen at its end has gone by.
    const end = start + Math.max(MARGIN, ATTACHMENT_WIDTH + (index + 2) * GAP);
    const isNear = end > row.offset && start < row.offset + row.width + MARGIN;
    return isNear && !hasThumbnail && !loading;
  });
}
