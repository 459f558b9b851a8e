/** Whether there is a document to draw in. */
export function canUseDOM(): boolean {
  return typeof window !== "undefined" && typeof window.document?.createElement === "function";
}
