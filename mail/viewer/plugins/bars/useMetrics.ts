import { useContext } from "react";
import { ExternalsContext } from "../../contexts.tsx";
import { WIDGETS_METRIC_ROOT } from "../../events.ts";

/** Gives what reports an action under the bar's metric node. */
export function useMetrics(node: string): (action: string) => void {
  const { log } = useContext(ExternalsContext);
  return (action) => {
    log({ event: [WIDGETS_METRIC_ROOT, node, action] });
  };
}
