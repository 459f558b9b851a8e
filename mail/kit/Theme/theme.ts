import { cn } from "../core/cn.ts";
import { canUseDOM } from "../core/dom.ts";
import "./look.css";
import "./root.css";
import "./color.css";

/** Modifier values of the block "Theme": `root` picks spacing and fonts, `color` the colours. */
export type ThemePreset = {
  root: string;
  color: string;
};

export const cnTheme = cn("Theme");

// One for the page, whichever root it was written to.
let previous = "";

/** Puts a theme's classes on the page's root, in place of those of the call before. */
export function configureRootTheme({
  theme,
  root = canUseDOM() ? document.body : undefined,
}: {
  theme: ThemePreset;
  root?: Element | null | undefined;
}): void {
  if (!canUseDOM()) {
    return;
  }
  if (!root) {
    throw new Error(
      "Значение в root не является DOM-элементом, невозможно установить глобальную тему.",
    );
  }
  const rest = (root.getAttribute("class") ?? "").replace(previous, "");
  previous = cnTheme(theme);
  root.setAttribute("class", `${rest} ${previous}`);
}
