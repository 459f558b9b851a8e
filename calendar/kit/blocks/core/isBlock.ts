import { isValidElement, type ReactElement, type ReactNode } from "react";

/**
 * Blocks find each other among their children by display names, so that a wrapped block still
 * counts.
 */
export function isBlock<Props = unknown>(
  node: ReactNode,
  ...names: string[]
): node is ReactElement<Props> {
  if (!isValidElement(node) || typeof node.type === "string") {
    return false;
  }
  const name: unknown = Reflect.get(node.type, "displayName");
  return typeof name === "string" && names.includes(name);
}
