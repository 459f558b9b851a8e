/** Modifier values of the block "Theme": `root` picks spacing and fonts, `color` the colours. */
export interface ThemePreset {
  root: string;
  color: string;
}

export function cnTheme({ root, color }: ThemePreset): string {
  return `Theme Theme_root_${root} Theme_color_${color}`;
}
