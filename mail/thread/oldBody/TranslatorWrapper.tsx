import type { CardProps } from "../types.ts";

export function TranslatorWrapper(_props: Pick<CardProps, "mid" | "translator" | "isDarkTheme">) {
  return null;
}
