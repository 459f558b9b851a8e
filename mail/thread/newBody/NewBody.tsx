import type { ReactNode } from "react";

export function NewBody(_props: { isDark: boolean; children?: ReactNode }) {
  return null;
}
