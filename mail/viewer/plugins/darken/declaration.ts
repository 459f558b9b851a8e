const PROPERTIES = [
  "color",
  "-webkit-text-fill-color",
  "background-color",
  "background-image",
  "border-top-color",
  "border-right-color",
  "border-bottom-color",
  "border-left-color",
  "text-shadow",
] as const;

export type ColourProperty = (typeof PROPERTIES)[number];

interface Declaration {
  value: string;
  isImportant?: boolean;
}

/** Colours that styles or attributes give an element; inherited ones are not among them. */
export type Declared = { [Property in ColourProperty]?: Declaration };

/** A form's field may hide the form's own `style`. */
export const styleOf = (element: HTMLElement): CSSStyleDeclaration =>
  Reflect.get(HTMLElement.prototype, "style", element);

export function readStyle(style: CSSStyleDeclaration): Declared {
  const found: Declared = {};
  for (const property of PROPERTIES) {
    const value = style.getPropertyValue(property);
    if (value) {
      found[property] = { value, isImportant: style.getPropertyPriority(property) !== "" };
    }
  }
  return found;
}

/** The later declarations win, unless only the earlier one is important. */
export function cascade(earlier: Declared, later: Declared): Declared {
  const merged = { ...earlier };
  for (const property of PROPERTIES) {
    const declaration = later[property];
    if (declaration && (declaration.isImportant || !merged[property]?.isImportant)) {
      merged[property] = declaration;
    }
  }
  return merged;
}
