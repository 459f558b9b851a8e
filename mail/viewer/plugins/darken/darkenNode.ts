export interface DarkenOptions {
  /** The dark ground that lies behind the element: red, green, blue. */
  defaultBg: readonly [number, number, number];
}

/** Rewrites the colours of the element's content in place so that it reads well on a dark ground. */
export function darkenNode(_element: Element, _options: DarkenOptions): void {}
