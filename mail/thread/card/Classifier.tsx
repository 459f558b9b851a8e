import type { CardProps } from "../types.ts";

export function Classifier(_props: Pick<CardProps, "mid" | "classifier">) {
  return null;
}
