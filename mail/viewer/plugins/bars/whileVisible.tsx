import type { ComponentType } from "react";
import type { BarState } from "./Storage.ts";

/**
 * A shown bar. It is mounted each time the bar comes to be shown, so that a hidden one reads
 * nothing and `useShow` needs no state.
 */
export function whileVisible<Props extends { data: BarState }>(
  ShownBar: ComponentType<Props>,
): ComponentType<Props> {
  return (props) => (props.data.isVisible ? <ShownBar {...props} /> : null);
}
