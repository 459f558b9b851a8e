/*
 * Finds out which colours a mail itself gives to its elements, from three sources that outdo each
 * other in turn: old attributes, style rules, inline style. Rules are matched once, when the
 * lookup is made; inline styles are read when an element is asked for, so darkenNode has to ask
 * before it rewrites that element.
 */
import type { ColourRule } from "./colourRules.ts";
import { cascade, type Declared, readStyle, styleOf } from "./declaration.ts";
import { legacyColour } from "./legacyColour.ts";

/**
 * Shared and compared by identity below, so it must never be changed.
 */
const NOTHING: Declared = {};
const MAY_HAVE_COLOUR = /color|background|border|text-shadow/i;
const TABLE_PARTS = new Set(["table", "thead", "tbody", "tfoot", "tr", "td", "th"]);

function readAttributes(element: Element): Declared {
  const { localName } = element;
  if (localName === "font") {
    const color = element.getAttribute("color");
    return color ? { color: { value: legacyColour(color) } } : NOTHING;
  }
  if (localName === "mark") {
    // Browsers paint this element so without any attribute.
    return { color: { value: "black" }, "background-color": { value: "yellow" } };
  }
  if (!TABLE_PARTS.has(localName)) {
    return NOTHING;
  }
  const ground = element.getAttribute("bgcolor");
  // Only the fact that there is a picture is passed on, not its address.
  const picture = element.getAttribute("background");
  const border = element.getAttribute("bordercolor");
  const line = border ? { value: legacyColour(border) } : undefined;
  return {
    ...(ground && { "background-color": { value: legacyColour(ground) } }),
    ...(picture && { "background-image": { value: "url()" } }),
    ...(line && {
      "border-top-color": line,
      "border-right-color": line,
      "border-bottom-color": line,
      "border-left-color": line,
    }),
  };
}

/** Tells the colours of each element below the root, the root included. */
export function declaredColours(
  root: Element,
  rules: readonly ColourRule[],
): (element: Element) => Declared {
  const ruled = new Map<Element, Declared>();
  for (const { selector, declared } of rules) {
    const matching = Array.from(root.querySelectorAll(selector));
    // querySelectorAll leaves out the root itself. Later rules win in cascade, so the weakest have
    // to come first.
    for (const element of root.matches(selector) ? [root, ...matching] : matching) {
      ruled.set(element, cascade(ruled.get(element) ?? readAttributes(element), declared));
    }
  }
  // Letters repeat the same few styles over and over.
  const inlineStyles = new Map<string, Declared>();
  return (element) => {
    const outer = ruled.get(element) ?? readAttributes(element);
    const text = element.getAttribute("style");
    if (!text || !MAY_HAVE_COLOUR.test(text) || !(element instanceof HTMLElement)) {
      return outer;
    }
    const inline = inlineStyles.get(text) ?? readStyle(styleOf(element));
    inlineStyles.set(text, inline);
    // An inline colour still loses to an important one from a rule.
    return outer === NOTHING ? inline : cascade(outer, inline);
  };
}
