import { throttle } from "es-toolkit";
import type { ThreadAttachment } from "../types.ts";
import { missingPreviews } from "./missingPreviews.ts";

/** Pixels between two measurements; while the row moves faster, no preview is worth asking for. */
const MAX_SPEED = 10;
const FALLBACK_TIME = 100;
const SCROLL_INTERVAL = 10;

/** Asks for the previews that come near the visible part of the row; gives the way to stop. */
export function watchPreviews(
  row: HTMLElement,
  getAttachments: () => ThreadAttachment[],
  request: (hids: string[]) => void,
): () => void {
  // Right to left, the offset runs below zero.
  const getOffset = () => Math.abs(row.scrollLeft);
  let lastOffset = 0;
  let postponed: ReturnType<typeof setTimeout> | undefined;

  function check(speed: number): void {
    clearTimeout(postponed);
    if (speed > MAX_SPEED) {
      postponed = setTimeout(checkMoving, FALLBACK_TIME);
      return;
    }
    const missing = missingPreviews(getAttachments(), {
      offset: getOffset(),
      width: row.clientWidth,
    });
    for (const attachment of missing) {
      // On the held record itself: the mark has to outlive this row.
      attachment.loading = true;
    }
    if (missing.length) {
      request(missing.map(({ hid }) => hid));
    }
  }

  function checkMoving(): void {
    const offset = getOffset();
    const speed = Math.abs(offset - lastOffset);
    lastOffset = offset;
    check(speed);
  }

  const onScroll = throttle(checkMoving, SCROLL_INTERVAL);
  const onResize = () => check(0);
  row.addEventListener("scroll", onScroll, { passive: true });
  window.addEventListener("resize", onResize);
  check(0);

  return () => {
    row.removeEventListener("scroll", onScroll);
    window.removeEventListener("resize", onResize);
    onScroll.cancel();
    clearTimeout(postponed);
  };
}
