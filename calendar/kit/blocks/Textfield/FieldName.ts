import { createContext } from "react";

/** The label of the row around. Inputs tell it to screen readers, unless they have one of their own. */
export const FieldName = createContext<string | undefined>(undefined);
