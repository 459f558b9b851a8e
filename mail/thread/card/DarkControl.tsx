import type { CardProps } from "../types.ts";

export function DarkControl(_props: CardProps) {
  return null;
}
