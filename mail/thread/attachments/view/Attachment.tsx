/*
 * Draws the tile of one attached file or folder. A preview picture takes the place of the name and
 * size, and a folder shows its name alone. The same wrapper props go to the plain and the
 * clickable form, so class, background and dragging don't depend on whether there is a click
 * handler.
 */
import "./attachment.css";
import type { DragEvent } from "react";
import { cssUrl } from "../../../kit/Icon/cssUrl.ts";
import { classNames } from "../../../shared/classNames.ts";
import { Clickable } from "../../ui/Clickable.tsx";
import { Badge } from "./Badge.tsx";
import { fileTypesExp } from "./fileTypes.ts";

interface AttachmentProps {
  theme?: "list" | "letter";
  /** Address of a preview picture. */
  image?: string | undefined;
  /** Extension or type word; "folder" makes a folder. */
  ext?: string | undefined;
  name?: string | undefined;
  size?: string | undefined;
  /** The file lies on the cloud drive. */
  isKovra?: boolean | undefined;
  className?: string;
  onClick?: (event: Event) => void;
  /** A drag out of the page carries this address. */
  downloadUrl?: string;
  withParanja?: boolean;
  /** The revised look with its own colours. */
  updatedAttachmentsExp?: boolean;
  attachmentExtLowercase?: boolean;
}

/**
 * Takes off the last extension only: "report.tar.gz" is shown as "report.tar".
 */
const LAST_EXTENSION = /\.[A-Za-z0-9_]+$/;

export function Attachment({ theme = "list", onClick, ...props }: AttachmentProps) {
  const { image, ext, name, size, isKovra, downloadUrl, updatedAttachmentsExp } = props;
  // A picture outranks the folder: with an image, the type word "folder" gives a preview tile
  // whose badge reads "folder".
  const isFolder = !image && ext === "folder";
  const wrapper = {
    className: classNames(
      "js-attachment-wrapper attachment",
      theme,
      props.className,
      image && "with-preview",
      updatedAttachmentsExp && "attachment_isDark",
      isFolder && "folder",
    ),
    style: image ? { backgroundImage: cssUrl(image) } : undefined,
    draggable: downloadUrl ? true : undefined,
    onDragStart: downloadUrl
      ? (event: DragEvent) => event.dataTransfer.setData("DownloadURL", downloadUrl)
      : undefined,
  };
  const shownName = name && <div className="name">{name.replace(LAST_EXTENSION, "")}</div>;
  const content = isFolder ? (
    shownName
  ) : (
    <>
      {props.withParanja && <div className="paranja" />}
      {(ext || isKovra) && (
        <Badge
          ext={ext}
          isKovra={isKovra}
          isOnPicture={Boolean(image)}
          updatedAttachmentsExp={updatedAttachmentsExp}
          attachmentExtLowercase={props.attachmentExtLowercase}
        />
      )}
      {!image && size && <div className="size">{size}</div>}
      {!image && shownName}
    </>
  );
  // Without a handler there is nothing to press, so the tile also goes without the fold that the
  // revised look adds below.
  if (!onClick) {
    return <div {...wrapper}>{content}</div>;
  }
  return (
    <Clickable {...wrapper} component="div" onClick={onClick}>
      {content}
      {updatedAttachmentsExp && !image && !isFolder && <Fold ext={ext} />}
    </Clickable>
  );
}

/**
 * The corner takes its colour from the same table as the badge of the revised look. An unknown
 * extension gives no fill attribute, which leaves the colour to the stylesheet or to SVG's
 * default.
 */
function Fold({ ext = "" }: { ext?: string | undefined }) {
  return (
    <svg
      className="attachment-fold"
      width="20"
      height="20"
      fill={fileTypesExp.EXT_BG_COLORS.get(ext.toLowerCase())}
      aria-hidden="true"
    >
      <path d="M0 0v14a6 6 0 0 0 6 6h14z" />
    </svg>
  );
}
