/*
 * Prepares the quotations of a mail body to be drawn as widgets. Each non-empty outermost
 * blockquote is wrapped in a new div with a widget id, and it and its nested quotes are registered
 * in the storage with their parents and author lines. The stack that finds the parents relies on
 * nested quotes coming in document order. The storage is handed the live elements, so they are
 * emptied only after it has finished.
 */
import { isChild } from "../../dom.ts";
import {
  isBlockquote,
  isEmptyElement,
  isRootQuote,
  traverseDOMDepthFirst,
} from "../shared/nodes.ts";
import { getQuoteMeta } from "./author/getQuoteMeta.ts";
import { removeBlankLinesBefore } from "./blankLines.ts";
import { removeBreaksAdjacentToQuote } from "./removeBreaksAdjacentToQuote.ts";
import type { Storage } from "./Storage.ts";

/**
 * Puts every outermost quotation of the body into a container of its own and registers what is
 * quoted in it. Afterwards the body holds the emptied quotations; the storage has the rest.
 */
export function registerQuotes(
  body: ParentNode,
  storage: Storage,
  registerWidget: (container: Element) => string,
): void {
  const roots = [...body.querySelectorAll("blockquote")].filter(isRootQuote);
  const registered = roots.filter((root, index) => {
    if (isEmptyElement(root)) {
      return false;
    }
    const container = root.ownerDocument.createElement("div");
    root.parentNode?.replaceChild(container, root);
    container.appendChild(root);
    // The last root can't be torn, as no later one could carry on its text.
    initRootQuote(root, registerWidget(container), storage, index < roots.length - 1);
    removeBlankLinesBefore(container);
    return true;
  });
  storage.finishQuoteProcessing();
  for (const root of registered) {
    root.textContent = "";
  }
}

function initRootQuote(root: Element, widgetId: string, storage: Storage, canBeTorn: boolean) {
  removeBreaksAdjacentToQuote(root);
  const rootQuoteId = storage.registerRootQuote(root, widgetId);
  storage.setQuoteMeta(rootQuoteId, getQuoteMeta(root));

  const open: { quote: Node; id: string }[] = [{ quote: root, id: rootQuoteId }];
  const registerChild = (quote: Element) => {
    // Quotes that have ended leave the stack until the top one holds the new quote: with B and
    // then C side by side in A, C drops B and gets A as its parent.
    let parent = open[open.length - 1];
    while (parent && !isChild(parent.quote, quote)) {
      open.pop();
      parent = open[open.length - 1];
    }
    const id = storage.registerChildQuote(quote, {
      rootQuoteId,
      parentQuoteId: parent?.id ?? rootQuoteId,
      isTorn: canBeTorn && isLastContentfulChild(quote, root),
    });
    storage.setQuoteMeta(id, getQuoteMeta(quote));
    open.push({ quote, id });
  };
  traverseDOMDepthFirst(root, isBlockquote, (node) => {
    if (node !== root && isBlockquote(node)) {
      registerChild(node);
    }
  });
}

/** Whether nothing follows the child up to the end of the given element above it. */
export function isLastContentfulChild(child: Element, parent: Element): boolean {
  // Looks at what follows on each level while climbing to the parent. If the child ends a div and
  // text follows that div, the climb reaches the div, finds the text and gives false.
  let node: Node | null = child;
  while (node && node !== parent) {
    if (node.nextSibling) {
      node = node.nextSibling;
      if (!isEmptyElement(node)) {
        return false;
      }
    } else {
      node = node.parentElement;
    }
  }
  return true;
}
