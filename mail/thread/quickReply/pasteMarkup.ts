import DOMPurify from "dompurify";

/** Structure, links and pictures stay; the look of the place they come from does not. */
const KEPT = {
  FORBID_TAGS: "style svg math form input button select textarea audio video".split(" "),
  ALLOWED_ATTR: ["href", "src", "alt", "colspan", "rowspan", "start", "dir"],
  ALLOW_DATA_ATTR: false,
  ALLOW_ARIA_ATTR: false,
};

/** Pastes markup as part of the reply. Plain text and files are left to the web view. */
export function pasteMarkup(event: Pick<ClipboardEvent, "clipboardData" | "preventDefault">): void {
  const html = event.clipboardData?.getData("text/html");
  if (html) {
    event.preventDefault();
    // The only insertion that the web view's own undo knows.
    document.execCommand("insertHTML", false, DOMPurify.sanitize(html, KEPT).trim());
  }
}
