import { create } from "./create.ts";

const HIDDEN = "QuellLink-ActionCard_hidden";

const frame = create("iframe", "QuellLink-ActionCardFrame");
const closer = create("div", "QuellLink-ActionCardClose", "×");
const card = create("div", `QuellLink-ActionCard ${HIDDEN}`, closer, frame);
let opener: EventTarget | null = null;

function hide(): void {
  card.classList.add(HIDDEN);
  // The next page must not show the last one first.
  frame.removeAttribute("src");
}

const isShown = () => !card.classList.contains(HIDDEN);

/** The preview of what an action leads to, at the side of the page. */
export function toggleActionCard(event: MouseEvent, url: string): void {
  if (!card.isConnected) {
    document.body.append(card);
    closer.addEventListener("click", hide);
    document.addEventListener("click", hide);
  }
  if (event.ctrlKey || event.metaKey || event.button === 1) {
    return;
  }
  event.preventDefault();
  event.stopPropagation();
  const { currentTarget } = event;
  if (isShown() && opener === currentTarget && frame.getAttribute("src") === url) {
    hide();
    return;
  }
  if (frame.getAttribute("src") !== url) {
    frame.setAttribute("src", url);
  }
  card.classList.remove(HIDDEN);
  opener = currentTarget;
}
