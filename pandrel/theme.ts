export const CurtainTheme = { LIGHT: "light", DARK: "dark" } as const;

/** An unknown theme leaves the page's ground as it is. */
export function paintBackground(theme: unknown): void {
  if (theme === CurtainTheme.LIGHT) {
    document.body.style.background = "#E6E9F0";
  } else if (theme === CurtainTheme.DARK) {
    document.body.style.background = "#0F0F0F";
  }
}
