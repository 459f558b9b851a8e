import { createContext } from "react";

/** What is opened from here is drawn elsewhere, but takes no more input than its owner. */
export const LayersInert = createContext(false);
