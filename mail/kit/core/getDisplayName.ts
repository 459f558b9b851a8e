import type { ComponentType } from "react";

/** What a wrapper calls the component it wraps. */
export function getDisplayName<P>(component: ComponentType<P>): string {
  return component.displayName || component.name || "Component";
}
