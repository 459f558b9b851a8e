import { createContext, type ReactNode, useContext, useMemo, useState } from "react";
import { canUseDOM } from "./dom.ts";

/** Counts the ids handed out below one provider. */
interface IdScope {
  value: number;
  id: number;
}

export const canUseDom = canUseDOM();

/** The page's own scope: it counts for whoever has no provider. */
export const initialContextValue: IdScope = { value: 0, id: 0 };

export const SSRContext = createContext(initialContextValue);

/** Starts a count of its own, so that a tree drawn twice gets the same ids. */
export function SSRProvider({ children }: { children: ReactNode }) {
  const outer = useContext(SSRContext);
  const scope = useMemo<IdScope>(() => {
    if (outer === initialContextValue) {
      return { value: 0, id: 0 };
    }
    outer.id += 1;
    return { value: 0, id: outer.id };
  }, [outer]);
  return <SSRContext.Provider value={scope}>{children}</SSRContext.Provider>;
}

/**
 * The given id as it stands, else one that no other component has. Its namesake in `useUniqId.ts`
 * takes a prefix.
 */
export function useUniqId(customId?: string): string {
  const scope = useContext(SSRContext);
  const [uniqId] = useState(() => {
    scope.value += 1;
    return `xuniq-${scope.id}-${scope.value}`;
  });
  console.assert(
    canUseDom || scope !== initialContextValue,
    "When using ssr in a project, you must wrap the application in <SSRProvider> for id synchronization between the server and the client.",
  );
  return customId || uniqId;
}
