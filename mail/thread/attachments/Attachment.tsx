/*
 * Draws one attachment as a tile that can be tapped and reports a tap together with the tile's
 * place in the viewport. A picture gets its preview without name and size, other types get both.
 * While the attachment is loading, a spinner lies in the tile and taps are swallowed.
 */
import { useContext, useRef } from "react";
import { events } from "../../shared/eventBus.ts";
import { VisualContext } from "../contexts.ts";
import type { ThreadAttachment } from "../types.ts";
import { label } from "../ui/spoken.ts";
import { Tappable } from "../ui/Tappable.tsx";
import { Attachment as Tile } from "./view/Attachment.tsx";

interface AttachmentProps extends ThreadAttachment {
  mid: string;
}

export function Attachment(props: AttachmentProps) {
  const { mid, hid, type, name, size, ext, preview, kovra, mimeType, loader } = props;
  const { isVoiceOverRunning } = useContext(VisualContext);
  const element = useRef<HTMLElement>(null);
  // A missing part leaves no stray comma: "Report.pdf, 2 MB", but just "Plan".
  const spokenLabel = [name, size].filter(Boolean).join(", ");

  function openAttachment(event: Event): void {
    // Comes before the check for loading, so that a tap on a busy tile doesn't reach the card
    // around it either.
    event.stopPropagation();
    event.preventDefault();
    if (!loader && element.current) {
      // Measured at the tap, since the row scrolls. The edges are picked one by one because a
      // DOMRect inherits them, and a spread would copy none.
      const { top, right, bottom, left } = element.current.getBoundingClientRect();
      const position = { top, right, bottom, left };
      events.emit("onAttachmentTap", { mid, hid, mimeType, position });
    }
  }

  return (
    <Tappable
      component="div"
      // The native application asks for the tile's place by this id.
      id={mid + hid}
      className="message-attachment"
      role="button"
      {...label(isVoiceOverRunning, "WEMU_ReactMessageAttachment", spokenLabel)}
      elementRef={element}
      onTap={openAttachment}
    >
      {type === "image" ? (
        <Tile theme="letter" image={preview} ext={ext} isKovra={kovra} />
      ) : (
        <Tile theme="letter" name={name} size={size} ext={ext} isKovra={kovra} />
      )}
      {loader && (
        <div className="loader">
          <div className="svg-loader loader-spinner" />
        </div>
      )}
    </Tappable>
  );
}
