/**
 * Gives the selection's first range, a caret included, or undefined without one.
 */
export function getSelectedRange(): Range | undefined {
  const selection = window.getSelection();
  return selection?.rangeCount ? selection.getRangeAt(0) : undefined;
}
