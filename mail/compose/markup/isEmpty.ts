/** Seen without holding any text. */
const PICTURES =
  "img, video, audio, canvas, svg, object, iframe, hr, input, textarea, select, button, " +
  '[background], [style*="url("]';

export function isEmpty(element: HTMLElement): boolean {
  return (
    // biome-ignore lint/performance/useDomNodeTextContent: counts what is seen, such as a cell
    element.innerText === "" &&
    // Styles and hidden texts belong to the mail.
    !element.textContent?.trim() &&
    !element.matches(PICTURES) &&
    !element.querySelector(PICTURES)
  );
}
