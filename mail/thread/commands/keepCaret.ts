/** Runs a change that may move cards: a moved text box would lose its caret, or all its focus. */
export function keepCaret(change: () => void): void {
  const focused = document.activeElement;
  const selection = getSelection();
  if (!(focused instanceof HTMLElement) || focused === document.body || !selection) {
    change();
    return;
  }
  const { anchorNode, anchorOffset, focusNode, focusOffset } = selection;
  change();
  if (!focused.isConnected) {
    return;
  }
  if (document.activeElement !== focused) {
    focused.focus({ preventScroll: true });
  }
  const isMoved = selection.anchorNode !== anchorNode || selection.anchorOffset !== anchorOffset;
  if (isMoved && anchorNode && focusNode && focused.contains(anchorNode)) {
    selection.setBaseAndExtent(anchorNode, anchorOffset, focusNode, focusOffset);
  }
}
