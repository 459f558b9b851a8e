import { Tappable } from "./Tappable.tsx";

/** Takes plain clicks instead of telling taps from scrolls by itself. */
export class TappableCompat extends Tappable {
  protected override readonly defaultComponent = "div";
  protected override readonly withTouches = false;
}
