import { useContext, useMemo } from "react";
import { PluginsContext } from "./contexts.tsx";
import { ErrorBoundary } from "./ErrorBoundary.tsx";

/** The plugins' bars, in plugin order. Each decides itself whether it shows anything. */
export function BarsRoot({ className }: { className: string }) {
  const pluginsEngine = useContext(PluginsContext);
  const bars = useMemo(
    () =>
      pluginsEngine?.plugins.map(
        ({ name, BarComponent }) =>
          BarComponent && (
            <ErrorBoundary key={name}>
              <BarComponent />
            </ErrorBoundary>
          ),
      ),
    [pluginsEngine],
  );
  return bars ? <div className={className}>{bars}</div> : null;
}
