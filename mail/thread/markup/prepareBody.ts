import { parseInertly } from "../../shared/cleanMail.ts";
import { cleanMarkup } from "./cleanMarkup.ts";
import { keepPageLook } from "./pageLook.ts";

const MAX_LINKS_LEN = 60;

/** What both body renderers show: the message's markup made safe, its styles held to its card. */
export function prepareBody(body: string | undefined, mid: string): string {
  return messageprocess(toDomElement(body), mid);
}

export function toDomElement(text = ""): HTMLElement {
  const markup = text.trim();
  const mail = parseInertly(markup);
  keepPageLook(mail, markup);
  return mail;
}

export function messageprocess(container: HTMLElement, mid: string): string {
  return cleanMarkup(preprocessWmiCall(preprocessLinks(container)), mid);
}

export function preprocessLinks(container: HTMLElement): HTMLElement {
  container.querySelectorAll("a").forEach(cropLongLinks);
  return container;
}

/** Long addresses would widen the mail, and narrow screens would show it smaller. */
function cropLongLinks(link: HTMLElement): void {
  const text = link.textContent ?? "";
  if (!link.firstElementChild && text.length > MAX_LINKS_LEN && /^https?:\/\//.test(text)) {
    link.textContent = `${text.slice(0, MAX_LINKS_LEN)}…`;
  }
}

export function preprocessWmiCall(container: HTMLElement): HTMLElement {
  // The fields of a form may hide its methods, and no number is marked by one.
  for (const mark of container.querySelectorAll(".wmi-callto:not(form)")) {
    const link = container.ownerDocument.createElement("a");
    link.innerHTML = mark.innerHTML;
    link.setAttribute("href", `tel:${(mark.textContent ?? "").replace(/\s/g, " ")}`);
    mark.replaceWith(link);
  }
  return container;
}
