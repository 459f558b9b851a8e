import { type ComponentType, lazy, type ReactNode, Suspense } from "react";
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
    const Loaded = lazy(load);
    const Lazy = (props: Props) => (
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
    Lazy.displayName = "WithLazy";
    return Lazy;
  };
