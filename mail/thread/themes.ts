/*
 * Names a dark and a light preset, each with the same name for its root and its color.
 */
import type { ThemePreset } from "../kit/Theme/theme.ts";

export const KW_DARK: ThemePreset = { root: "kw-dark", color: "kw-dark" };
export const KW_LIGHT: ThemePreset = { root: "kw-light", color: "kw-light" };
