import { colord, extend } from "colord";
import a11yPlugin from "colord/plugins/a11y";

extend([a11yPlugin]);

/** Black or white, whichever reads better on a ground of any colour. */
export function textColorOn(ground: string): string {
  const color = colord(ground);
  return color.isValid() && color.luminance() < 0.179 ? "#fff" : "#000";
}
