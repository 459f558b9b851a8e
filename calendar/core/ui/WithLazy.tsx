import { type ComponentType, lazy, type ReactNode, Suspense, useState } from "react";
import { Spinner } from "../../kit/wrappers/index.ts";
import "./core.css";

export interface LazyOptions {
  /** Shown while the code loads; null for nothing, a centred spinner unless given. */
  fallback?: ReactNode;
}

/** A component whose code comes with its first drawing. A failed load is the error boundary's. */
export const WithLazy =
  <Props extends object>(
    load: () => Promise<{ default: ComponentType<Props> }>,
    { fallback }: LazyOptions = {},
  ) =>
  (): ComponentType<Props> => {
    const start = () =>
      lazy(() =>
        load().catch((error) => {
          // This one stays broken. Whoever opens the screen again loads it again.
          latest = start();
          throw error;
        }),
      );
    let latest = start();
    const Lazy = (props: Props) => {
      const [Loaded] = useState(() => latest);
      return (
        <Suspense
          fallback={
            fallback === undefined ? (
              <div className="Lazy-wrap">
                <Spinner size="m" />
              </div>
            ) : (
              fallback
            )
          }
        >
          <Loaded {...props} />
        </Suspense>
      );
    };
    Lazy.displayName = "WithLazy";
    return Lazy;
  };
