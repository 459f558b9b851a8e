/*
 * Gives widgets their Storage through React's context, since their props carry only ids; without a
 * provider they find an empty one.
 */
import { type ComponentType, createContext } from "react";
import { Storage } from "./Storage.ts";

export const FactsStorageContext = createContext(new Storage({ openMap() {} }));

export function withFactsStorageContext<Props extends object>(
  storage: Storage,
  Component: ComponentType<Props>,
): ComponentType<Props> {
  return (props) => (
    <FactsStorageContext.Provider value={storage}>
      <Component {...props} />
    </FactsStorageContext.Provider>
  );
}
