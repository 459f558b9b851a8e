/** Whether the text was copied. */
export function copyToClipboard(text: string): boolean {
  const focused = document.activeElement;
  const input = document.createElement("input");
  input.value = text;
  input.readOnly = true;
  // In sight of the browser, else it scrolls there.
  input.style.cssText = "position: fixed; top: 0; left: 0; opacity: 0";
  try {
    document.body.append(input);
    input.select();
    return document.execCommand("copy");
  } catch {
    return false;
  } finally {
    input.remove();
    if (focused instanceof HTMLElement) {
      focused.focus({ preventScroll: true });
    }
  }
}
