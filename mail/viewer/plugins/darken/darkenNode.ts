import { type ColourRule, readColourRules } from "./colourRules.ts";
import type { Write } from "./darkenBackground.ts";
import { darkenElement } from "./darkenElement.ts";
import { styleOf } from "./declaration.ts";
import { declaredColours } from "./declaredColours.ts";
import { pageSurroundings, type Surroundings } from "./surroundings.ts";

export interface DarkenOptions {
  /** The dark ground that lies behind the element: red, green, blue. */
  defaultBg: readonly [number, number, number];
  /** Called before an element's inline style changes for the first time. */
  onRewrite?: (element: HTMLElement) => void;
  /** Elements that are left alone, with all they hold. */
  except?: ReadonlySet<Element>;
  /** What the mail's style elements say, when not all of them lie within the element. */
  rules?: readonly ColourRule[];
}

/**
 * Rewrites the colours of the element's content in place, so that it reads well on a dark ground:
 * each text by what really lies behind it. The element itself has the page's colours.
 */
export function darkenNode(root: Element, options: DarkenOptions): void {
  const { onRewrite, except, rules = readColourRules(root.querySelectorAll("style")) } = options;
  const [r, g, b] = options.defaultBg;
  const page = { r, g, b };
  const coloursOf = declaredColours(root, rules);
  const insideOf = new Map<Element, Surroundings>();

  const darken = (element: Element, outside: Surroundings) => {
    if (!(element instanceof HTMLElement) || except?.has(element)) {
      return;
    }
    let isRewritten = false;
    const write: Write = (property, value) => {
      if (!isRewritten) {
        isRewritten = true;
        onRewrite?.(element);
      }
      styleOf(element).setProperty(property, value, "important");
    };
    insideOf.set(element, darkenElement(element, coloursOf(element), outside, page, write));
  };

  const around = pageSurroundings(page);
  const { designedGround, designedInk } = darkenElement(
    root,
    coloursOf(root),
    around,
    page,
    () => {},
  );
  insideOf.set(root, { ...around, designedGround, designedInk });
  for (const element of Array.from(root.querySelectorAll(":not(style)"))) {
    const outside = element.parentElement && insideOf.get(element.parentElement);
    if (outside) {
      darken(element, outside);
    }
  }
}
