export interface WatchParameters {
  /** Links that it refuses are left alone. */
  filter?(link: Element, url: string, context: Element): boolean;
}

/** Shows what the links inside of an element lead to. */
export class Quellary {
  addConsumption(_element: Element, _parameters: WatchParameters = {}): this {
    return this;
  }

  delConsumption(_element: Element): this {
    return this;
  }
}
