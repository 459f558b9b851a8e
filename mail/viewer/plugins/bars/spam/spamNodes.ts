/*
 * Takes the addresses out of links and images and puts them back later. `disable` moves attributes
 * from an element into the storage under a fresh id and writes that id on the element; `restore`
 * finds elements by this mark and looks their attributes up. Both run over the body and the folded
 * quotes with the same storage, which must not be cleared before the restoring is done.
 */
import { nextNumber } from "../../../nextNumber.ts";
import type { WidgetsEngine } from "../../../WidgetsEngine.ts";
import { changeHtmlWidgets } from "../../shared/changeHtmlWidgets.ts";
import type { AttributesBackup, Storage } from "./Storage.ts";

export const spamItemAttributeName = "data-spam-item-id";
/**
 * The picture is contained in the address itself, so showing it asks no server.
 */
export const blankImg = "data:image/gif;base64,R0lGODlhAQABAAD/ACwAAAAAAQABAAACADs=";

const XLINK = "http://www.w3.org/1999/xlink";

/** What leads or loads somewhere, by element; an image loses all it has. */
const ADDRESSES: Record<string, string[]> = {
  a: ["href", "xlink:href"],
  area: ["href"],
  source: ["srcset", "src"],
};

/** Takes the addresses of links and images away, in the body and in the folded quotes. */
export function disableSpamNodes(
  body: ParentNode,
  widgetsEngine: WidgetsEngine,
  storage: Storage,
): void {
  disable(body, storage);
  changeHtmlWidgets(widgetsEngine, (content) => disable(content, storage));
}

/** Gives back what `disableSpamNodes` took. */
export function restoreSpamNodes(
  body: ParentNode,
  widgetsEngine: WidgetsEngine,
  storage: Storage,
): void {
  restore(body, storage);
  changeHtmlWidgets(widgetsEngine, (content) => restore(content, storage));
}

function disable(root: ParentNode, storage: Storage): void {
  for (const element of root.querySelectorAll("img, a, area, picture source")) {
    // An image has no entry in `ADDRESSES`, and the undefined that results selects the default,
    // which is all of its attribute names.
    const backup = takeAttributes(element, ADDRESSES[element.localName]);
    if (element.localName === "img") {
      // Must follow the taking, or the blank picture would be saved as the image's own. An image
      // without attributes gets it as well, but no mark.
      element.setAttribute("src", blankImg);
    }
    if (backup.size > 0) {
      // For `<a href="#x" title="t">` and the number 7, the storage keeps `href` under "7", and
      // the link is left with its title and `data-spam-item-id="7"`.
      const id = String(nextNumber());
      element.setAttribute(spamItemAttributeName, id);
      storage.saveProps(id, backup);
    }
  }
}

/** Empty attributes stay: they lead nowhere. */
function takeAttributes(element: Element, names = element.getAttributeNames()): AttributesBackup {
  const backup: AttributesBackup = new Map();
  // The names are a ready list, so removing attributes on the way doesn't make the loop skip one.
  for (const name of names) {
    const value = element.getAttribute(name);
    // An attribute that the element lacks gives null and is passed over too.
    if (value) {
      backup.set(name, value);
      element.removeAttribute(name);
    }
  }
  return backup;
}

export function restore(root: ParentNode, storage: Storage): void {
  for (const element of root.querySelectorAll(`[${spamItemAttributeName}]`)) {
    // The id is read once, before the loop. An image disabled for a second time has its older mark
    // among the saved attributes, and writing that back doesn't change which attributes are
    // restored.
    for (const [name, value] of storage.loadProps(element.getAttribute(spamItemAttributeName))) {
      if (name === "xlink:href") {
        // An SVG link heeds this attribute only in the XLink namespace, which `setAttribute` would
        // not give it.
        element.setAttributeNS(XLINK, name, value);
      } else {
        // On an image this replaces the blank `src` with the saved one.
        element.setAttribute(name, value);
      }
    }
  }
}
