/*
 * Shows a message's attachments as a row with buttons for all of them, and asks for previews as
 * tiles come near the visible part. The watcher lives as long as the row does and reads the
 * current list through a ref, so new attachments don't restart it. Taps on the buttons and
 * requests for previews leave through the event bus, marked with the mid.
 */
import { useContext, useLayoutEffect, useRef } from "react";
import { events } from "../../shared/eventBus.ts";
import { VisualContext } from "../contexts.ts";
import { jsI18n } from "../strings.ts";
import type { ThreadAttachment } from "../types.ts";
import { label } from "../ui/spoken.ts";
import { Attachment } from "./Attachment.tsx";
import { Attachments as AttachmentsView } from "./view/Attachments.tsx";
import { watchPreviews } from "./watchPreviews.ts";

export interface AttachmentsProps {
  mid: string;
  attachments: ThreadAttachment[];
  attachmentsSize: string | undefined;
  attachmentsCount: number | string | undefined;
  isLoading: boolean;
}

export function Attachments({
  mid,
  attachments,
  attachmentsSize,
  attachmentsCount,
  isLoading,
}: AttachmentsProps) {
  const { isVoiceOverRunning, showKovraButton, showDownloadButton } = useContext(VisualContext);
  const row = useRef<HTMLDivElement>(null);
  const held = useRef(attachments);
  // Renewed at each drawing. The watcher's callback would otherwise go on reading the list from
  // the time it was started.
  held.current = attachments;

  // The row may appear long after the card: the native application can send attachments later.
  const hasRow = attachments.length > 0;
  // Runs once the row is in the document and its ref is set. It depends on hasRow, not on the
  // list, so it starts when the first attachments come and stops when the last are gone.
  useLayoutEffect(() => {
    if (hasRow && row.current) {
      return watchPreviews(
        row.current,
        () => held.current,
        (hids) => events.emit("requestAttachPreview", mid, hids),
      );
    }
  }, [hasRow, mid]);

  // Has to stay below the hooks, which React needs in the same order at every drawing, also when
  // there is no row.
  if (!hasRow) {
    return null;
  }
  // Makes the handler for one button. Where the context doesn't allow a button, the view gets
  // undefined instead of a handler.
  const report = (name: "onDownload" | "onSaveToKovra") => (event: Event) => {
    event.preventDefault();
    events.emit(name, { mid });
  };
  return (
    <div {...label(isVoiceOverRunning, "WEMU_ReactMessageAttachmentsContainer")}>
      <AttachmentsView
        className="message-attachments"
        items={row}
        size={attachmentsSize}
        count={attachmentsCount}
        isLoading={isLoading}
        isVoiceOverRunning={isVoiceOverRunning}
        downloadLabel={jsI18n("download")}
        saveToKovraLabel={jsI18n("saveToKovraButton")}
        blockLabel={jsI18n("attachmentsLabel")}
        onDownload={showDownloadButton ? report("onDownload") : undefined}
        onSaveToKovra={showKovraButton ? report("onSaveToKovra") : undefined}
      >
        {attachments.map((attachment, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the native side may repeat ids, and the list keeps its order
          <Attachment key={index} mid={mid} {...attachment} />
        ))}
      </AttachmentsView>
    </div>
  );
}
