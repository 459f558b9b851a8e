import { createContext } from "react";
import type { Blocker } from "../router/appHistory.ts";

/** Whether an address would take the forms of a screen away: it is held back while one is being sent. */
export const LeadsAway = createContext<Blocker>(() => false);
