const ID = "overflowScrollingStyle";

export function addScrollingStyle(): void {
  const style = document.createElement("style");
  style.type = "text/css";
  style.id = ID;
  style.textContent = ".message-attachments, body { -webkit-overflow-scrolling: touch; }";
  document.head.append(style);
}

/** Removes one element, the template's own first. */
export function removeScrollingStyle(): void {
  document.getElementById(ID)?.remove();
}
